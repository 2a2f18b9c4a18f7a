import { context } from '@/context'
import { config } from '@/core/configuration'
import { useStream } from '@/hooks/use-stream'

const isCharityOn$ = config.paramWithPath$('features.prideCharityEnabled')

/** Whether some outfits support a charity now. */
export const useIsCharityOn = () => useStream(isCharityOn$)
/** The donations so far. Undefined while they are unknown. */
export const useCharity = () => useStream(context.benefits.selectors.charity$)
