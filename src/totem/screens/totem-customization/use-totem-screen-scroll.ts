import { useCallback, useEffect } from 'react'
import { interpolate, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import {
  totemCustomizationOutfitsAnimationConfig,
  totemCustomizationOutfitsLimitValue,
} from '@/components/totem-customization/scene-layout'
import { useSnappingList } from '@/components/totem-customization/use-snapping-list'
import { outfitsListSpacing, treatsListSpacing } from './layout'

const limit = totemCustomizationOutfitsLimitValue

const between = (progress: number, treats: number, outfits: number) => {
  'worklet'
  return interpolate(progress, [0, 1], [treats, outfits])
}

/** The scroll position of the list on the totem's screen, and the animated styles that depend on it. */
export const useTotemScreenScroll = (isOutfits: boolean) => {
  const totemCustomizationScrollYOffset = useSharedValue(0)
  const outfitsProgress = useSharedValue(isOutfits ? 1 : 0)
  const horizontalTabsOpacity = useSharedValue(0)

  useEffect(() => {
    outfitsProgress.value = withTiming(isOutfits ? 1 : 0, totemCustomizationOutfitsAnimationConfig)
    if (!isOutfits) horizontalTabsOpacity.value = 0
  }, [isOutfits, outfitsProgress, horizontalTabsOpacity])

  const { scrollRef, onScroll } = useSnappingList({
    limit,
    isSnapping: isOutfits,
    onScroll: (y) => {
      'worklet'
      totemCustomizationScrollYOffset.value = y
      if (isOutfits) horizontalTabsOpacity.value = interpolate(y, [0, limit / 2], [1, 0], 'clamp')
    },
  })

  const list = useAnimatedStyle(() => ({
    marginTop: between(outfitsProgress.value, treatsListSpacing.marginTop, outfitsListSpacing.marginTop),
  }))
  const content = useAnimatedStyle(() => ({
    paddingTop: between(outfitsProgress.value, treatsListSpacing.paddingTop, outfitsListSpacing.paddingTop),
  }))

  const resetScrollYOffset = useCallback(() => scrollRef.current?.scrollTo({ y: 0, animated: true }), [scrollRef])

  return {
    /** The animated values for the parts of the screen that move with the list. */
    motion: { totemCustomizationScrollYOffset, outfitsProgress },
    scroll: { scrollRef, onScroll, list, content, horizontalTabsOpacity, resetScrollYOffset },
  }
}
