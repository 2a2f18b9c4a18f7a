import { useEffect } from 'react'
import { context } from '@/core/context'
import { useStream, useTotem } from '@/hooks'
import { preloadImages } from '@/platform/preload-images'

/** What the quiz found out: the level, and the totem that goes with the answers. */
export const useQuizResult = () => {
  const { level, totemId } = useStream(context.quiz.selectors.processedResult$) ?? {}
  return { level, totemId, totem: useTotem(totemId), isPurple: level === 'purple' }
}

/** For the screen before the results: nobody should wait there for the totem's picture. */
export const usePreloadedTotem = () => {
  const { image } = useQuizResult().totem
  useEffect(() => {
    if (image) preloadImages([image])
  }, [image])
}
