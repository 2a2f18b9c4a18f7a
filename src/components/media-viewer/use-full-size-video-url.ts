import { useMemo } from 'react'
import { getFullScreenVideo } from '@/api/media'
import { useCachedVideo } from '@/components/video/use-cached-video'

interface FullVideo {
  userId: string
  basename: string
  isWanted: boolean
  /** Called if the download fails. Without this callback, the download is retried. */
  onFailure?: () => void
}

/** Returns the URL of a downloaded video in full size. Undefined until the video is downloaded. */
export const useFullSizeVideoUrl = ({ userId, basename, isWanted, onFailure }: FullVideo) => {
  const file = useMemo(() => getFullScreenVideo(userId, basename), [userId, basename])
  return useCachedVideo(file, isWanted, onFailure).address
}
