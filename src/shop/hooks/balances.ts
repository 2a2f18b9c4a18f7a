import { context } from '@/context'
import { useStream } from '@/hooks/use-stream'

/** Without a balance until it is known. */
export const useCoinsBalance = () => ({ balance: useStream(context.shop.selectors.knownBalance$) })
export const useLeavesBalance = () => ({ balance: useStream(context.shop.selectors.knownLeavesBalance$) })
export const useInvitesBalance = () => useStream(context.invites.store.invites$)
export const useSuperlikesBalance = () => useStream(context.superlikes.store.superlikes$)
/** With the end of the spotlight that is on. */
export const useBoostProfile = () => useStream(context.boostProfile.store.boostProfile$)
export const useBoostsBalance = () => useStream(context.boostProfile.selectors.balance$)
