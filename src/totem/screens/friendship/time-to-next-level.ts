import { getServerDate } from '@/core/server-time'
import { HOUR, MINUTE } from '@/core/utilities/duration'
import { formatString, strings } from '@/resources/strings'

/** Returns the time until the next friendship level as text. The text has hours, or minutes during the last hour. */
export const getTimeToNextLevel = (nextLevelTime: string) => {
  const left = Date.parse(nextLevelTime) - getServerDate()
  return {
    label:
      left >= HOUR
        ? formatString(strings['hours-left'], Math.floor(left / HOUR))
        : formatString(strings['minutes-left'], Math.max(1, Math.floor(left / MINUTE))),
    /** Whether the next level began at least a minute ago. If so, the new level can be fetched. */
    isOver: left <= -MINUTE,
  }
}
