import { useMemo } from 'react'
import { context } from '@/context'
import { useCustomizationsDiscount } from '@/hooks/goods'
import { useStream } from '@/hooks/use-stream'
import { type GoodsKind, getGoodsKind } from '@/models/benefits/goods'
import {
  addPriceToCustomization,
  addPriceToNewSkin,
  type PricedCustomization,
  type PricedNewSkin,
} from '@/models/benefits/prices'

export const useDailyRewards = () => ({
  dailyRewards: useStream(context.benefits.selectors.dailyRewards$),
  dailyRewardsIds: useStream(context.benefits.selectors.dailyRewardsIds$),
})

/** Returns the given item or look with its current price. */
export const useLatestPrice = (goods: PricedCustomization | PricedNewSkin) => {
  const prices = useStream(context.benefits.selectors.customizationPrices$)
  const discount = useCustomizationsDiscount()
  return useMemo(
    () =>
      'customizations' in goods ? addPriceToNewSkin(goods, prices, discount) : addPriceToCustomization(goods, prices),
    [goods, prices, discount],
  )
}

/** The first package that sells this kind of goods, or undefined. */
export const useShopPackage = (kind: GoodsKind) => {
  const packages = useStream(context.benefits.selectors.packages$)
  const packagesIds = useStream(context.benefits.selectors.packagesIds$)
  return useMemo(
    () => packagesIds.map((id) => packages[id]).find((offer) => offer && getGoodsKind(offer) === kind),
    [kind, packages, packagesIds],
  )
}

/** The packages of leaves on sale. Prices are in coins. */
export const useLeavesPackages = () => {
  const packages = useStream(context.benefits.selectors.packages$)
  const packagesIds = useStream(context.benefits.selectors.packagesIds$)
  return useMemo(
    () =>
      packagesIds.flatMap((id) => {
        const offer = packages[id]
        if (!offer || !('leaves' in offer.benefits)) return []
        const { leaves: amount, mostPopular = false } = offer.benefits
        return [{ id, price: offer.price, amount, mostPopular }]
      }),
    [packages, packagesIds],
  )
}
