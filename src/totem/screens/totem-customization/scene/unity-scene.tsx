import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import type { SharedValue } from 'react-native-reanimated'
import { UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN } from '@/components/totem-customization/scene-layout'
import { getTotemSceneScale } from '@/components/totem-customization/scene-scale'
import type { TabTitle } from '@/core/enums'
import { useIsScreenFocused } from '@/hooks'
import { unityTotemScreenAnimationController as motion } from '@/unity/view/scene-motion'
import { UnityViewPosition, unityViewService } from '@/unity/view/unity-view-service'
import { useUnityViewPlacement } from '@/unity/view/use-unity-view-placement'
import { totemSceneTop, totemSheetTopForOutfits } from '../layout'

interface UnitySceneProps {
  activeTab: TabTitle
  isOutfits: boolean
  totemCustomizationScrollYOffset: SharedValue<number>
}

const outfitsShift =
  totemSheetTopForOutfits - totemSceneTop - getTotemSceneScale(0, 1) * UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN

/** Reserves the space for the 3D view. Passes the open tab and the scroll position to the view. */
export const UnityScene = ({ activeTab, isOutfits, totemCustomizationScrollYOffset }: UnitySceneProps) => {
  const isFocused = useIsScreenFocused()
  // Sets the open tab again, because each move of the 3D view resets the tab to the treats.
  const tellTab = () => unityViewService.setMeta(activeTab)
  const placeholder = useUnityViewPlacement(UnityViewPosition.TotemScreen, isFocused, tellTab)

  useEffect(() => {
    if (unityViewService.getPosition() === UnityViewPosition.TotemScreen) unityViewService.setMeta(activeTab)
  }, [activeTab])
  useEffect(
    () => motion.setAnimatedProps({ totemCustomizationScrollYOffset, outfitsShift }),
    [totemCustomizationScrollYOffset],
  )
  useEffect(() => {
    if (isOutfits) motion.setTotemCustomizationOutfits()
    return motion.resetTotemCustomizationOutfits
  }, [isOutfits])

  return <View ref={placeholder} collapsable={false} style={styles.scene} />
}

const styles = StyleSheet.create({
  scene: {
    height: UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN,
    left: 0,
    pointerEvents: 'none',
    position: 'absolute',
    right: 0,
    top: totemSceneTop,
  },
})
