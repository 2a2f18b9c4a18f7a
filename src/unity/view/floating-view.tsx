import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import Animated, {
  Easing,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { delay, distinctUntilChanged, map, of, switchMap } from 'rxjs'
import { totemCustomizationOutfitsAnimationConfig, zIndex } from '@/components/totem-customization/scene-layout'
import { scaleInShop, scaleOnTotemScreen } from '@/components/totem-customization/scene-scale'
import { useStream } from '@/hooks/use-stream'
import { useReducedMotion } from '@/platform/screen/reduced-motion'
import { EngineView } from './engine-view'
import { isListOverScene$ } from './list-over-scene'
import { unityShopTotemCustomizationAnimationController, unityTotemScreenAnimationController } from './scene-motion'
import { isOnScreen, UnityViewPosition, type UnityViewProps, unityViewService } from './unity-view-service'

const way = { duration: 300, easing: Easing.out(Easing.cubic) }
const FADING_TIME = 100
/** It floats above what covered it, too: that has to leave first. */
const UNCOVERING_TIME = 250

const isSamePlace = (one: UnityViewProps, other: UnityViewProps) =>
  (['position', 'pageX', 'pageY', 'width', 'height'] as const).every((side) => one[side] === other[side])

/** Goes to where the screens have room for the 3D view: as it is drawn there, but from the size and place before. */
const usePlace = () => {
  const isCalm = useReducedMotion()
  const place = useSharedValue<UnityViewProps>(unityViewService.getValue())
  const progress = useSharedValue(1)
  const presence = useSharedValue(0)

  useEffect(() => {
    const following = unityViewService
      .onGetNewCoordinates()
      .pipe(switchMap((next) => (next.isVisible ? of(next) : of(next).pipe(delay(FADING_TIME)))))
      .subscribe((next) => {
        if (isSamePlace(place.value, next)) return
        const isSeenMoving = presence.value > 0 && !isCalm && next.oldState && isOnScreen(next.oldState)
        progress.value = isSeenMoving ? 0 : 1
        if (isSeenMoving) progress.value = withTiming(1, way)
        place.value = next
      })
    return () => following.unsubscribe()
  }, [place, progress, presence, isCalm])

  useEffect(() => {
    const showing = unityViewService
      .onGetNewCoordinates()
      .pipe(
        map(({ isVisible }) => isVisible),
        distinctUntilChanged(),
      )
      .subscribe((isVisible) => {
        const fading = withTiming(isVisible ? 1 : 0, { duration: FADING_TIME })
        presence.value = isVisible ? withDelay(UNCOVERING_TIME, fading) : fading
      })
    return () => showing.unsubscribe()
  }, [presence])

  const style = useAnimatedStyle(() => {
    const { oldState, ...to } = place.value
    const from = oldState ?? to
    const between = (before: number, after: number) => before + progress.value * (after - before)
    return {
      height: to.height,
      opacity: presence.value,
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
