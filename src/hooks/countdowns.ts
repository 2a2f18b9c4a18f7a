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
  /** Whether to render again each second. */
  needTimeSubscription?: boolean
  returnedTimeMask?: TimeLeftPattern
}

interface Match extends Time {
  /** Whether to return the current perfect match. If false, the returned match is empty and expired. */
  isPerfectMatch: boolean
}

/** The user's perfect match, which is a match with a time limit, and the remaining time. */
export const usePerfectMatchTimer = ({
  isPerfectMatch,
  needTimeSubscription = true,
  returnedTimeMask = TimeLeftPattern.default,
}: Match) => {
  const isFocused = useIsScreenFocused()
  const match = useStream(isPerfectMatch ? perfectMatchSubject : noMatch$, isFocused)
  const timeLeft = useStream(isPerfectMatch && needTimeSubscription ? perfectMatchTimeLeftSubject : noTime$, isFocused)

  return {
    ...match,
    timeLeftFormatted: transformTimeLeftToFormat(timeLeft, returnedTimeMask, match.isExpired),
    timeLeftInPercent: roundToDecimals(Math.min(1, timeLeft / PERFECT_MATCH_EXPIRATION_TIME), 2),
  }
}

/** The new stars, which are people suggested for one day, and the remaining time. */
export const useNewStarsTimer = ({
  needTimeSubscription = true,
  returnedTimeMask = TimeLeftPattern.default,
}: Time = {}) => {
  const isFocused = useIsScreenFocused()
  const window = useStream(newStarsSubject, isFocused)
  const timeLeft = useStream(needTimeSubscription ? newStarsTimeLeftSubject : noTime$, isFocused)

  return {
    ...window,
    isExpired: window.isExpiredByTime || window.isExpiredByMessages,
    timeLeftFormatted: transformTimeLeftToFormat(timeLeft, returnedTimeMask, window.isExpiredByTime),
  }
}

/** The time until `end`, in ms. Updated each second while the screen is focused. */
export const useTimeLeft = (end: number) => {
  const timeLeft$ = useMemo(() => countdownTo$(end), [end])
  return useStream(timeLeft$, useIsScreenFocused())
}
