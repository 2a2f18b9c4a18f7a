import { useCallback, useEffect, useMemo } from 'react'
import type { SharedValue } from 'react-native-reanimated'
import { getOutfitItems, type Outfit } from '@/components/totem-customization/outfit-change'
import { useTabTransition } from '@/components/totem-customization/use-tab-transition'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { TotemCustomizationCategory, TotemCustomizationTabs } from '@/core/enums'
import { useCurrentUserTotem, useCustomizations, useIsScreenFocused, useNewSkinsToPurchase, useStream } from '@/hooks'
import { addTriedOnItems, getDefaultHorizontalTabItemIndex, getTriedOnIndex } from './tried-on'

interface ShopTotemCustomizationOptions {
  horizontalTabsOpacity: SharedValue<number>
  contentOnMountProgress: SharedValue<number>
}

const noItems: Outfit[] = []

const openTab = (tabName: TotemCustomizationTabs) =>
  context.shop.actions.setActiveOutfitsTab({ tabName, tabItemIndex: 0 })
const onScrollToTabItem = (tabItemIndex: number) => context.shop.actions.setActiveOutfitsTab({ tabItemIndex })

/** The outfits on sale in the open category, and the outfits that the totem tries on. */
export const useShopTotemCustomization = (fading: ShopTotemCustomizationOptions) => {
  const activeTab = useStream(context.shop.selectors.activeOutfitsTabName$)
  const triedOn = useStream(context.shop.selectors.appliedCustomizationItems$)
  const totem = useCurrentUserTotem()
  const bought = useStream(context.shop.selectors.boughtCustomizationItems$)
  const look = useMemo(() => addTriedOnItems(totem, [...bought, ...triedOn]), [totem, bought, triedOn])
  const isFocused = useIsScreenFocused()
  const { customizationsToBuy } = useCustomizations()
  const newSkins = useNewSkinsToPurchase()
  const switchTab = useTabTransition({ activeTab, setActiveTab: openTab, ...fading })

  // Takes the bought items off the totem when the user leaves the screen.
  useEffect(() => (isFocused ? context.shop.actions.forgetBoughtCustomizationItems : undefined), [isFocused])

  const goodsOf = useCallback(
    (tab: TotemCustomizationTabs): readonly Outfit[] =>
      (tab === TotemCustomizationTabs.Skins ? newSkins : customizationsToBuy[tab]) ?? noItems,
    [newSkins, customizationsToBuy],
  )
  const carouselData = goodsOf(activeTab)
  const activeIndex = getTriedOnIndex(carouselData, triedOn)

  const onTabPress = useCallback(
    (tab: TotemCustomizationTabs) => {
      switchTab(tab)
      Annals.trackEvent(AnnalsEvents.ChoseOutfitsSideNavMenu, {
        outfitCategory: tab,
        defaultOutfitId: goodsOf(tab)[0]?.id,
      })
    },
    [switchTab, goodsOf],
  )
  const onItemPress = useCallback(
    (item: Outfit, removeItem = false) => {
      if (removeItem)
        context.shop.actions.removeCustomizationItems({ itemIds: getOutfitItems(item).map(({ id }) => id) })
      else if ('customizations' in item) context.shop.actions.applyNewSkinCustomizationItem({ newSkinId: item.id })
      else context.shop.actions.applyCustomizationItem({ item })
      Annals.trackEvent(AnnalsEvents.ChoseOutfitsCarouselNavMenu, {
        outfitCategory: activeTab,
        outfitId: removeItem ? null : item.id,
      })
    },
    [activeTab],
  )

  return {
    activeTab,
    activeIndex,
    carouselData,
    initialHorizontalTabItemIndex: getDefaultHorizontalTabItemIndex(
      activeIndex,
      context.shop.selectors.activeOutfitsTabItemIndex,
      carouselData.length,
    ),
    activeRoomId: triedOn.find(({ category, price }) => category === TotemCustomizationCategory.Rooms && price)?.id,
    look,
    onTabPress,
    onScrollToTabItem,
    onItemPress,
  }
}
