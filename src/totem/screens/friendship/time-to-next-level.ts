import { getServerDate } from '@/core/server-time'
import { HOUR, MINUTE } from '@/core/utilities/duration'
import { formatString, strings } from '@/resources/strings'

/** Until the next level can be reached: whole hours, in the last one minutes. It never says less than one. */
export const getTimeToNextLevel = (nextLevelTime: string) => {
  const left = Date.parse(nextLevelTime) - getServerDate()
  return {
    label:
      left >= HOUR
        ? formatString(strings['hours-left'], Math.floor(left / HOUR))
        : formatString(strings['minutes-left'], Math.max(1, Math.floor(left / MINUTE))),
    /** The back end knows a new time by now. */
    isOver: left <= -MINUTE,
  }
}
