import { memo } from 'react'
import { type GestureResponderEvent, Pressable, StyleSheet } from 'react-native'
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { AnimatedTotem } from '@/components/creature/animated-totem'
import { RisingHearts } from '@/components/creature/rising-hearts'
import type { HappyJump } from '@/components/creature/use-happy-jumps'
import { useIsScrolling } from '@/components/creature/use-is-scrolling'
import { UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN } from '@/components/totem-customization/scene-layout'
import { getTotemSceneScale } from '@/components/totem-customization/scene-scale'
import { TabTitle } from '@/core/enums'
import { useCurrentUserTotem, useHappyTotemImageUri, useIsScreenCovered, useTotem, useTotemImageUri } from '@/hooks'
import { deviceWidth } from '@/resources/theme'
import { useIsIn3dView } from '@/unity/view/use-is-in-3d-view'
import { totemSceneTop } from '../layout'
import { TotemSceneItems } from './totem-scene-items'
import { useAppliedTreats } from './use-applied-treats'

interface TotemSceneProps {
  activeTab: TabTitle
  cheer: HappyJump
  makeHappy: (lean?: number) => void
  totemCustomizationScrollYOffset: SharedValue<number>
  /** The size of the totem. 0 is the usual size, and 1 the larger size on the outfits tab. */
  outfitsProgress: SharedValue<number>
}

/** The totem with its treats. The totem shrinks when the user scrolls the list up, and reacts to touches. */
export const TotemScene = memo(({ activeTab, cheer, makeHappy, ...motion }: TotemSceneProps) => {
  const { totemCustomizationScrollYOffset: scrollY, outfitsProgress } = motion
  const { friendship: _, ...look } = useCurrentUserTotem()
  const image = useTotemImageUri(look)
  const happyImage = useHappyTotemImageUri(look)
  const { name } = useTotem(look.totemId)
  const appliedTreats = useAppliedTreats(look.skinId)
  const isPaused = useIsScrolling(scrollY)
  const isIn3dView = useIsIn3dView(useIsScreenCovered())

  const shrinking = useAnimatedStyle(() => ({
    transform: [{ scale: getTotemSceneScale(scrollY.value, outfitsProgress.value) }],
  }))
  const stroke = ({ nativeEvent: { pageX } }: GestureResponderEvent) => makeHappy((2 * pageX) / deviceWidth - 1)

  return (
    <Animated.View style={[styles.scene, shrinking]}>
      <Pressable role="button" aria-label={name} onPress={stroke} style={StyleSheet.absoluteFill}>
        {!isIn3dView && <AnimatedTotem image={image} happyImage={happyImage} cheer={cheer} isPaused={isPaused} />}
      </Pressable>
      {activeTab === TabTitle.Treats && !isIn3dView && (
        <TotemSceneItems appliedTreats={appliedTreats} isPaused={isPaused} />
      )}
      {cheer.count > 0 && <RisingHearts key={cheer.count} />}
    </Animated.View>
  )
})

const styles = StyleSheet.create({
  scene: {
    height: UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN,
    left: 0,
    position: 'absolute',
    right: 0,
    top: totemSceneTop,
    transformOrigin: 'top',
  },
})
