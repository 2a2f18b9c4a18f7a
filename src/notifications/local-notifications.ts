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

/**
 * Emits when the notice may appear: the application is in the foreground, and no screen blocks navigation. The notice
 * of a match also waits while another match is visible.
 */
const goodMoment = ({ type }: LocalNotification) =>
  combineLatest([Session.active$, isNavigationAllowed$, isMatchScreenFocused$]).pipe(
    first(([isActive, isFree, isMatch]) => isActive && isFree && !(isMatch && type === NotificationType.Match)),
  )

/**
 * Shows the notice as soon as possible, or skips it if the user no longer needs it. Completes when the notice is
 * hidden.
 */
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

/** Shows notices in a banner, one at a time, in the order in which they were created. */
export const LocalNotifications = {
  disposeBag: new Subscription(),

  /** Emits the notice in the banner. Doesn't emit when the banner closes by itself. */
  notification$: shownNotification$.asObservable(),

  /** Starts with an empty queue, because waiting notices were for the previous user. */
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

  /** Starts the notices that only a signed-in user gets. */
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

  /** Adds a notice to the queue if the user needs it. Does nothing before the first screen is rendered. */
  notify(notification: LocalNotification) {
    if (Navigator.currentStack.length === 0) return
    const raised = { notification, ...conversations.follow(notification) }
    if (raised.isWorthTelling()) queue.next(raised)
  },

  /** Hides the visible notice if it has this type. Call this when the notice is no longer true. */
  withdraw(type: NotificationType) {
    const shown = shownNotification$.value
    if (shown?.type !== type) return
    shownNotification$.next(undefined)
    shown.hide()
  },
}
