import { StyleSheet } from 'react-native'
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated'
import { PersistentImage } from '@/components/photo/persistent-image'
import { totemCustomizationTabsOffset } from '@/components/totem-customization/vertical-tabs-layout'
import { useStream } from '@/hooks/use-stream'
import { scaleSize } from '@/resources/theme'
import { unityTotemScreenAnimationController } from '../view/scene-motion'
import { UnityViewPosition, unityViewService } from '../view/unity-view-service'
import { thingPicture } from './pictures'
import type { Thing } from './scene'

const SOON = 30

/**
 * A room covers the one that every totem has on its screens. It goes when a list is scrolled over the scene, because a
 * smaller view would show its edges.
 */
export const Room = ({ thing }: { thing: Thing }) => {
  const { position } = useStream(unityViewService.onGetNewCoordinates())
  const { totemCustomizationScrollYOffset: scrollY } = useStream(
    unityTotemScreenAnimationController.onGetAnimatedProps(),
  )
  const isOnTotemScreen = position === UnityViewPosition.TotemScreen
  const fading = useAnimatedStyle(() => ({
    opacity: isOnTotemScreen ? interpolate(scrollY?.value ?? 0, [0, SOON], [1, 0], 'clamp') : 1,
  }))
  if (position === UnityViewPosition.NavBar) return null

  return (
    <Animated.View style={[styles.room, isOnTotemScreen ? behindHeader : inWindow, fading]}>
      <PersistentImage
        source={thingPicture(thing)}
        contentPosition="bottom"
        transition={200}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  )
}

const RADIUS = scaleSize(20)

/** On both screens it ends at a sheet with round corners. Browsers cut that out. */
const aboveSheet = (left: number): object => ({
  bottom: -RADIUS,
  maskImage: [
    'linear-gradient(#000, #000)',
    `radial-gradient(circle at 100% 100%, transparent ${RADIUS - 0.5}px, #000 ${RADIUS}px)`,
    `radial-gradient(circle at 0 100%, transparent ${RADIUS - 0.5}px, #000 ${RADIUS}px)`,
  ].join(),
  maskPosition: `top, left ${left}px bottom, right bottom`,
  maskRepeat: 'no-repeat',
  maskSize: `100% calc(100% - ${RADIUS}px), ${RADIUS}px ${RADIUS}px, ${RADIUS}px ${RADIUS}px`,
})

const behindHeader: object = { ...aboveSheet(0), top: '-40%' }
/** The shop has a window for it, and the view reaches over its left edge. */
const inWindow: object = {
  ...aboveSheet(totemCustomizationTabsOffset),
  clipPath: `inset(0 0 0 ${totemCustomizationTabsOffset}px round ${RADIUS}px ${RADIUS}px 0 0)`,
  top: 0,
}

const styles = StyleSheet.create({ room: { left: 0, position: 'absolute', right: 0 } })
