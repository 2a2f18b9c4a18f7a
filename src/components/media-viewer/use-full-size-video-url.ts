import { useMemo } from 'react'
import { getFullScreenVideo } from '@/api/media'
import { useCachedVideo } from '@/components/video/use-cached-video'

interface FullVideo {
  userId: string
  basename: string
  isWanted: boolean
  /** Without it a failed download is tried again. */
  onFailure?: () => void
}

/** The address of a whole video, as soon as it is on this phone. */
export const useFullSizeVideoUrl = ({ userId, basename, isWanted, onFailure }: FullVideo) => {
  const file = useMemo(() => getFullScreenVideo(userId, basename), [userId, basename])
  return useCachedVideo(file, isWanted, onFailure).address
}
