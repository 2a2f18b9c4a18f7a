import { memo, useMemo } from 'react'
import { cardPhoto } from '@/api/media'
import { FullScreenPhoto } from '@/components/photo/full-screen-photo'
import { LoggerServices } from '@/core/logger'
import { palette } from '@/resources/theme'
import { CARD_HEIGHT } from '../card-layout'
import { PageFrame } from './page-frame'

interface PhotoGalleryItemProps {
  userId: string
  basename: string
}

export const PhotoGalleryItem = memo(({ userId, basename }: PhotoGalleryItemProps) => {
  const source = useMemo(() => cardPhoto(userId, basename), [userId, basename])

  return (
    <PageFrame>
      <FullScreenPhoto
        source={source}
        height={CARD_HEIGHT}
        service={LoggerServices.Swipes}
        spinnerColor={palette.electricViolet}
      />
    </PageFrame>
  )
})
