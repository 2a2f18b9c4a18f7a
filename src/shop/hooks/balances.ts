import { context } from '@/context'
import { PurchaseButtonType } from '@/core/enums'
import { useStream } from '@/hooks/use-stream'

// Each is missing until it is known.

export const useCoinsBalance = () => useStream(context.shop.selectors.balance$)
export const useLeavesBalance = () => useStream(context.shop.selectors.leavesBalance$)
/** Whether somebody is known to have too little for this price. */
export const useIsTooExpensive = (price?: string | number, currency = PurchaseButtonType.Coins) => {
  const coins = useCoinsBalance()
  const leaves = useLeavesBalance()
  const balance = currency === PurchaseButtonType.Leaves ? leaves : coins
  return typeof price === 'number' && price > (balance ?? Infinity)
}
export const useInvitesBalance = () => useStream(context.invites.selectors.balance$)
export const useSuperlikesBalance = () => useStream(context.superlikes.selectors.balance$)
export const useBoostsBalance = () => useStream(context.boostProfile.selectors.balance$)

/** With the end of the spotlight that is on. */
export const useBoostProfile = () => useStream(context.boostProfile.store.boostProfile$)
