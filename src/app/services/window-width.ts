import { combineLatest, debounceTime, EMPTY, map, Observable, switchMap, take } from 'rxjs'
import { activeUploadCount$ } from '@/api/rest/send-file'
import { getRestartDetails, restartApplicationWithDetails } from '@/core/restart-details'
import { Session } from '@/core/session'
import { SECOND } from '@/core/utilities/duration'
import { Navigator, navigator } from '@/navigation/navigator'
import { canInterrupt$ } from '@/navigation/popups/popup-timing'
import { RootRoutes } from '@/navigation/routes'
import { onApplicationWidthChange } from '@/platform/screen/application-area'
import { deviceWidth } from '@/resources/theme'
import { routesWithForms } from './routes-with-forms'

const width$ = new Observable<number>((subscriber) => onApplicationWidthChange((width) => subscriber.next(width)))

/**
 * Emits once, as soon as a restart doesn't disturb the user: no upload is running, the focused screen has no form, and
 * popups may open.
 */
const nothingToLose$ = combineLatest([activeUploadCount$, Navigator.currentRoute$]).pipe(
  switchMap(([files, route]) => (files === 0 && !routesWithForms.has(route) ? canInterrupt$ : EMPTY)),
  take(1),
)

/** Returns the id of the person or group whose chat is focused, so that the chat can open again after the restart. */
const focusedChat = () => {
  const { name, params } = navigator.getCurrentRoute?.() ?? {}
  const { userId, groupId }: { userId?: string; groupId?: string } = params ?? {}
  return name === RootRoutes.Chat || name === RootRoutes.GroupChat ? { userId, groupId } : undefined
}

/** Restarts the application when the window has a new width, because sizes are only computed at launch. */
export const restartOnWidthChange = () =>
  combineLatest([width$, Session.active$])
    .pipe(
      debounceTime(SECOND), // waits until the user has finished resizing the window
      switchMap(([width, isActive]) =>
        isActive && width !== deviceWidth && width !== getRestartDetails().width
          ? nothingToLose$.pipe(map(() => width))
          : EMPTY,
      ),
    )
    .subscribe((width) => restartApplicationWithDetails({ width, chat: focusedChat() }))
