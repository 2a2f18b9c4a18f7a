import { memo } from 'react'
import { Image, StyleSheet } from 'react-native'
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { RetryingImage } from '@/components/photo/retrying-image'
import { useCurrentUserTotem, useIsScreenCovered, useRoomImageUri } from '@/hooks'
import { images } from '@/resources/images'
import { deviceWidth } from '@/resources/theme'
import { useIsIn3dView } from '@/unity/view/use-is-in-3d-view'
import { totemSheetRadius, totemSheetTop, totemSheetTopForOutfits } from '../layout'
import { Backdrop } from './backdrop'

interface RoomProps {
  totemCustomizationScrollYOffset: SharedValue<number>
  outfitsProgress: SharedValue<number>
}

const HEIGHT = totemSheetTop + totemSheetRadius
const SIDE = Math.max(deviceWidth, HEIGHT)
const OUTFITS_HEIGHT = totemSheetTopForOutfits + totemSheetRadius

/** The picture of the totem's room. It ends at the upper edge of the sheet below the totem. */
export const TotemRoom = memo(({ totemCustomizationScrollYOffset: scrollY, outfitsProgress }: RoomProps) => {
  const { roomId } = useCurrentUserTotem()
  const image = useRoomImageUri(roomId)
  const isIn3dView = useIsIn3dView(useIsScreenCovered()) // if true, the 3D view shows the room, not a picture

  const motion = useAnimatedStyle(() => ({
    transform: [
      { translateY: outfitsProgress.value * (OUTFITS_HEIGHT - HEIGHT) - 0.3 * Math.max(0, scrollY.value) },
      { scale: interpolate(outfitsProgress.value, [0, 1], [1, Math.max(1, OUTFITS_HEIGHT / SIDE)]) },
    ],
  }))

  return (
    <Backdrop>
      <Animated.View style={[styles.room, motion]}>
        <Image source={images.totemRoom} style={styles.picture} />
        {image && !isIn3dView && <RetryingImage source={image} transition={200} style={styles.picture} />}
      </Animated.View>
    </Backdrop>
  )
})

const styles = StyleSheet.create({
  room: {
    height: SIDE,
    left: (deviceWidth - SIDE) / 2,
    position: 'absolute',
    top: HEIGHT - SIDE,
    transformOrigin: 'bottom',
    width: SIDE,
  },
  picture: { ...StyleSheet.absoluteFill, height: SIDE, width: SIDE },
})
