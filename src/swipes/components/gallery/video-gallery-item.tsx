import { memo, useMemo } from 'react'
import { getCardVideo, getCardVideoPreview } from '@/api/media'
import { FullScreenPhoto } from '@/components/photo/full-screen-photo'
import { LoopingVideo } from '@/components/video/looping-video'
import { useCachedVideo } from '@/components/video/use-cached-video'
import { LoggerServices } from '@/core/logger'
import { CARD_HEIGHT } from '../card-layout'
import { GalleryPage } from './gallery-page'

interface VideoGalleryItemProps {
  userId: string
  basename: string
  /** Whether this video is visible. Other videos don't play. */
  focused: boolean
}

export const VideoGalleryItem = memo(({ userId, basename, focused }: VideoGalleryItemProps) => {
  const still = useMemo(() => getCardVideoPreview(userId, basename), [userId, basename])
  const file = useMemo(() => getCardVideo(userId, basename), [userId, basename])
  const { address, isLoading } = useCachedVideo(file, focused)

  return (
    <GalleryPage isLoading={isLoading}>
      <FullScreenPhoto source={still} height={CARD_HEIGHT} service={LoggerServices.Swipes} />
      {address && <LoopingVideo address={address} isPlaying={focused} />}
    </GalleryPage>
  )
})
