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

/** Why the others aren't followed. */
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

/** Tells of each perfect match once. */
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

/** Whoever hasn't been written to in time is gone. */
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

/** The one that is followed stays it until it has left: also one whose time has run out, unseen, still has to go. */
const follow = (followed: string | undefined, userIds: readonly string[]) =>
  userIds.find((userId) => userId === followed) ?? userIds.find(isWaiting)

/**
 * Tells once how many days are left until the next perfect match, but neither on the day of the registration nor while
 * there is one to write to.
 */
const announceNext$ = () => {
  const { matches, currentUser } = context
  return repeatUntilDone(matches.actions.fetchPerfectMatchTimeLeft, undefined).pipe(
    filter((outcome) => outcome === 'done'),
    switchMap(() =>
      combineLatest([
        currentUser.selectors.registrationDate$,
        matches.selectors.nextPerfectMatch$,
        matches.selectors.isAwaited$,
      ]),
    ),
    first(([registrationDate, next, isAwaited]) => registrationDate !== '' && countDaysUntil(next) > 0 && !isAwaited),
    tap(([registrationDate, next]) => {
      if (shown().isSwipesModalShown || countDaysUntil(Date.parse(registrationDate)) >= 0) return
      if (matches.selectors.perfectMatchesIds.some(isWaiting)) return
      PopupProvider.showPopup(showPerfectMatchSwipesModal(String(countDaysUntil(next))))
      storeAndCache(StorageKeys.PerfectMatches, { ...shown(), isSwipesModalShown: true })
    }),
  )
}

/** Gives a perfect match twelve hours for its first message, and tells screens how much of them is left. */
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
