import { memo, useEffect } from 'react'
import { Image, Pressable, StyleSheet, View } from 'react-native'
import Animated, { type SharedValue } from 'react-native-reanimated'
import { AnimatedTotem } from '@/components/creature/animated-totem'
import { RisingHearts } from '@/components/creature/rising-hearts'
import { useHappyJumps } from '@/components/creature/use-happy-jumps'
import { useIsScrolling } from '@/components/creature/use-is-scrolling'
import { RetryingImage } from '@/components/photo/retrying-image'
import { UNITY_SCENE_HEIGHT_ON_SHOP_TOTEM_CUSTOMIZATION_SCREEN } from '@/components/totem-customization/scene-layout'
import { totemCustomizationTabsOffset } from '@/components/totem-customization/vertical-tabs-layout'
import {
  useHappyTotemImageUri,
  useIsScreenCovered,
  useIsScreenFocused,
  useIsUnityEnabled,
  useRoomImageUri,
  useTotem,
  useTotemImageUri,
} from '@/hooks'
import { images } from '@/resources/images'
import { deviceWidth, palette } from '@/resources/theme'
import { unityShopTotemCustomizationAnimationController as motion } from '@/unity/view/scene-motion'
import { UnityViewPosition } from '@/unity/view/unity-view-service'
import { useIsIn3dView } from '@/unity/view/use-is-in-3d-view'
import { useUnityViewPlacement } from '@/unity/view/use-unity-view-placement'
import { shopSheetHeight, shopSheetRadius } from './layout'
import type { addTriedOnItems } from './tried-on'
import type { useAnimatedStyles } from './use-animated-styles'

interface ShopTotemSceneProps extends Pick<ReturnType<typeof useAnimatedStyles>, 'scene' | 'room' | 'sheet'> {
  /** The totem's look with the tried-on items. */
  look: ReturnType<typeof addTriedOnItems>
  scrollYOffset: SharedValue<number>
}

/** The user's totem with the tried-on items, in its room. */
export const ShopTotemScene = memo(({ look, scrollYOffset, scene, room, sheet }: ShopTotemSceneProps) => {
  const image = useTotemImageUri(look)
  const happyImage = useHappyTotemImageUri(look)
  const roomImage = useRoomImageUri(look.roomId)
  const { name } = useTotem(look.totemId)
  const { cheer, makeHappy } = useHappyJumps()
  const isPaused = useIsScrolling(scrollYOffset)
  const isUnityEnabled = useIsUnityEnabled() ?? false
  const isIn3dView = useIsIn3dView(useIsScreenCovered())
  const isFocused = useIsScreenFocused()
  const placeholder = useUnityViewPlacement(UnityViewPosition.ShopTotemCustomization, isUnityEnabled && isFocused)

  useEffect(() => motion.setAnimatedProps({ scrollYOffset }), [scrollYOffset])

  return (
    <View style={styles.window}>
      <Animated.View style={[styles.room, room]}>
        <Image source={images.totemRoom} style={styles.picture} />
        {roomImage && !isIn3dView && <RetryingImage source={roomImage} transition={200} style={styles.picture} />}
      </Animated.View>
      <View ref={placeholder} collapsable={false} style={styles.totem} />
      <Animated.View style={[styles.totem, scene]}>
        <Pressable role="button" aria-label={name} onPress={() => makeHappy()} style={StyleSheet.absoluteFill}>
          {!isIn3dView && <AnimatedTotem image={image} happyImage={happyImage} cheer={cheer} isPaused={isPaused} />}
        </Pressable>
        {cheer.count > 0 && <RisingHearts key={cheer.count} />}
      </Animated.View>
      <Animated.View style={[styles.sheet, sheet]} />
    </View>
  )
})

const ROOM_SIZE = Math.max(deviceWidth, UNITY_SCENE_HEIGHT_ON_SHOP_TOTEM_CUSTOMIZATION_SCREEN)

const styles = StyleSheet.create({
  window: {
    ...StyleSheet.absoluteFill,
    borderTopLeftRadius: shopSheetRadius,
    borderTopRightRadius: shopSheetRadius,
    overflow: 'hidden',
  },
  room: {
    bottom: shopSheetHeight - shopSheetRadius,
    height: ROOM_SIZE,
    left: (deviceWidth - ROOM_SIZE) / 2,
    pointerEvents: 'none',
    position: 'absolute',
    width: ROOM_SIZE,
  },
  picture: { ...StyleSheet.absoluteFill, height: ROOM_SIZE, width: ROOM_SIZE },
  /** The totem's area extends beyond the left edge of the screen. This moves the totem away from the category tabs. */
  totem: {
    bottom: shopSheetHeight,
    left: -totemCustomizationTabsOffset,
    position: 'absolute',
    right: 0,
    top: 0,
    transformOrigin: 'top',
  },
  /** The sheet extends below the screen. Otherwise, a gap would appear when the sheet moves up with the list. */
  sheet: {
    backgroundColor: palette.athensGray,
    borderTopLeftRadius: shopSheetRadius,
    borderTopRightRadius: shopSheetRadius,
    bottom: -ROOM_SIZE,
    height: shopSheetHeight + ROOM_SIZE,
    left: 0,
    pointerEvents: 'none',
    position: 'absolute',
    right: 0,
  },
})
