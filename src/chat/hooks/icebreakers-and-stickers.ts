import { useEffect } from 'react'
import { context } from '@/context'
import { useStream } from '@/hooks/use-stream'

/** The file names of each pack. */
export const useStickers = () => useStream(context.constants.selectors.stickersConfig$)

/** What can be asked at the beginning, in general or in the pride group. A chat asks again for what couldn't be read. */
export const useIcebreakers = (isPride = false) => {
  useEffect(() => context.constants.actions.fetchIcebreakersConfig(), [])
  const { icebreakersConfig$, icebreakersPrideConfig$ } = context.constants.selectors
  return useStream(isPride ? icebreakersPrideConfig$ : icebreakersConfig$)
}
