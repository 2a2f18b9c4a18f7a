import { memo, useMemo } from 'react'
import { getCardPhoto, getCardPhotoPreview } from '@/api/media'
import { DelayedRender } from '@/components/loading-view/delayed-spinner'
import { FullScreenPhoto } from '@/components/photo/full-screen-photo'
import { LargePhoto } from '@/components/photo/large-photo'
import { LoggerServices } from '@/core/logger'
import { colors } from '@/resources/theme'
import { CARD_HEIGHT } from '../card-layout'
import { useIsInFront } from '../feed/is-in-front'
import { PageFrame } from './page-frame'

interface PhotoGalleryItemProps {
  userId: string
  basename: string
}

/** Cards further on wait for the photo itself. */
const Preview = ({ userId, basename }: PhotoGalleryItemProps) => {
  const source = useMemo(() => getCardPhotoPreview(userId, basename), [userId, basename])
  if (!useIsInFront()) return null
  return (
    <DelayedRender>
      <LargePhoto source={source} height={CARD_HEIGHT} />
    </DelayedRender>
  )
}

export const PhotoGalleryItem = memo(({ userId, basename }: PhotoGalleryItemProps) => {
  const source = useMemo(() => getCardPhoto(userId, basename), [userId, basename])

  return (
    <PageFrame>
      <FullScreenPhoto
        source={source}
        height={CARD_HEIGHT}
        service={LoggerServices.Swipes}
        spinnerColor={colors.onColor}
        preview={<Preview userId={userId} basename={basename} />}
      />
    </PageFrame>
  )
})
