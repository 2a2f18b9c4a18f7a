import { memo } from 'react'
import { type GestureResponderEvent, Pressable, StyleSheet } from 'react-native'
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { Creature } from '@/components/creature/creature'
import { Hearts } from '@/components/creature/hearts'
import type { Cheer } from '@/components/creature/use-cheers'
import { useIsMoving } from '@/components/creature/use-is-moving'
import { UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN } from '@/components/totem-customization/scene-layout'
import { scaleOnTotemScreen } from '@/components/totem-customization/scene-scale'
import { TabTitle } from '@/core/enums'
import { useCurrentUserTotem, useHappyTotemImageUri, useIsCovered, useTotem, useTotemImageUri } from '@/hooks'
import { deviceWidth } from '@/resources/theme'
import { useIsIn3dView } from '@/unity/view/use-is-in-3d-view'
import { sceneTop } from '../layout'
import { TotemSceneItems } from './totem-scene-items'
import { useAppliedTreats } from './use-applied-treats'

interface TotemSceneProps {
  activeTab: TabTitle
  cheer: Cheer
  makeHappy: (lean?: number) => void
  totemCustomizationScrollYOffset: SharedValue<number>
  /** From 0, the usual size, to 1, the larger one among the outfits. */
  outfitsProgress: SharedValue<number>
}

/** The totem with what it enjoys. It makes room for a list that is scrolled, and answers a touch. */
export const TotemScene = memo(({ activeTab, cheer, makeHappy, ...motion }: TotemSceneProps) => {
  const { totemCustomizationScrollYOffset: scrollY, outfitsProgress } = motion
  const { friendship: _, ...look } = useCurrentUserTotem()
  const image = useTotemImageUri(look)
  const happyImage = useHappyTotemImageUri(look)
  const { name } = useTotem(look.totemId)
  const appliedTreats = useAppliedTreats(look.skinId)
  const isPaused = useIsMoving(scrollY)
  const isIn3dView = useIsIn3dView(useIsCovered())

  const shrinking = useAnimatedStyle(() => ({
    transform: [{ scale: scaleOnTotemScreen(scrollY.value, outfitsProgress.value) }],
  }))
  const stroke = ({ nativeEvent: { pageX } }: GestureResponderEvent) => makeHappy((2 * pageX) / deviceWidth - 1)

  return (
    <Animated.View style={[styles.scene, shrinking]}>
      <Pressable role="button" aria-label={name} onPress={stroke} style={StyleSheet.absoluteFill}>
        {!isIn3dView && <Creature image={image} happyImage={happyImage} cheer={cheer} isPaused={isPaused} />}
      </Pressable>
      {activeTab === TabTitle.Treats && !isIn3dView && (
        <TotemSceneItems appliedTreats={appliedTreats} isPaused={isPaused} />
      )}
      {cheer.count > 0 && <Hearts key={cheer.count} />}
    </Animated.View>
  )
})

const styles = StyleSheet.create({
  scene: {
    height: UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN,
    left: 0,
    position: 'absolute',
    right: 0,
    top: sceneTop,
    transformOrigin: 'top',
  },
})
