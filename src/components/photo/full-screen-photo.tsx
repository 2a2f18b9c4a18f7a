import type { ReactNode } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import type { MediaSource } from '@/api/media'
import { DelayedSpinner } from '@/components/loading-view/delayed-spinner'
import type { LoggerServices } from '@/core/logger'
import { useImageLoadingDurationLogger } from '@/hooks'
import { images } from '@/resources/images'
import { colors, deviceWidth } from '@/resources/theme'
import { LargePhoto } from './large-photo'
import { usePictureRetries } from './use-picture-retries'

interface FullScreenPhotoProps {
  /** Always pass the same object for the same photo. With a new object, browsers load the photo again. */
  source: MediaSource
  /** The height of the photo's container. */
  height: number
  /** The name under which slow and failed downloads of the photo are logged. */
  service: LoggerServices
  /** The colour of the spinner. Leave this out if the screen has a spinner of its own. */
  spinnerColor?: string
  /** A view that is shown until the photo is loaded. */
  preview?: ReactNode
}

/** A photo that fills its container. After an error, a default avatar is visible until a retry succeeds. */
export const FullScreenPhoto = ({ source, height, service, spinnerColor, preview }: FullScreenPhotoProps) => {
  const { isLoading, onLoadStart, onLoadEnd, onLoadError } = useImageLoadingDurationLogger(service)
  const { attempt, hasFailed, fail } = usePictureRetries(source)
  const isFirstLoad = isLoading && attempt === 1
  const onError = () => {
    onLoadError(source.uri)()
    fail()
  }

  return (
    <>
      {(hasFailed || attempt > 1) && (
        <View style={styles.standIn}>
          <Image source={images.defaultAvatar} style={styles.somebody} />
        </View>
      )}
      {isFirstLoad && preview}
      <LargePhoto
        key={attempt}
        source={source}
        height={height}
        onLoadStart={onLoadStart}
        onLoad={onLoadEnd(source.uri)}
        onError={onError}
      />
      {isFirstLoad && spinnerColor && <DelayedSpinner color={spinnerColor} />}
    </>
  )
}

const SOMEBODY = deviceWidth * 1.3

const styles = StyleSheet.create({
  standIn: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: colors.photoGround,
    justifyContent: 'flex-end',
    overflow: 'hidden',
  },
  somebody: { height: SOMEBODY, width: SOMEBODY },
})
