import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { FloatingControls } from '@/components/layers/floating-controls'
import { PORTAL_HOST_SHOP_OUTFITS_TOTEM_CUSTOMIZATION_TABS } from '@/components/layers/open-layers'
import type { Outfit } from '@/components/totem-customization/outfit-change'
import { totemCustomizationOutfitsAnimationConfig } from '@/components/totem-customization/scene-layout'
import { TotemCustomizationHorizontalTabs } from '@/components/totem-customization/totem-customization-horizontal-tabs'
import { TotemCustomizationVerticalTabs } from '@/components/totem-customization/totem-customization-vertical-tabs'
import { TotemCustomizationTabs } from '@/core/enums'
import { scaleSize, zIndex } from '@/resources/theme'
import { useIsCharityOn } from '@/shop/hooks/charity'
import { CustomizationsCartButton } from '../customizations-cart/customizations-cart-button'
import { donationsHeight } from '../donations/donations-progress'
import { cartButtonBottom, getOutfitsScrollRange } from './layout'
import { ShopTotemCustomizationOutfitsList } from './shop-totem-customization-outfits-list'
import { ShopTotemScene } from './shop-totem-scene'
import { useAnimatedStyles } from './use-animated-styles'
import { useShopTotemCustomization } from './use-shop-totem-customization'

interface ShopTotemCustomizationProps {
  purchaseCustomizationItem: (item: Outfit) => void
}

/** The part of the shop where the totem tries on the outfits on sale. */
export const ShopTotemCustomization = memo(({ purchaseCustomizationItem }: ShopTotemCustomizationProps) => {
  const scrollYOffset = useSharedValue(0)
  const horizontalTabsOpacity = useSharedValue(0)
  const contentOnMountProgress = useSharedValue(0)
  const { activeTab, activeRoomId, carouselData, onTabPress, initialHorizontalTabItemIndex, ...strip } =
    useShopTotemCustomization({ horizontalTabsOpacity, contentOnMountProgress })
  const lowered = useIsCharityOn() ? donationsHeight : 0
  const { scene, room, sheet, ...controls } = useAnimatedStyles(scrollYOffset, lowered)
  const hasList = activeTab === TotemCustomizationTabs.Skins && carouselData.length > 0

  const items = (
    <TotemCustomizationHorizontalTabs
      {...strip}
      activeTab={activeTab}
      data={carouselData}
      defaultIndex={initialHorizontalTabItemIndex}
      isShop
      onBuyItem={purchaseCustomizationItem}
      horizontalTabsOpacity={horizontalTabsOpacity}
      containerAnimatedStyles={hasList ? styles.aboveList : controls.horizontalTabsContainerAnimatedStyle}
    />
  )

  return (
    <View style={styles.area}>
      <FloatingControls layer={PORTAL_HOST_SHOP_OUTFITS_TOTEM_CUSTOMIZATION_TABS}>
        <TotemCustomizationVerticalTabs
          activeTab={activeTab}
          activeRoomId={activeRoomId}
          onTabPress={onTabPress}
          containerAnimatedStyles={controls.verticalTabsContainerAnimatedStyle}
          mountAnimationEnable
          mountAnimationConfig={totemCustomizationOutfitsAnimationConfig}
        />
        {!hasList && items}
      </FloatingControls>
      <CustomizationsCartButton style={[styles.cart, controls.customCartAnimatedStyle]} />
      <ShopTotemScene look={strip.look} scrollYOffset={scrollYOffset} scene={scene} room={room} sheet={sheet} />
      {hasList && (
        <ShopTotemCustomizationOutfitsList
          header={items}
          skins={carouselData}
          rise={getOutfitsScrollRange(lowered)}
          scrollYOffset={scrollYOffset}
          contentOnMountProgress={contentOnMountProgress}
          horizontalTabsOpacity={horizontalTabsOpacity}
          purchaseCustomizationItem={purchaseCustomizationItem}
        />
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  area: { flex: 1 },
  /** The item strip is inside the list, so that the user can scroll the list by dragging the strip. */
  aboveList: { bottom: 0, position: 'relative' },
  cart: { bottom: cartButtonBottom, left: scaleSize(18), position: 'absolute', zIndex: zIndex.totemCustomizationTabs },
})
