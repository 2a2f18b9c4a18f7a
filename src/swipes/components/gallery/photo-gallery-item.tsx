import { memo, useMemo } from 'react'
import { Image, StyleSheet } from 'react-native'
import { cardPhoto } from '@/api/media'
import { LargePhoto } from '@/components/photo/large-photo'
import { useAttempts } from '@/components/photo/use-attempts'
import { LoggerServices } from '@/core/logger'
import { useImageLoadingDurationLogger } from '@/hooks'
import { images } from '@/resources/images'
import { scaleSize } from '@/resources/theme'
import { CARD_HEIGHT } from '../card-layout'
import { PageFrame } from './page-frame'

interface PhotoGalleryItemProps {
  userId: string
  basename: string
}

export const PhotoGalleryItem = memo(({ userId, basename }: PhotoGalleryItemProps) => {
  const source = useMemo(() => cardPhoto(userId, basename), [userId, basename])
  const { isLoading, onLoadStart, onLoadEnd, onLoadError } = useImageLoadingDurationLogger(LoggerServices.Swipes)
  const { attempt, hasFailed, fail } = useAttempts(source)
  const onError = () => {
    onLoadError(source.uri)()
    fail()
  }

  return (
    <PageFrame isLoading={isLoading && attempt === 1}>
      {(hasFailed || attempt > 1) && <Image source={images.defaultAvatar} style={styles.standIn} />}
      <LargePhoto
        key={attempt}
        source={source}
        height={CARD_HEIGHT}
        onLoadStart={onLoadStart}
        onLoad={onLoadEnd(source.uri)}
        onError={onError}
      />
    </PageFrame>
  )
})

const styles = StyleSheet.create({
  standIn: { alignSelf: 'center', height: scaleSize(160), width: scaleSize(160) },
})
