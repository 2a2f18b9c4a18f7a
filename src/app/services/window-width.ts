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

/** Nobody is in the middle of something, and no photo is on its way. */
const nothingToLose$ = combineLatest([activeUploadCount$, Navigator.currentRoute$]).pipe(
  switchMap(([files, route]) => (files === 0 && !routesWithForms.has(route) ? canInterrupt$ : EMPTY)),
  take(1),
)

/** Without the other parameters, which are about the way into the chat and about what was just fetched for it. */
const focusedChat = () => {
  const { name, params } = navigator.getCurrentRoute?.() ?? {}
  const { userId, groupId }: { userId?: string; groupId?: string } = params ?? {}
  return name === RootRoutes.Chat || name === RootRoutes.GroupChat ? { userId, groupId } : undefined
}

/**
 * All sizes are worked out once, so whoever folds or unfolds a phone needs them anew. Where a start for that very width
 * has come out otherwise, another one wouldn't help.
 */
export const restartOnWidthChange = () =>
  combineLatest([width$, Session.active$])
    .pipe(
      debounceTime(SECOND), // whoever drags a window wider hasn't finished yet
      switchMap(([width, isActive]) =>
        isActive && width !== deviceWidth && width !== getRestartDetails().width
          ? nothingToLose$.pipe(map(() => width))
          : EMPTY,
      ),
    )
    .subscribe((width) => restartApplicationWithDetails({ width, chat: focusedChat() }))
