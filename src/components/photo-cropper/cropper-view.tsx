import { Image } from 'expo-image'
import { useState } from 'react'
import { Pressable, Image as StaticImage, StyleSheet, View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import { Button } from '@/components/button/button'
import { Text } from '@/components/text/text'
import type { PictureSize } from '@/platform/pictures/crop-area'
import { saveCroppedPhoto } from '@/platform/pictures/edit-photo'
import type { PickedMedia } from '@/platform/pictures/picked-media'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import {
  bottomInset,
  brandFontFamilySemibold,
  colors,
  deviceHeight,
  deviceWidth,
  fullScreenCropHeight,
  fullScreenCropWidth,
  hitSlop,
  palette,
  topInset,
} from '@/resources/theme'
import { getSizeToFillFrame, getVisiblePhotoPart } from './crop-position'
import { useCropGesture } from './use-crop-gesture'

const SIDE = 20
const HEADER = topInset + 60
const FOOTER = bottomInset + 24 + 56 + 24
const RADIUS = 20
/** The width of the dark border around the frame. The border covers the rest of the screen. */
const SHADE = Math.max(deviceWidth, deviceHeight)

const largest = { width: fullScreenCropWidth, height: fullScreenCropHeight }
const ratio = largest.width / largest.height
const area = { width: deviceWidth, height: deviceHeight - HEADER - FOOTER }
const width = Math.min(area.width - 2 * SIDE, area.height * ratio)
const frame = { width, height: width / ratio }

interface CropperViewProps {
  uri: string
  onCancel: () => void
  onDone: (photo: PickedMedia) => void
  onFail: (error: unknown) => void
}

/** Lets the user choose a part of a photo. The frame has the proportions of full-screen photos. */
export const CropperView = ({ uri, onCancel, onDone, onFail }: CropperViewProps) => {
  const [photo, setPhoto] = useState<PictureSize>(frame) // the size of the frame, until the photo's size is known
  const [isLoaded, setIsLoaded] = useState(false)
  const [isCutting, setIsCutting] = useState(false)
  const { gesture, place, moving } = useCropGesture({ photo, frame, area })

  const cut = () => {
    setIsCutting(true)
    saveCroppedPhoto(uri, getVisiblePhotoPart(place.value, photo, frame), largest).then(onDone, onFail)
  }

  return (
    <View style={styles.screen}>
      <GestureDetector gesture={gesture}>
        <View style={styles.area}>
          <Animated.View style={[photo, moving]}>
            <Image
              source={uri}
              draggable={false}
              onLoad={({ source }) => {
                setPhoto(getSizeToFillFrame(source, frame))
                setIsLoaded(true)
              }}
              onError={({ error }) => onFail(error)}
              style={[styles.photo, !isLoaded && styles.hidden]}
            />
          </Animated.View>
          <View style={styles.shade} />
          <View style={styles.frame} />
        </View>
      </GestureDetector>
      <View style={styles.header}>
        <Pressable role="button" aria-label={strings.cancel} hitSlop={hitSlop} onPress={onCancel} style={styles.close}>
          <StaticImage source={images.closeIconWhite} style={styles.cross} />
        </Pressable>
        <Text role="heading" style={styles.title}>
          {strings['crop-photo-title']}
        </Text>
      </View>
      <Button
        title={strings['crop-photo-done']}
        disabled={!isLoaded}
        busy={isCutting}
        onPress={cut}
        style={styles.done}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: palette.black },
  area: {
    ...area,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    position: 'absolute',
    top: HEADER,
  },
  photo: { flex: 1 },
  hidden: { opacity: 0 },
  shade: {
    borderColor: palette.black5,
    borderRadius: SHADE + RADIUS,
    borderWidth: SHADE,
    height: frame.height + 2 * SHADE,
    pointerEvents: 'none',
    position: 'absolute',
    width: frame.width + 2 * SHADE,
  },
  frame: {
    ...frame,
    borderColor: colors.onColor,
    borderRadius: RADIUS,
    borderWidth: 2,
    pointerEvents: 'none',
    position: 'absolute',
  },
  header: { alignItems: 'center', height: HEADER, justifyContent: 'center', paddingTop: topInset },
  close: { left: SIDE, position: 'absolute', top: topInset + 18 },
  cross: { height: 24, width: 24 },
  title: { color: colors.onColor, fontFamily: brandFontFamilySemibold, fontSize: 17 },
  done: { bottom: bottomInset + 24, left: SIDE, position: 'absolute', right: SIDE },
})
