import isEqual from 'fast-deep-equal'
import {
  combineLatest,
  distinctUntilChanged,
  map,
  merge,
  of,
  Subject,
  Subscription,
  startWith,
  switchMap,
  tap,
} from 'rxjs'
import { wsEvents } from '@/api/events'
import { context } from '@/context'
import { countdownTo$, getTimeLeft } from '@/core/countdown'
import { createService } from '@/core/create-service'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { repeatUntilDone } from '@/core/retries'
import {
  NEW_STARS_EXPIRATION_TIME,
  NEW_STARS_INITIAL_PROPS,
  type NewStarsPeriod,
  newStarsSubject,
  newStarsTimeLeftSubject,
} from '@/models/new-stars/new-stars-period'
import { getNewStarsBannerKey } from '@/models/new-stars/new-stars-state'

const ended$ = new Subject<void>()

/**
 * Removes all new stars, which are suggested people, when the oldest one expires. A new fetch then returns the others.
 */
const endWindow = () => {
  context.newStars.actions.removeNewStars()
  ended$.next()
}

const timeLeftSince = (start = 0) => {
  const end = start + NEW_STARS_EXPIRATION_TIME
  if (getTimeLeft(end) > 0) return countdownTo$(end).pipe(tap((timeLeft) => timeLeft === 0 && endWindow()))
  context.newStars.actions.removeNewStars()
  return of(0)
}

const windowNow = (): NewStarsPeriod => {
  const { start, newStarsIds, isBannerHidden } = context.newStars.selectors
  if (start === undefined || newStarsTimeLeftSubject.value === 0) return NEW_STARS_INITIAL_PROPS
  const newStars = Object.fromEntries(
    newStarsIds.map((userId) => {
      const messages = context.contacts.selectors.contactById(userId)?.total ?? 0
      return [userId, { hasMessages: messages > 0 }]
    }),
  )
  return {
    timestamp: start,
    isExpiredByTime: false,
    isExpiredByMessages: Object.values(newStars).every(({ hasMessages }) => hasMessages),
    bannerEnable: !isBannerHidden,
    newStars,
  }
}

const log = (message: LoggerMessages, payload: object) =>
  Logger.log({ service: LoggerServices.NewStars, message, payload })

const logChange = (before: NewStarsPeriod, window: NewStarsPeriod) => {
  if (window.timestamp === undefined) return
  const timestamp = getNewStarsBannerKey(window.timestamp)
  if (window.timestamp !== before.timestamp) {
    const { shownBanners: newStarsShownBanners } = context.newStars.store.newStars.state
    log(LoggerMessages.NewStarsCheckBannerStatus, { timestamp, newStarsShownBanners })
    log(LoggerMessages.NewStarsStartTimer, window)
  } else if (before.bannerEnable && !window.bannerEnable) log(LoggerMessages.NewStarsHideBanner, { timestamp })
}

const publish = (window: NewStarsPeriod) => {
  logChange(newStarsSubject.value, window)
  newStarsSubject.next(window)
}

/**
 * Publishes how much time the user has left to write to the new stars. These are people who are suggested for one day.
 */
export const NewStarsTracker = createService(() => {
  const { newStars, contacts } = context
  const running = new Subscription()
  const timeLeft$ = newStars.selectors.start$.pipe(switchMap(timeLeftSince))
  running.add(timeLeft$.subscribe((timeLeft) => newStarsTimeLeftSubject.next(timeLeft)))

  const isOpen$ = newStarsTimeLeftSubject.pipe(
    map((timeLeft) => timeLeft > 0),
    distinctUntilChanged(),
  )
  const window$ = combineLatest([isOpen$, newStars.store.newStars$, contacts.store.contacts$]).pipe(
    map(windowNow),
    distinctUntilChanged(isEqual),
  )
  running.add(window$.subscribe(publish))
  running.add(() => {
    newStarsSubject.next(NEW_STARS_INITIAL_PROPS)
    newStarsTimeLeftSubject.next(0)
  })

  const reads$ = merge(ended$, wsEvents.longOutages$).pipe(
    startWith(undefined),
    switchMap(() => repeatUntilDone(newStars.actions.fetchNewStars, undefined)),
  )
  running.add(reads$.subscribe())
  return running
})
