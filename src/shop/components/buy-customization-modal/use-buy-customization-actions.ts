import { useEffect, useState } from 'react'
import { context } from '@/context'
import { TotemCustomizationCategoryToCustomizationTab, TotemCustomizationTabs } from '@/core/enums'
import { PurchaseOutcome } from '@/models/benefits/benefits-state'
import type { PricedCustomization, PricedNewSkin } from '@/models/benefits/prices'
import { customizationPackageIdTransformer } from '@/models/totems/outfits'
import { useLatestPrice } from '@/shop/hooks/offers'
import { usePurchase } from '@/shop/hooks/use-purchase'
import { openTotemOutfits } from '../open-totem-outfits'

type Goods = PricedCustomization | PricedNewSkin

const isWholeLook = (goods: Goods): goods is PricedNewSkin => 'customizations' in goods

/** The ids of the items to buy. Free items and the user's own items have a price of 0, and are left out. */
export const getItemsToPurchase = (goods: Goods) =>
  (isWholeLook(goods) ? goods.customizations : [goods]).flatMap(({ id, price }) => (price === 0 ? [] : [id]))

/** The price and the state of a purchase, and the actions of the dialog's buttons. */
export const useBuyCustomizationActions = (customization: Goods) => {
  const goods = useLatestPrice(customization)
  const packageIds = getItemsToPurchase(goods).map(customizationPackageIdTransformer)
  const { isOpen, outcome, buy } = usePurchase(packageIds)
  const [missingAtFirst] = useState(() => getItemsToPurchase(customization))
  const { isAvailable, price } = goods

  useEffect(() => {
    if (isAvailable) context.shop.actions.keepBoughtCustomizationItems({ itemIds: missingAtFirst })
  }, [isAvailable, missingAtFirst])

  const navigateToCustomizationScreen = () => {
    context.shop.actions.setBuyCustomizationModalParams(null) // closes the dialog without calling `onModalHide`
    openTotemOutfits(
      isWholeLook(goods) ? TotemCustomizationTabs.Skins : TotemCustomizationCategoryToCustomizationTab[goods.category],
    )
  }

  return {
    price,
    isOpen,
    outcome: isAvailable ? PurchaseOutcome.Bought : outcome,
    buyItem: () =>
      buy(
        packageIds.map((id) => ({ id, count: 1 })),
        price,
      ),
    navigateToCustomizationScreen,
  }
}
