import { type ComponentProps, memo } from 'react'
import { StyleSheet } from 'react-native'
import Animated from 'react-native-reanimated'
import type { Outfit } from '@/components/totem-customization/outfit-change'
import { scaleSize, scaleSizeByHeight } from '@/resources/theme'
import { CustomizationCard } from '../outfits-list/customization-card'

interface TotemCustomizationOutfitsListProps {
  skins: readonly Outfit[]
  /** The index of the look that the totem wears. */
  activeIndex?: number
  containerOnMountAnimatedStyle: ComponentProps<typeof Animated.View>['style']
  onItemPress: (skin: Outfit) => void
}

const ONE_ROW = 3

/** The user's ready-made looks. A press dresses the totem in a look. */
export const TotemCustomizationOutfitsList = memo(
  ({ skins, activeIndex, containerOnMountAnimatedStyle, onItemPress }: TotemCustomizationOutfitsListProps) => (
    <Animated.View style={[styles.grid, skins.length <= ONE_ROW && styles.few, containerOnMountAnimatedStyle]}>
      {skins.map((skin, index) => (
        <CustomizationCard key={skin.id} item={skin} isWorn={index === activeIndex} onItemPress={onItemPress} />
      ))}
    </Animated.View>
  ),
)

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', paddingHorizontal: scaleSize(15) },
  /** This height makes even a list with one row long enough to scroll over the totem. */
  few: { minHeight: scaleSizeByHeight(300) },
})
