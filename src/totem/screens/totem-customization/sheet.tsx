import { memo } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import {
  totemCustomizationLimitValue,
  totemCustomizationOutfitsLimitValue,
} from '@/components/totem-customization/scene-layout'
import { colors } from '@/resources/theme'
import { totemSheetRadius, totemSheetTop, totemSheetTopForOutfits } from './layout'
import { Backdrop } from './scene/backdrop'

interface SheetProps {
  totemCustomizationScrollYOffset: SharedValue<number>
  outfitsProgress: SharedValue<number>
}

/** The background below the totem, behind the list of treats or outfits. It moves up when the user scrolls the list. */
export const Sheet = memo(({ totemCustomizationScrollYOffset: scrollY, outfitsProgress }: SheetProps) => {
  const motion = useAnimatedStyle(() => {
    const between = (treats: number, outfits: number) => interpolate(outfitsProgress.value, [0, 1], [treats, outfits])
    const limit = between(totemCustomizationLimitValue, totemCustomizationOutfitsLimitValue)
    const risen = Math.min(Math.max(0, scrollY.value), limit)
    return { transform: [{ translateY: between(totemSheetTop, totemSheetTopForOutfits) - risen }] }
  })

  return (
    <Backdrop>
      <Animated.View style={[styles.sheet, motion]} />
    </Backdrop>
  )
})

const styles = StyleSheet.create({
  sheet: {
    ...StyleSheet.absoluteFill,
    backgroundColor: colors.background,
    borderTopLeftRadius: totemSheetRadius,
    borderTopRightRadius: totemSheetRadius,
  },
})
