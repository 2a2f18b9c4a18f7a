import { useEffect, useState } from 'react'
import { context } from '@/context'
import { getServerDate } from '@/core/server-time'
import { countDaysUntil, DAY } from '@/core/utilities/duration'
import { useIsPerfectMatchEnabled, usePerfectMatchTimer, useStream } from '@/hooks'

/** Renders the component again when a new day begins (UTC). */
const useMidnight = () => {
  const [midnights, setMidnights] = useState(0)

  useEffect(() => {
    const next = setTimeout(() => setMidnights(midnights + 1), DAY - (getServerDate() % DAY))
    return () => clearTimeout(next)
  }, [midnights])
}

/**
 * Returns how many days are left until the next perfect match. The banner is hidden while the current perfect match
 * waits for a first message.
 */
export const usePerfectMatchBanner = () => {
  const isEnabled = useIsPerfectMatchEnabled()
  const { isExpired: isFree } = usePerfectMatchTimer({ isPerfectMatch: true, needTimeSubscription: false })
  const next = useStream(context.matches.selectors.nextPerfectMatch$)
  useMidnight()

  useEffect(() => {
    if (isEnabled) context.matches.actions.fetchPerfectMatchTimeLeft()
  }, [isEnabled])

  const daysLeft = isEnabled && isFree && next > 0 ? Math.max(0, countDaysUntil(next)) : 0
  return { showBanner: daysLeft > 0, daysLeft: String(daysLeft) }
}
