import { context } from '@/context'
import { config } from '@/core/configuration'
import { useStream } from '@/hooks/use-stream'

const isCharityOn$ = config.paramWithPath$('features.prideCharityEnabled')

/** Whether some outfits support a charity now. */
export const useIsCharityOn = () => useStream(isCharityOn$)
/** What has been given so far; nothing until it is known. */
export const useCharity = () => useStream(context.benefits.selectors.charity$)
