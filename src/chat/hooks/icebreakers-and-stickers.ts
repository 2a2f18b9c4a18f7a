import { useEffect } from 'react'
import { context } from '@/context'
import { useStream } from '@/hooks/use-stream'

/** The file names of the stickers in each pack. */
export const useStickers = () => useStream(context.constants.selectors.stickersConfig$)

/** The icebreakers, which are questions to start a chat with. The pride group has its own questions. */
export const useIcebreakers = (isPride = false) => {
  useEffect(() => context.constants.actions.fetchIcebreakersConfig(), [])
  const { icebreakersConfig$, icebreakersPrideConfig$ } = context.constants.selectors
  return useStream(isPride ? icebreakersPrideConfig$ : icebreakersConfig$)
}
