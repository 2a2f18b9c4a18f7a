import { of } from 'rxjs'
import { TimeLeftPattern, transformTimeLeftToFormat } from '@/core/utilities/duration'
import { roundToDecimals } from '@/core/utilities/numbers'
import {
  PERFECT_MATCH_EXPIRATION_TIME,
  PERFECT_MATCH_INITIAL_PROPS,
  perfectMatchSubject,
  perfectMatchTimeLeftSubject,
} from '@/models/matches/perfect-match'
import { useIsInFront } from './screen/use-is-in-front'
import { useStream } from './use-stream'

const noMatch$ = of(PERFECT_MATCH_INITIAL_PROPS)
const noTime$ = of(0)

interface Wish {
  /** False for somebody who isn't the perfect match: then none counts as waiting. */
  isPerfectMatch: boolean
  /** Draws again each second. */
  needTimeSubscription?: boolean
  returnedTimeMask?: TimeLeftPattern
}

/** The perfect match that waits for its first message, and for how long still. A screen follows it while it is in front. */
export const usePerfectMatchTimer = ({
  isPerfectMatch,
  needTimeSubscription = true,
  returnedTimeMask = TimeLeftPattern.default,
}: Wish) => {
  const isInFront = useIsInFront()
  const match = useStream(isPerfectMatch ? perfectMatchSubject : noMatch$, isInFront)
  const timeLeft = useStream(isPerfectMatch && needTimeSubscription ? perfectMatchTimeLeftSubject : noTime$, isInFront)

  return {
    ...match,
    timeLeftFormatted: transformTimeLeftToFormat(timeLeft, returnedTimeMask, match.isExpired),
    timeLeftInPercent: roundToDecimals(Math.min(1, timeLeft / PERFECT_MATCH_EXPIRATION_TIME), 2),
  }
}
