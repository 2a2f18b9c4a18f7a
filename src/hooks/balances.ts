import { context } from '@/core/context'
import { useStream } from './use-stream'

export const useCoinsBalance = () => ({ balance: useStream(context.shop.selectors.balance$) })
export const useLeavesBalance = () => ({ balance: useStream(context.shop.selectors.leavesBalance$) })
export const useInvitesBalance = () => useStream(context.invites.store.invites$)
export const useSuperlikesBalance = () => useStream(context.superlikes.store.superlikes$)
export const useBoostsBalance = () => useStream(context.boostProfile.selectors.balance$)
