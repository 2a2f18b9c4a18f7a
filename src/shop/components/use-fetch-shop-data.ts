import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { context } from '@/context'
import { useIsCharityOn } from '../hooks/charity'
import { useRefreshExpiredOffers } from '../hooks/use-refresh-expired-offers'

/** Somebody who has just signed in may be here before all is read. A gift may have been taken on another phone. */
const fetchWhatIsMissing = () => {
  const { shop, benefits } = context
  const { dailyRewardsIds, isDailyRewardDue } = benefits.selectors
  if (shop.selectors.balance === undefined) shop.actions.fetchCoinsBalance()
  if (shop.selectors.leavesBalance === undefined) shop.actions.fetchLeavesBalance()
  if (!dailyRewardsIds?.length || isDailyRewardDue) benefits.actions.fetchDailyRewards()
}

/** With each visit: what has been given by now, and new offers when a sale has ended. */
export const useFetchShopData = () => {
  const isCharityOn = useIsCharityOn()

  useFocusEffect(fetchWhatIsMissing)
  useRefreshExpiredOffers()
  useFocusEffect(
    useCallback(() => {
      if (isCharityOn) context.benefits.actions.getCharityAmount()
    }, [isCharityOn]),
  )
}
