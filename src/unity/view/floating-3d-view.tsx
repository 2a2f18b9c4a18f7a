import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { delay, distinctUntilChanged, map, of, switchMap } from 'rxjs'
import { totemCustomizationOutfitsAnimationConfig } from '@/components/totem-customization/scene-layout'
import { getShopSceneScale, getTotemSceneScale } from '@/components/totem-customization/scene-scale'
import { useStream } from '@/hooks/use-stream'
import { useReducedMotion } from '@/platform/screen/reduced-motion'
import { zIndex } from '@/resources/theme'
import { EngineView } from './engine-view'
import { isListOverScene$ } from './list-over-scene'
import { unityShopTotemCustomizationAnimationController, unityTotemScreenAnimationController } from './scene-motion'
import { isUnityViewOnScreen, UnityViewPosition, type UnityViewProps, unityViewService } from './unity-view-service'

const way = { duration: 300, easing: Easing.out(Easing.cubic) }
const FADING_TIME = 100
/** In ms. The 3D view waits this long before it appears, because the previous screen is closing during this time. */
const UNCOVERING_TIME = 250

const isSamePlace = (one: UnityViewProps, other: UnityViewProps) =>
  (['position', 'pageX', 'pageY', 'width', 'height'] as const).every((side) => one[side] === other[side])

/** The position of the 3D view, in points. The totem is in the middle. The totem's size depends on `height`. */
interface Stand {
  middle: number
  bottom: number
  height: number
}

/** The position of the 3D view on the current screen. The view gets smaller when the user scrolls a list up. */
const useScene = (place: SharedValue<UnityViewProps>) => {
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

  return useDerivedValue((): Stand => {
    const { position, pageX, pageY, width, height } = place.value
    const middle = pageX + width / 2
    if (position === UnityViewPosition.TotemScreen) {
      const seenHeight = height * getTotemSceneScale(totemScroll?.value ?? 0, outfitsProgress.value)
      return { middle, bottom: pageY + outfitsProgress.value * outfitsShift + seenHeight, height: seenHeight }
    }
    const offset = position === UnityViewPosition.ShopTotemCustomization ? (shopScroll?.value ?? 0) : 0
    // When the user scrolls the list up, `offset` is negative. The totem then moves up with the list.
    return { middle, bottom: pageY + height + offset, height: height * getShopSceneScale(offset) }
  })
}

const tellListOverScene = (isOver: boolean) => isListOverScene$.next(isOver)

/** Animates the 3D view from its current position to its position on the next screen. */
const useFlight = () => {
  const isCalm = useReducedMotion()
  const place = useSharedValue<UnityViewProps>(unityViewService.getValue())
  const scene = useScene(place)
  const start = useSharedValue<Stand>({ middle: 0, bottom: 0, height: 0 })
  const progress = useSharedValue(1)
  const presence = useSharedValue(0)
  const stand = useDerivedValue((): Stand => {
    const between = (side: keyof Stand) => start.value[side] + progress.value * (scene.value[side] - start.value[side])
    return { middle: between('middle'), bottom: between('bottom'), height: between('height') }
  })

  useEffect(() => {
    const following = unityViewService
      .onGetNewCoordinates()
      .pipe(switchMap((next) => (next.isVisible ? of(next) : of(next).pipe(delay(FADING_TIME)))))
      .subscribe((next) => {
        if (isSamePlace(place.value, next)) return
        const isSeenMoving = presence.value > 0 && !isCalm && isUnityViewOnScreen(place.value)
        start.value = stand.value
        progress.value = isSeenMoving ? 0 : 1
        if (isSeenMoving) progress.value = withTiming(1, way)
        place.value = next
      })
    return () => following.unsubscribe()
  }, [place, start, stand, progress, presence, isCalm])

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

  return useAnimatedStyle(() => {
    const { width, height } = place.value
    const { middle, bottom, height: seenHeight } = stand.value
    return {
      height,
      opacity: presence.value,
      transform: [{ translateX: middle - width / 2 }, { translateY: bottom - height }, { scale: seenHeight / height }],
      width,
    }
  })
}

export const Floating3dView = () => (
  <Animated.View style={[styles.place, useFlight()]}>
    <EngineView style={StyleSheet.absoluteFill} />
  </Animated.View>
)

const styles = StyleSheet.create({
  place: {
    left: 0,
    pointerEvents: 'none',
    position: 'absolute',
    top: 0,
    transformOrigin: 'bottom',
    zIndex: zIndex.unityContainer,
  },
})
