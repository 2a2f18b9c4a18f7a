import { useMemo, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { GestureDetector, useSimultaneousGestures } from 'react-native-gesture-handler'
import Animated, { useDerivedValue } from 'react-native-reanimated'
import { dialogPhotoPath, getMediaSource, getMediaUrl } from '@/api/media'
import { RetryingImage } from '@/components/photo/retrying-image'
import { useCropGesture } from '@/components/photo-cropper/use-crop-gesture'
import { usePullToClose } from '@/components/pull-away/use-pull-to-close'
import { SpokenText } from '@/components/text/spoken-text'
import type { RouteParams } from '@/navigation/route-params'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, deviceWidth, palette, screenHeight } from '@/resources/theme'
import { CloseButton } from './close-button'

const screen = { width: deviceWidth, height: screenHeight }

/** Returns the largest size at which the whole photo is visible. */
const fitted = (width: number, height: number) => {
  const scale = Math.min(screen.width / width, screen.height / height)
  return { width: width * scale, height: height * scale }
}

/** A sent photo in full screen. The user can zoom it, and close it by pulling it down. */
export const ZoomablePhoto = (medium: Readonly<RouteParams['PhotoMessageModal'] & object>) => {
  const { senderId = '', recipientId = '', basename = '', _source } = medium
  const address = _source ?? getMediaUrl(dialogPhotoPath(senderId, recipientId, basename))
  const source = useMemo(() => getMediaSource(address), [address])
  const [photo, setPhoto] = useState(screen)
  const [isLoading, setIsLoading] = useState(true)
  const [hasTried, setHasTried] = useState(false)
  const { gesture: zoom, place, moving } = useCropGesture({ photo, frame: screen, area: screen })
  const { pull, pulled } = usePullToClose({ isHeld: useDerivedValue(() => place.value.zoom > 1) })

  return (
    <GestureDetector gesture={useSimultaneousGestures(zoom, pull)}>
      <Animated.View style={[styles.screen, pulled]}>
        <Animated.View style={[StyleSheet.absoluteFill, moving]}>
          <RetryingImage
            source={source}
            contentFit="contain"
            onLoad={({ source: { width, height } }) => {
              setPhoto(width && height ? fitted(width, height) : screen)
              setIsLoading(false)
            }}
            onLoadEnd={() => setHasTried(true)}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
        {isLoading && (
          <View style={styles.spinner}>
            {hasTried ? (
              <SpokenText style={styles.words}>{strings['unread-list-title']}</SpokenText>
            ) : (
              <ActivityIndicator size="large" color={palette.lightBlue} />
            )}
          </View>
        )}
        <CloseButton />
      </Animated.View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: palette.black, flex: 1 },
  words: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: 24, textAlign: 'center' },
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
})
