import { useMemo } from 'react'
import { context } from '@/context'
import { type BundleDiscount, getBundlePrice, getDiscountPercent } from '@/core/utilities/prices'
import { useStream } from '@/hooks'
import { addPriceToCustomization, type PricedCustomization, type PricingData } from '@/models/benefits/prices'
import { customizationPackageIdTransformer } from '@/models/totems/outfits'
import { formatString, strings } from '@/resources/strings'

export type CartItem = PricedCustomization & { price: number }

/** Returns the tried-on items that the user can buy. Leaves out free items, owned items and items being bought. */
const cartItemsOf = (
  applied: readonly PricedCustomization[],
  prices: PricingData,
  packagesBeingBought: readonly string[],
) =>
  applied.flatMap((item): CartItem[] => {
    const { price } = addPriceToCustomization(item, prices)
    const isBeingBought = packagesBeingBought.includes(customizationPackageIdTransformer(item.id))
    return price && !isBeingBought ? [{ ...item, price }] : []
  })

export const useCartItems = () => {
  const applied = useStream(context.shop.selectors.appliedCustomizationItems$)
  const prices = useStream(context.benefits.selectors.customizationPrices$)
  const packagesBeingBought = useStream(context.benefits.selectors.packagesBeingBought$)
  return useMemo(() => cartItemsOf(applied, prices, packagesBeingBought), [applied, prices, packagesBeingBought])
}

/** Returns the cart's current items. The items from `useCartItems` may be older until the next render. */
export const getCartItems = () => {
  const { customizationPrices, packagesBeingBought } = context.benefits.selectors
  return cartItemsOf(context.shop.selectors.appliedCustomizationItems, customizationPrices, packagesBeingBought)
}

export const formatItemCount = (count: number) =>
  count === 1 ? strings['one-item'] : formatString(strings['count-items'], count)

/** Returns the cart's items, discount in percent and final price, as analytics events need them. */
export const getCartBill = (items: readonly CartItem[], discount: BundleDiscount) => ({
  outfits: items.map(({ category, id, price }) => ({ outfitCategory: category, outfitId: id, price })),
  discount: getDiscountPercent(items.length, discount),
  finalPrice: getBundlePrice(
    items.map(({ price }) => price),
    discount,
  ),
})
