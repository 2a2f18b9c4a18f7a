import { useMemo } from 'react'
import { of } from 'rxjs'
import { countdownTo$ } from '@/core/countdown'
import { TimeLeftPattern, transformTimeLeftToFormat } from '@/core/utilities/duration'
import { roundToDecimals } from '@/core/utilities/numbers'
import {
  PERFECT_MATCH_EXPIRATION_TIME,
  PERFECT_MATCH_INITIAL_PROPS,
  perfectMatchSubject,
  perfectMatchTimeLeftSubject,
} from '@/models/matches/perfect-match'
import { newStarsSubject, newStarsTimeLeftSubject } from '@/models/new-stars/new-stars-period'
import { useIsScreenFocused } from './screen/use-is-screen-focused'
import { useStream } from './use-stream'

const noMatch$ = of(PERFECT_MATCH_INITIAL_PROPS)
const noTime$ = of(0)

interface Time {
  /** Draws again each second. */
  needTimeSubscription?: boolean
  returnedTimeMask?: TimeLeftPattern
}

interface Match extends Time {
  /** False for somebody who isn't the perfect match: then none counts as waiting. */
  isPerfectMatch: boolean
}

/** The perfect match that waits for its first message, and for how long still. A screen follows it while it is in front. */
export const usePerfectMatchTimer = ({
  isPerfectMatch,
  needTimeSubscription = true,
  returnedTimeMask = TimeLeftPattern.default,
}: Match) => {
  const isInFront = useIsScreenFocused()
  const match = useStream(isPerfectMatch ? perfectMatchSubject : noMatch$, isInFront)
  const timeLeft = useStream(isPerfectMatch && needTimeSubscription ? perfectMatchTimeLeftSubject : noTime$, isInFront)

  return {
    ...match,
    timeLeftFormatted: transformTimeLeftToFormat(timeLeft, returnedTimeMask, match.isExpired),
    timeLeftInPercent: roundToDecimals(Math.min(1, timeLeft / PERFECT_MATCH_EXPIRATION_TIME), 2),
  }
}

/** The people suggested for this day, and how long they still are. A screen follows that while it is in front. */
export const useNewStarsTimer = ({
  needTimeSubscription = true,
  returnedTimeMask = TimeLeftPattern.default,
}: Time = {}) => {
  const isInFront = useIsScreenFocused()
  const window = useStream(newStarsSubject, isInFront)
  const timeLeft = useStream(needTimeSubscription ? newStarsTimeLeftSubject : noTime$, isInFront)

  return {
    ...window,
    isExpired: window.isExpiredByTime || window.isExpiredByMessages,
    timeLeftFormatted: transformTimeLeftToFormat(timeLeft, returnedTimeMask, window.isExpiredByTime),
  }
}

/** Milliseconds until then, each second anew while the screen is in front. */
export const useTimeLeft = (end: number) => {
  const timeLeft$ = useMemo(() => countdownTo$(end), [end])
  return useStream(timeLeft$, useIsScreenFocused())
}
