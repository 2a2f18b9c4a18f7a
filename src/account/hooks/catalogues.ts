import { context } from '@/context'
import { useStream } from '@/hooks/use-stream'

/** The interests to choose from. */
export const useInterestTags = () => useStream(context.interestTags.selectors.tags$)
/** Each kind of totem. */
export const useTotems = () => useStream(context.totems.store.totems$)
