import { useEffect } from 'react'
import { context } from '@/context'
import { useStream, useTotem } from '@/hooks'
import { loadImages } from '@/platform/pictures/preload-images'

export const useQuizResult = () => {
  const { level, totemId } = useStream(context.quiz.selectors.processedResult$) ?? {}
  return { level, totemId, totem: useTotem(totemId), isPurple: level === 'purple' }
}

/** Loads the pictures for the quiz results. Call this in the previous screen. */
export const usePreloadTotemPictures = () => {
  const { image, preferredTotemId } = useQuizResult().totem
  const { image: matchImage } = useTotem(preferredTotemId)
  useEffect(() => {
    const loading = loadImages([image, matchImage].filter((uri) => uri !== undefined)).subscribe()
    return () => loading.unsubscribe()
  }, [image, matchImage])
}
