import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { context } from '@/context'
import { isOnSale } from '@/core/utilities/prices'
import { useStream } from '@/hooks'
import { useIsCharityOn } from '../hooks/charity'

/** Somebody who has just signed in may be here before all is read. A gift may have been taken on another phone. */
const fetchWhatIsMissing = () => {
  const { shop, benefits } = context
  const { dailyRewardsIds, isDailyRewardDue } = benefits.selectors
  if (shop.selectors.knownBalance === undefined) shop.actions.fetchCoinsBalance()
  if (shop.selectors.knownLeavesBalance === undefined) shop.actions.fetchLeavesBalance()
  if (dailyRewardsIds.length === 0 || isDailyRewardDue) benefits.actions.fetchDailyRewards()
}

/** With each visit: what has been given by now, and new offers when a sale has ended. */
export const useFreshShop = () => {
  const isCharityOn = useIsCharityOn()
  const packages = useStream(context.benefits.selectors.packages$)

  useFocusEffect(fetchWhatIsMissing)
  useFocusEffect(
    useCallback(() => {
      if (Object.values(packages).some((offer) => offer && !isOnSale(offer))) context.benefits.actions.fetchBenefits()
    }, [packages]),
  )
  useFocusEffect(
    useCallback(() => {
      if (isCharityOn) context.benefits.actions.getCharityAmount()
    }, [isCharityOn]),
  )
}
