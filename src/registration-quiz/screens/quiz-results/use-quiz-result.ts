import { useEffect } from 'react'
import { context } from '@/context'
import { useStream, useTotem } from '@/hooks'
import { loadImages } from '@/platform/pictures/preload-images'

/** What the quiz found out: the level, and the totem that goes with the answers. */
export const useQuizResult = () => {
  const { level, totemId } = useStream(context.quiz.selectors.processedResult$) ?? {}
  return { level, totemId, totem: useTotem(totemId), isPurple: level === 'purple' }
}

/** For the screen before the results: nobody should wait there for the pictures of the totem and its match. */
export const usePreloadTotemPictures = () => {
  const { image, preferredTotemId } = useQuizResult().totem
  const { image: matchImage } = useTotem(preferredTotemId)
  useEffect(() => {
    const loading = loadImages([image, matchImage].filter((uri) => uri !== undefined)).subscribe()
    return () => loading.unsubscribe()
  }, [image, matchImage])
}
