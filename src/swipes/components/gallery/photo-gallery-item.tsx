import { memo, useMemo } from 'react'
import { getCardPhoto, getCardPhotoPreview } from '@/api/media'
import { DelayedRender } from '@/components/loading-view/delayed-spinner'
import { FullScreenPhoto } from '@/components/photo/full-screen-photo'
import { LargePhoto } from '@/components/photo/large-photo'
import { LoggerServices } from '@/core/logger'
import { colors } from '@/resources/theme'
import { CARD_HEIGHT } from '../card-layout'
import { useIsCardVisible } from '../feed/is-card-visible'
import { GalleryPage } from './gallery-page'

interface PhotoGalleryItemProps {
  userId: string
  basename: string
}

/** A small version of the photo, shown on the visible card while the photo is loading. */
const Preview = ({ userId, basename }: PhotoGalleryItemProps) => {
  const source = useMemo(() => getCardPhotoPreview(userId, basename), [userId, basename])
  if (!useIsCardVisible()) return null
  return (
    <DelayedRender>
      <LargePhoto source={source} height={CARD_HEIGHT} />
    </DelayedRender>
  )
}

export const PhotoGalleryItem = memo(({ userId, basename }: PhotoGalleryItemProps) => {
  const source = useMemo(() => getCardPhoto(userId, basename), [userId, basename])

  return (
    <GalleryPage>
      <FullScreenPhoto
        source={source}
        height={CARD_HEIGHT}
        service={LoggerServices.Swipes}
        spinnerColor={colors.onColor}
        preview={<Preview userId={userId} basename={basename} />}
      />
    </GalleryPage>
  )
})
