import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import Animated, {
  Easing,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { totemCustomizationOutfitsAnimationConfig, zIndex } from '@/components/totem-customization/scene-layout'
import { scaleInShop, scaleOnTotemScreen } from '@/components/totem-customization/scene-scale'
import { useStream } from '@/hooks/use-stream'
import { useReducedMotion } from '@/platform/reduced-motion'
import { EngineView } from './engine-view'
import { isListOverScene$ } from './list-over-scene'
import { unityShopTotemCustomizationAnimationController, unityTotemScreenAnimationController } from './scene-motion'
import { isOnScreen, UnityViewPosition, type UnityViewProps, unityViewService } from './unity-view-service'

const way = { duration: 300, easing: Easing.out(Easing.cubic) }

const isSamePlace = (one: UnityViewProps, other: UnityViewProps) =>
  (['position', 'pageX', 'pageY', 'width', 'height'] as const).every((side) => one[side] === other[side])

/** Goes to where the screens have room for the 3D view: as it is drawn there, but from the size and place before. */
const usePlace = () => {
  const isCalm = useReducedMotion()
  const place = useSharedValue<UnityViewProps>(unityViewService.getValue())
  const progress = useSharedValue(1)

  useEffect(() => {
    const following = unityViewService.onGetNewCoordinates().subscribe((next) => {
      if (!isSamePlace(place.value, next)) {
        const isSeenMoving = next.isVisible && !isCalm && next.oldState && isOnScreen(next.oldState)
        progress.value = isSeenMoving ? 0 : 1
        if (isSeenMoving) progress.value = withTiming(1, way)
        place.value = next
      } else if (next.isVisible !== place.value.isVisible) {
        place.value = { ...place.value, isVisible: next.isVisible }
      }
    })
    return () => following.unsubscribe()
  }, [place, progress, isCalm])

  const style = useAnimatedStyle(() => {
    const { isVisible, oldState, ...to } = place.value
    const from = oldState ?? to
    const between = (before: number, after: number) => before + progress.value * (after - before)
    return {
      height: to.height,
      opacity: isVisible ? 1 : 0,
      transform: [
        { translateX: between(from.pageX, to.pageX) },
        { translateY: between(from.pageY + from.height, to.pageY + to.height) - to.height },
        { scale: between(from.width / to.width, 1) },
      ],
      width: to.width,
    }
  })
  return { place, style }
}

const tellListOverScene = (isOver: boolean) => isListOverScene$.next(isOver)

export const FloatingView = () => {
  const { place, style } = usePlace()
  const {
    totemCustomizationScrollYOffset: totemScroll,
    isTotemCustomizationOutfitsActive: isOutfits,
    outfitsShift,
  } = useStream(unityTotemScreenAnimationController.onGetAnimatedProps())
  const { scrollYOffset: shopScroll } = useStream(unityShopTotemCustomizationAnimationController.onGetAnimatedProps())
  const outfitsProgress = useSharedValue(0)

  useEffect(() => {
    outfitsProgress.value = withTiming(isOutfits ? 1 : 0, totemCustomizationOutfitsAnimationConfig)
  }, [isOutfits, outfitsProgress])

  const makingRoom = useAnimatedStyle(() => {
    const { position, height } = place.value
    if (position === UnityViewPosition.TotemScreen) {
      const scale = scaleOnTotemScreen(totemScroll?.value ?? 0, outfitsProgress.value)
      return { transform: [{ translateY: outfitsProgress.value * outfitsShift }, { scale }] }
    }
    const offset = position === UnityViewPosition.ShopTotemCustomization ? (shopScroll?.value ?? 0) : 0
    const scale = scaleInShop(offset)
    return { transform: [{ translateY: offset + (1 - scale) * height }, { scale }] } // it stands on what rises
  })

  useAnimatedReaction(
    () => {
      const rises = {
        [UnityViewPosition.NavBar]: 0,
        [UnityViewPosition.TotemScreen]: totemScroll?.value ?? 0,
        [UnityViewPosition.ShopTotemCustomization]: -(shopScroll?.value ?? 0),
      }
      return rises[place.value.position] > 0
    },
    (isOver, wasOver) => {
      if (isOver !== wasOver) scheduleOnRN(tellListOverScene, isOver)
    },
  )

  return (
    <Animated.View style={[styles.place, style]}>
      <Animated.View style={[styles.scene, makingRoom]}>
        <EngineView style={styles.scene} />
      </Animated.View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  place: {
    left: 0,
    pointerEvents: 'none',
    position: 'absolute',
    top: 0,
    transformOrigin: 'left bottom',
    zIndex: zIndex.unityContainer,
  },
  scene: { ...StyleSheet.absoluteFill, transformOrigin: 'top' },
})
