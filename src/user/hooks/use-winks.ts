import { context } from '@/context'
import type { WinkType } from '@/core/enums'
import { useStream } from '@/hooks/use-stream'

const winkUser = (attendeeId: string, winkType: WinkType) => context.winks.actions.winkUser({ attendeeId, winkType })

export const useWinks = () => ({ winkedUsers: useStream(context.winks.selectors.winkedUsers$), winkUser })
