import { context } from '@/context'
import { useStream } from '@/hooks/use-stream'

/** All interests that users can add to their profile. */
export const useInterestTags = () => useStream(context.interestTags.selectors.tags$)
export const useTotems = () => useStream(context.totems.store.totems$)
