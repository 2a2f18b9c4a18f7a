import { memo, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { type SharedValue, useSharedValue } from 'react-native-reanimated'
import { CategoryTitle } from '@/components/category-title/category-title'
import { FloatingControls } from '@/components/layers/floating-controls'
import { PORTAL_HOST_OUTFITS_TOTEM_CUSTOMIZATION_TABS } from '@/components/layers/open-layers'
import { totemCustomizationOutfitsAnimationConfig } from '@/components/totem-customization/scene-layout'
import { TotemCustomizationHorizontalTabs } from '@/components/totem-customization/totem-customization-horizontal-tabs'
import { TotemCustomizationVerticalTabs } from '@/components/totem-customization/totem-customization-vertical-tabs'
import { getTabLabel } from '@/components/totem-customization/vertical-tabs-layout'
import { TotemCustomizationTabs } from '@/core/enums'
import { colors, scaleSize, scaleSizeByHeight, topInset } from '@/resources/theme'
import { TotemCustomizationOutfitsList } from './totem-customization-outfits-list'
import { useAnimatedStyles } from './use-animated-styles'
import { useTotemCustomization } from './use-totem-customization'

interface TotemCustomizationOutfitsProps {
  resetScrollYOffset: () => void
  totemCustomizationScrollYOffset: SharedValue<number>
  horizontalTabsOpacity: SharedValue<number>
}

/** Shows all outfits that the user has for the totem, by category. */
export const TotemCustomizationOutfits = memo(
  ({ resetScrollYOffset, totemCustomizationScrollYOffset, horizontalTabsOpacity }: TotemCustomizationOutfitsProps) => {
    const contentOnMountProgress = useSharedValue(0)
    const { activeTab, look, onTabPress, placeholderItems, initialHorizontalTabItemIndex, ...strip } =
      useTotemCustomization({ resetScrollYOffset, horizontalTabsOpacity, contentOnMountProgress })
    const animated = useAnimatedStyles(totemCustomizationScrollYOffset, contentOnMountProgress)
    const { carouselData, onItemPress } = strip
    const { verticalTabsContainerAnimatedStyle } = animated
    const categories = useMemo(
      () => [styles.categories, verticalTabsContainerAnimatedStyle],
      [verticalTabsContainerAnimatedStyle],
    )

    return (
      <>
        <FloatingControls layer={PORTAL_HOST_OUTFITS_TOTEM_CUSTOMIZATION_TABS}>
          <TotemCustomizationVerticalTabs
            activeTab={activeTab}
            activeRoomId={look.roomId}
            onTabPress={onTabPress}
            containerAnimatedStyles={categories}
            mountAnimationEnable
            mountAnimationConfig={totemCustomizationOutfitsAnimationConfig}
          />
        </FloatingControls>
        <View>
          <CategoryTitle title={getTabLabel(activeTab)} color={colors.brandGround} containerStyle={styles.title} />
          <TotemCustomizationHorizontalTabs
            activeTab={activeTab}
            data={carouselData}
            look={look}
            placeholderItems={placeholderItems}
            activeIndex={strip.activeIndex}
            defaultIndex={initialHorizontalTabItemIndex}
            onItemPress={onItemPress}
            onScrollToTabItem={strip.onScrollToTabItem}
            horizontalTabsOpacity={horizontalTabsOpacity}
            containerAnimatedStyles={[styles.strip, animated.horizontalTabsContainerAnimatedStyle]}
          />
        </View>
        {activeTab === TotemCustomizationTabs.Skins && carouselData.length > 0 && (
          <TotemCustomizationOutfitsList
            skins={carouselData}
            activeIndex={strip.activeIndex}
            containerOnMountAnimatedStyle={animated.outfitsListContainerAnimatedStyle}
            onItemPress={onItemPress}
          />
        )}
      </>
    )
  },
)

const styles = StyleSheet.create({
  /** At this position, the category buttons don't overlap the tabs "treats" and "outfits". */
  categories: { top: scaleSizeByHeight(168) + topInset },
  /** The title of the category is behind the items, as in the list of treats. */
  title: { left: scaleSize(20), position: 'absolute', top: -scaleSizeByHeight(2) },
  /** Makes the item strip scroll with the list. By default, the strip doesn't move. */
  strip: { bottom: 0, marginTop: scaleSize(20), position: 'relative' },
})
