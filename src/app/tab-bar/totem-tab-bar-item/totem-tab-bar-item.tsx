import type { BottomTabBarButtonProps } from '@react-navigation/bottom-tabs'
import { useNavigationState } from '@react-navigation/native'
import { Image, Pressable, StyleSheet, View } from 'react-native'
import { RetryingImage } from '@/components/photo/retrying-image'
import {
  UNITY_SCENE_HEIGHT_IN_NAV_BAR,
  UNITY_SCENE_WIDTH_IN_NAV_BAR,
} from '@/components/totem-customization/scene-layout'
import { useAreTabsFocused, useCurrentUserTotem, useIsUnityEnabled, useTotemImageUri } from '@/hooks'
import { AppRoutes } from '@/navigation/routes'
import { tabBarHeight } from '@/navigation/screen-options/tab-bar-styles'
import { images } from '@/resources/images'
import { colors, scaleSize } from '@/resources/theme'
import { UnityViewPosition, unityViewService } from '@/unity/view/unity-view-service'
import { useIsIn3dView } from '@/unity/view/use-is-in-3d-view'
import { useUnityViewPlacement } from '@/unity/view/use-unity-view-placement'
import { hasVisibleTabBar } from '../has-visible-tab-bar'
import { getCentredStyle, getCircleStyle, TOTEM_RING_SIZE } from './ring-layout'
import { TotemStateRing } from './totem-state-ring'

/** The raised button in the middle of the tab bar. It shows the user's totem in a ring. */
export const TotemTabBarItem = ({ children: _, style: _style, ...button }: BottomTabBarButtonProps) => {
  const isUnityEnabled = useIsUnityEnabled() ?? false
  const isNotUnityScreen = useNavigationState(({ routes, index }) => routes[index]?.name !== AppRoutes.TotemTab)
  const isBarShown = useNavigationState(({ routes, index }) => hasVisibleTabBar(routes[index]))
  const areTabsInFront = useAreTabsFocused()
  const isIn3dView = useIsIn3dView(!areTabsInFront)
  const hasRoom = areTabsInFront && isBarShown && isNotUnityScreen
  const placeholder = useUnityViewPlacement(UnityViewPosition.NavBar, isUnityEnabled && hasRoom)

  const isOpen = button['aria-selected'] // becomes true as soon as the user presses the button, before the screen opens

  const { friendship, ...look } = useCurrentUserTotem()
  const picture = useTotemImageUri(look)

  const press: typeof button.onPress = (event) => {
    // Moves the 3D view from the shop into the tab bar at once, so that the shop's room disappears.
    if (isUnityEnabled && isNotUnityScreen) unityViewService.applyTopBarCoordinates()
    button.onPress?.(event)
  }

  return (
    <Pressable {...button} android_ripple={undefined} onPress={press} style={styles.button}>
      <View style={styles.outerRing} />
      {friendship?.level ? <TotemStateRing /> : null}
      <View style={styles.disc}>
        <Image source={images.pawFilled} style={[styles.paw, isOpen && styles.active]} />
      </View>
      <View ref={placeholder} pointerEvents="none" collapsable={false} style={styles.unityPlaceholder} />
      {picture && !isOpen && !isIn3dView && (
        <RetryingImage source={picture} contentFit="contain" style={styles.picture} />
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    borderRadius: TOTEM_RING_SIZE / 2,
    height: TOTEM_RING_SIZE,
    outlineOffset: scaleSize(4), // keeps the browser's focus outline outside the outer ring
    top: (tabBarHeight - TOTEM_RING_SIZE) / 2,
    width: TOTEM_RING_SIZE,
  },
  outerRing: { ...getCircleStyle(scaleSize(87)), backgroundColor: colors.brandGround },
  disc: {
    ...getCircleStyle(scaleSize(55)),
    alignItems: 'center',
    backgroundColor: colors.brandGround,
    justifyContent: 'center',
  },
  paw: { height: scaleSize(29), tintColor: colors.onColor, width: scaleSize(33) },
  active: { tintColor: colors.activeTab },
  unityPlaceholder: getCentredStyle(UNITY_SCENE_WIDTH_IN_NAV_BAR, UNITY_SCENE_HEIGHT_IN_NAV_BAR, scaleSize(14)),
  picture: getCentredStyle(scaleSize(120), scaleSize(90), scaleSize(2)),
})
