import { context } from '@/core/context'
import { useStream } from './use-stream'

export const useCoinsBalance = () => ({ balance: useStream(context.shop.selectors.balance$) })
export const useLeavesBalance = () => ({ balance: useStream(context.shop.selectors.leavesBalance$) })
export const useInvitesBalance = () => useStream(context.invites.store.invites$)
export const useSuperlikesBalance = () => useStream(context.superlikes.store.superlikes$)
/** With the end of the spotlight that is on. */
export const useBoostProfile = () => useStream(context.boostProfile.store.boostProfile$)
export const useBoostsBalance = () => useStream(context.boostProfile.selectors.balance$)
