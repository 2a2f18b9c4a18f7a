import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { context } from '@/context'
import { useIsCharityOn } from '../hooks/charity'
import { useRefreshExpiredOffers } from '../hooks/use-refresh-expired-offers'

/**
 * Fetches missing balances and gifts. Gifts are also fetched again if the user can take one. The user may have taken it
 * on another phone.
 */
const fetchWhatIsMissing = () => {
  const { shop, benefits } = context
  const { dailyRewardsIds, isDailyRewardDue } = benefits.selectors
  if (shop.selectors.balance === undefined) shop.actions.fetchCoinsBalance()
  if (shop.selectors.leavesBalance === undefined) shop.actions.fetchLeavesBalance()
  if (!dailyRewardsIds?.length || isDailyRewardDue) benefits.actions.fetchDailyRewards()
}

/** Fetches missing and outdated data when the user opens the shop. Fetches the offers again when a sale ends. */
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
