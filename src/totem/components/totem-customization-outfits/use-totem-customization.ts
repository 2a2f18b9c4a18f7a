import { useCallback } from 'react'
import type { SharedValue } from 'react-native-reanimated'
import { getOutfitChange, type Outfit } from '@/components/totem-customization/outfit-change'
import { getInitialOutfitIndex } from '@/components/totem-customization/row-positions'
import { useTabTransition } from '@/components/totem-customization/use-tab-transition'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { TotemCustomizationTabs } from '@/core/enums'
import { useCurrentUserTotem, useCustomizations, useNewSkinsToPurchase, usePurchasedNewSkins, useStream } from '@/hooks'
import { getActiveItemIndexForTotemCustomization } from './active-item-index'

interface TotemCustomizationOptions {
  resetScrollYOffset: () => void
  horizontalTabsOpacity: SharedValue<number>
  contentOnMountProgress: SharedValue<number>
}

const noItems: Outfit[] = []

const openTab = (tabName: TotemCustomizationTabs) =>
  context.currentUser.actions.setActiveOutfitsTab({ tabName, tabItemIndex: 0 })
const onScrollToTabItem = (tabItemIndex: number) => context.currentUser.actions.setActiveOutfitsTab({ tabItemIndex })

/** The user's outfits in the open category, and the items that the totem wears. */
export const useTotemCustomization = ({ resetScrollYOffset, ...fading }: TotemCustomizationOptions) => {
  const activeTab = useStream(context.currentUser.selectors.activeOutfitsTabName$)
  const totem = useCurrentUserTotem()
  const { soldCustomizations, customizationsToBuy } = useCustomizations()
  const ownedSkins = usePurchasedNewSkins()
  const skinsToBuy = useNewSkinsToPurchase()
  const switchTab = useTabTransition({ activeTab, setActiveTab: openTab, ...fading })
  const activeIndex = getActiveItemIndexForTotemCustomization(activeTab, soldCustomizations, ownedSkins, totem)

  const onTabPress = useCallback(
    (tab: TotemCustomizationTabs) => {
      resetScrollYOffset()
      switchTab(tab)
    },
    [resetScrollYOffset, switchTab],
  )
  const onItemPress = useCallback(
    (item: Outfit, removeItem = false) => {
      const { updateSkin, applyTotemCustomization } = context.currentUser.actions
      const isWorn = activeTab !== TotemCustomizationTabs.Rooms
      // Removes the totem's skin, because the skin would hide the item.
      if (isWorn && context.currentUser.selectors.totem?.skinId) updateSkin({ skinId: null })
      applyTotemCustomization(getOutfitChange(item, removeItem))
      Annals.trackEvent(AnnalsEvents.ChangedOutfitsTotemScreen, {
        outfitCategory: activeTab,
        outfitId: removeItem ? null : item.id,
      })
    },
    [activeTab],
  )

  const isSkins = activeTab === TotemCustomizationTabs.Skins
  const carouselData = (isSkins ? ownedSkins : soldCustomizations[activeTab]) ?? noItems
  return {
    activeTab,
    activeIndex,
    carouselData,
    placeholderItems: (isSkins ? skinsToBuy : customizationsToBuy[activeTab]) ?? noItems,
    initialHorizontalTabItemIndex: activeIndex ?? getInitialOutfitIndex(carouselData.length),
    look: totem,
    onTabPress,
    onScrollToTabItem,
    onItemPress,
  }
}
