import { context } from '@/context'
import { PurchaseButtonType } from '@/core/enums'
import { useStream } from '@/hooks/use-stream'

// A balance is undefined while it is unknown.

export const useCoinsBalance = () => useStream(context.shop.selectors.balance$)
export const useLeavesBalance = () => useStream(context.shop.selectors.leavesBalance$)
/** Whether the user can't afford the price. False while the balance is unknown. */
export const useIsTooExpensive = (price?: string | number, currency = PurchaseButtonType.Coins) => {
  const coins = useCoinsBalance()
  const leaves = useLeavesBalance()
  const balance = currency === PurchaseButtonType.Leaves ? leaves : coins
  return typeof price === 'number' && price > (balance ?? Infinity)
}
export const useInvitesBalance = () => useStream(context.invites.selectors.balance$)
export const useSuperlikesBalance = () => useStream(context.superlikes.selectors.balance$)
export const useBoostsBalance = () => useStream(context.boostProfile.selectors.balance$)

/** The state of the user's boost, with the time when the boost ends. */
export const useBoostProfile = () => useStream(context.boostProfile.store.boostProfile$)
