import {
  combineLatest,
  distinctUntilChanged,
  EMPTY,
  filter,
  finalize,
  first,
  Subscription,
  scan,
  switchMap,
  tap,
} from 'rxjs'
import { context } from '@/context'
import { countdownTo$, getTimeLeft } from '@/core/countdown'
import { createService } from '@/core/create-service'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { repeatUntilDone } from '@/core/retries'
import { persisted, StorageKeys, storeAndCache } from '@/core/storage'
import { countDaysUntil } from '@/core/utilities/duration'
import {
  getColorByTimeDiff,
  PERFECT_MATCH_EXPIRATION_TIME,
  PERFECT_MATCH_INITIAL_PROPS,
  perfectMatchSubject,
  perfectMatchTimeLeftSubject,
} from '@/models/matches/perfect-match'
import { PopupProvider } from '@/navigation/popups/popup-provider'
import { showPerfectMatchModal, showPerfectMatchSwipesModal } from '../popups/perfect-match-popups'

interface Shown {
  matches: Record<string, { isModalShown: true }>
  isSwipesModalShown?: boolean
}

const place = persisted<Shown>(StorageKeys.PerfectMatches)
const shown = () => place.seed({ matches: {} })

const log = (message: LoggerMessages, matchId?: string, details?: object) => {
  const payload = { perfectMatchTrackerMatchId: matchId, ...details }
  Logger.log({ service: LoggerServices.PerfectMatch, message, payload })
}

const matchedAt = (userId: string) => context.matches.selectors.matchById(userId)?.timestamp ?? 0
const endOf = (userId: string) => matchedAt(userId) + PERFECT_MATCH_EXPIRATION_TIME
const isWaiting = (userId: string) => getTimeLeft(endOf(userId)) > 0

const messagesWith = (userId: string) => context.contacts.selectors.contactById(userId)?.total ?? 0

const circumstancesOf = (userId: string) => ({
  matchId: userId,
  matchEventId: context.matches.selectors.matchById(userId)?.['event-id'],
  messagesCount: messagesWith(userId),
  timestamp: matchedAt(userId),
  timeToExpire: getTimeLeft(endOf(userId)),
})

/** Logs why the other perfect matches have no countdown: they have expired, or another countdown is running. */
const logOthers = (followed?: string) => {
  for (const userId of context.matches.selectors.perfectMatchesIds) {
    if (userId === followed) continue
    const { PerfectMatchSubscriptionTimerNotStarted, PerfectMatchSubscriptionExistButExpired } = LoggerMessages
    const message = isWaiting(userId)
      ? PerfectMatchSubscriptionTimerNotStarted
      : PerfectMatchSubscriptionExistButExpired
    log(message, followed, circumstancesOf(userId))
  }
}

/** Adds a popup for each perfect match that hasn't expired. Stores this, so that the popup isn't added twice. */
const announce = (userIds: readonly string[]) => {
  for (const userId of userIds.filter(isWaiting)) {
    const { matches } = shown()
    if (userId in matches) {
      log(LoggerMessages.PerfectMatchShowModalWasShown, userId, { storedData: shown() })
      continue
    }
    log(LoggerMessages.PerfectMatchShowModalTryToShow, userId)
    PopupProvider.showPopup(showPerfectMatchModal(userId))
    storeAndCache(StorageKeys.PerfectMatches, { ...shown(), matches: { ...matches, [userId]: { isModalShown: true } } })
  }
}

const publish = (matchId: string, timeLeft: number) => {
  perfectMatchTimeLeftSubject.next(timeLeft)
  const color = getColorByTimeDiff(timeLeft)
  const { value } = perfectMatchSubject
  if (color === value.color && matchId === value.matchId) return
  perfectMatchSubject.next({ matchId, matchTimestamp: matchedAt(matchId), color, isExpired: false })
}

const publishNone = () => {
  perfectMatchTimeLeftSubject.next(0)
  perfectMatchSubject.next(PERFECT_MATCH_INITIAL_PROPS)
}

/** Publishes how much time the user has left to write to a perfect match. When the time is over, removes the match. */
const countDown = (userId?: string) => {
  if (!userId) {
    publishNone()
    return EMPTY
  }
  log(LoggerMessages.PerfectMatchSubscriptionTimerStarted, userId, circumstancesOf(userId))
  return countdownTo$(endOf(userId)).pipe(
    tap((timeLeft) => {
      if (timeLeft > 0) return publish(userId, timeLeft)
      publishNone()
      context.matches.actions.removeMatch({ userId })
    }),
    finalize(() => {
      const messagesCount = messagesWith(userId)
      if (messagesCount === 0) return
      log(LoggerMessages.PerfectMatchSubscriptionTimerStoppedByMessagesCount, userId, { messagesCount })
    }),
  )
}

/**
 * Returns the id of the perfect match with the countdown. Keeps the current match until it has left the list of perfect
 * matches.
 */
const follow = (followed: string | undefined, userIds: readonly string[]) =>
  userIds.find((userId) => userId === followed) ?? userIds.find(isWaiting)

/**
 * Shows once how many days are left until the next perfect match. Skips this on the day of the sign-up, and if the user
 * has a perfect match now.
 */
const announceNext$ = () => {
  const { matches, currentUser } = context
  return repeatUntilDone(matches.actions.fetchPerfectMatchTimeLeft, undefined).pipe(
    filter((outcome) => outcome === 'done'),
    switchMap(() =>
      combineLatest([
        currentUser.selectors.registrationDate$,
        matches.selectors.nextPerfectMatch$,
        matches.selectors.isFirstFetchPending$,
      ]),
    ),
    first(
      ([registrationDate, next, isFirstFetchPending]) =>
        registrationDate !== '' && countDaysUntil(next) > 0 && !isFirstFetchPending,
    ),
    tap(([registrationDate, next]) => {
      if (shown().isSwipesModalShown || countDaysUntil(Date.parse(registrationDate)) >= 0) return
      if (matches.selectors.perfectMatchesIds.some(isWaiting)) return
      PopupProvider.showPopup(showPerfectMatchSwipesModal(String(countDaysUntil(next))))
      storeAndCache(StorageKeys.PerfectMatches, { ...shown(), isSwipesModalShown: true })
    }),
  )
}

/**
 * Publishes how much time is left to write to a perfect match. Without a message, the match is removed after 12 hours.
 */
export const PerfectMatchTracker = createService(() => {
  const { perfectMatchesIds$ } = context.matches.selectors
  Logger.log({ service: LoggerServices.PerfectMatch, message: LoggerMessages.PerfectMatchTrackerStart })
  const running = new Subscription()
  running.add(
    perfectMatchesIds$
      .pipe(scan(follow, undefined), tap(logOthers), distinctUntilChanged(), switchMap(countDown))
      .subscribe(),
  )
  running.add(perfectMatchesIds$.subscribe(announce))
  running.add(announceNext$().subscribe())
  running.add(publishNone)
  return running
})
