import {
  combineLatest,
  concatMap,
  delayWhen,
  filter,
  first,
  Observable,
  of,
  Subject,
  Subscription,
  switchMap,
  timer,
} from 'rxjs'
import { Session } from '@/core/session'
import { isMatchScreenFocused$ } from '@/navigation/match-screens'
import { isNavigationAllowed$ } from '@/navigation/navigation-block'
import { Navigator } from '@/navigation/navigator'
import { type LocalNotification, NotificationType } from './local-notification'
import { createNoticeFilter } from './notice-filter'
import { noticesForEveryone$, noticesForUser$ } from './notices'
import { PushNotificationsHandler } from './pushes/push-notifications-handler'
import { shownNotification$ } from './shown-notification'

type Raised = { notification: LocalNotification } & ReturnType<ReturnType<typeof createNoticeFilter>['follow']>

const queue = new Subject<Raised>()
let conversations = createNoticeFilter()

/** Somebody looks at the application and may go where the notice leads. Over a match, another one would seem to be the same. */
const goodMoment = ({ type }: LocalNotification) =>
  combineLatest([Session.active$, isNavigationAllowed$, isMatchScreenFocused$]).pipe(
    first(([isActive, isFree, isMatch]) => isActive && isFree && !(isMatch && type === NotificationType.Match)),
  )

/** Has its turn at the next good moment, and until it is hidden. */
const release = ({ notification, isWorthTelling, settlingTime }: Raised, id: number) =>
  goodMoment(notification).pipe(
    filter(isWorthTelling),
    delayWhen(() => (settlingTime > 0 ? timer(settlingTime) : of(0))),
    switchMap(() => goodMoment(notification)),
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
    conversations = createNoticeFilter()
    disposeBag.add(queue.pipe(concatMap(release)).subscribe())
    disposeBag.add(Navigator.screen$.subscribe(conversations.noteScreen))
    disposeBag.add(noticesForEveryone$.subscribe(LocalNotifications.notify))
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
