import { BehaviorSubject, concatMap, filter, Observable, Subject, Subscription, switchMap, take } from 'rxjs'
import { Session } from '@/core/session'
import { Navigator } from '@/navigation/navigator'
import type { LocalNotification, NotificationType, ReleasedNotification } from './local-notification'
import { noticesForAnybody$, noticesForUser$ } from './notices'

const queue = new Subject<LocalNotification>()
const released = new BehaviorSubject<ReleasedNotification | undefined>(undefined)

/** Has its turn as soon as somebody looks at the application, and until it is hidden. */
const release = (notification: LocalNotification, id: number) =>
  Session.active$.pipe(
    filter(Boolean),
    take(1),
    switchMap(
      () => new Observable<never>((turn) => released.next({ ...notification, id, hide: () => turn.complete() })),
    ),
  )

/** Tells the person of short events in a banner: one at a time, in the order in which they were raised. */
export const LocalNotifications = {
  disposeBag: new Subscription(),

  /** The one to show now; it stays the current one until the next. */
  notification$: released.asObservable(),

  /** Begins with nothing to show. What was raised before belonged to whoever was signed in then. */
  start() {
    LocalNotifications.stop()
    const disposeBag = new Subscription()
    disposeBag.add(queue.pipe(concatMap(release)).subscribe())
    disposeBag.add(noticesForAnybody$.subscribe(LocalNotifications.notify))
    disposeBag.add(() => released.next(undefined))
    LocalNotifications.disposeBag = disposeBag
    return disposeBag
  },

  /** What the back end tells of the signed-in user. */
  startAuthorized: () => noticesForUser$.subscribe(LocalNotifications.notify),

  stop: () => LocalNotifications.disposeBag.unsubscribe(),

  /** One that is raised before there are screens is lost. */
  notify(notification: LocalNotification) {
    if (Navigator.currentStack.length > 0) queue.next(notification)
  },

  /** What the notice complains of has been put right. */
  withdraw(type: NotificationType) {
    const shown = released.value
    if (shown?.type !== type) return
    released.next(undefined)
    shown.hide()
  },
}
