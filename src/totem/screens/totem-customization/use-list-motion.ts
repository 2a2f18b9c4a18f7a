import { useCallback, useEffect } from 'react'
import type Animated from 'react-native-reanimated'
import {
  interpolate,
  scrollTo,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import {
  totemCustomizationOutfitsAnimationConfig,
  totemCustomizationOutfitsLimitValue,
} from '@/components/totem-customization/scene-layout'
import { listOfOutfits, listOfTreats } from './layout'

const limit = totemCustomizationOutfitsLimitValue

/** How the list is scrolled, and how the rest of the screen makes room for it. */
export const useListMotion = (isOutfits: boolean) => {
  const scrollRef = useAnimatedRef<Animated.ScrollView>()
  const totemCustomizationScrollYOffset = useSharedValue(0)
  const outfitsProgress = useSharedValue(isOutfits ? 1 : 0)
  const horizontalTabsOpacity = useSharedValue(0)
  const isSnapping = useSharedValue(false)

  useEffect(() => {
    outfitsProgress.value = withTiming(isOutfits ? 1 : 0, totemCustomizationOutfitsAnimationConfig)
    if (!isOutfits) horizontalTabsOpacity.value = 0
  }, [isOutfits, outfitsProgress, horizontalTabsOpacity])

  /** Among the outfits the list rests either below the totem or over it. */
  const snap = (y: number, end: number) => {
    'worklet'
    if (!isOutfits || y <= 0 || y >= limit) return false
    scrollTo(scrollRef, 0, end, true)
    return true
  }
  const onScroll = useAnimatedScrollHandler({
    onScroll: ({ contentOffset: { y } }) => {
      totemCustomizationScrollYOffset.value = y
      if (y > 0) horizontalTabsOpacity.value = interpolate(y, [0, limit / 2], [1, 0], 'clamp')
    },
    onEndDrag: ({ contentOffset: { y } }) => {
      isSnapping.value = snap(y, y > limit / 2 ? limit : 0)
    },
    onMomentumEnd: ({ contentOffset: { y } }) => {
      if (!isSnapping.value) snap(y, 0)
      isSnapping.value = false
    },
  })

  const between = (treats: number, outfits: number) => {
    'worklet'
    return interpolate(outfitsProgress.value, [0, 1], [treats, outfits])
  }
  const list = useAnimatedStyle(() => ({ marginTop: between(listOfTreats.marginTop, listOfOutfits.marginTop) }))
  const content = useAnimatedStyle(() => ({ paddingTop: between(listOfTreats.paddingTop, listOfOutfits.paddingTop) }))

  const resetScrollYOffset = useCallback(() => scrollRef.current?.scrollTo({ y: 0, animated: true }), [scrollRef])

  return {
    /** What follows the scrolling. */
    motion: { totemCustomizationScrollYOffset, outfitsProgress },
    scroll: { scrollRef, onScroll, list, content, horizontalTabsOpacity, resetScrollYOffset },
  }
}
