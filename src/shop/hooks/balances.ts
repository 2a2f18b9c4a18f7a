import { context } from '@/context'
import { useStream } from '@/hooks/use-stream'

// Each is missing until it is known.

export const useCoinsBalance = () => useStream(context.shop.selectors.balance$)
export const useLeavesBalance = () => useStream(context.shop.selectors.leavesBalance$)
export const useInvitesBalance = () => useStream(context.invites.selectors.balance$)
export const useSuperlikesBalance = () => useStream(context.superlikes.selectors.balance$)
export const useBoostsBalance = () => useStream(context.boostProfile.selectors.balance$)

/** With the end of the spotlight that is on. */
export const useBoostProfile = () => useStream(context.boostProfile.store.boostProfile$)
