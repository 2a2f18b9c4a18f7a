import {
  combineLatest,
  concatMap,
  delayWhen,
  filter,
  Observable,
  of,
  Subject,
  Subscription,
  switchMap,
  take,
  timer,
} from 'rxjs'
import { Session } from '@/core/session'
import { isWayFree$ } from '@/navigation/held-back'
import { Navigator } from '@/navigation/navigator'
import { createConversations } from './conversations'
import type { LocalNotification, NotificationType } from './local-notification'
import { noticesForAnybody$, noticesForUser$ } from './notices'
import { PushNotificationsHandler } from './pushes/push-notifications-handler'
import { shownNotification$ } from './shown-notification'

type Raised = { notification: LocalNotification } & ReturnType<ReturnType<typeof createConversations>['follow']>

const queue = new Subject<Raised>()
let conversations = createConversations()

/** Has its turn as soon as somebody looks at the application and may go where it leads, and until it is hidden. */
const release = ({ notification, isWorthTelling, settlingTime }: Raised, id: number) =>
  combineLatest([Session.active$, isWayFree$]).pipe(
    filter(([isActive, isFree]) => isActive && isFree),
    take(1),
    filter(isWorthTelling),
    delayWhen(() => (settlingTime > 0 ? timer(settlingTime) : of(0))),
    filter(isWorthTelling),
    switchMap(
      () =>
        new Observable<never>((turn) => shownNotification$.next({ ...notification, id, hide: () => turn.complete() })),
    ),
  )

/** Tells the person of short events in a banner: one at a time, in the order in which they were raised. */
export const LocalNotifications = {
  disposeBag: new Subscription(),

  /** The one to show now; it stays the current one until the next. */
  notification$: shownNotification$.asObservable(),

  /** Begins with nothing to show. What was raised before belonged to whoever was signed in then. */
  start() {
    LocalNotifications.stop()
    const disposeBag = new Subscription()
    conversations = createConversations()
    disposeBag.add(queue.pipe(concatMap(release)).subscribe())
    disposeBag.add(Navigator.screen$.subscribe(conversations.noteScreen))
    disposeBag.add(noticesForAnybody$.subscribe(LocalNotifications.notify))
    disposeBag.add(() => shownNotification$.next(undefined))
    LocalNotifications.disposeBag = disposeBag
    return disposeBag
  },

  /** What the back end tells of the signed-in user. */
  startAuthorized() {
    const running = noticesForUser$.subscribe(LocalNotifications.notify)
    running.add(
      PushNotificationsHandler.lastOpenedPushNotification$
        .pipe(filter(Boolean))
        .subscribe(() => conversations.notePushOpening()),
    )
    return running
  },

  stop: () => LocalNotifications.disposeBag.unsubscribe(),

  /** One that is raised before there are screens is lost. */
  notify(notification: LocalNotification) {
    if (Navigator.currentStack.length === 0) return
    const raised = { notification, ...conversations.follow(notification) }
    if (raised.isWorthTelling()) queue.next(raised)
  },

  /** What the notice complains of has been put right. */
  withdraw(type: NotificationType) {
    const shown = shownNotification$.value
    if (shown?.type !== type) return
    shownNotification$.next(undefined)
    shown.hide()
  },
}
