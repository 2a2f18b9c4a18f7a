import { getServerDate } from '../server-time'

/**
 * The discounts for items that are bought together. `{ 2: 0.85 }` means that two items cost 85 % of their full price.
 */
export type BundleDiscount = Partial<Record<number, number>>

/** Returns the discount in whole percent. A fraction such as 0.7 would cause rounding errors in the price. */
export const getDiscountPercent = (count: number, discount: BundleDiscount) =>
  count > 1 ? 100 - Math.round((discount[count] || 1) * 100) : 0

/** The price of several outfit items together, rounded down. Free items don't count towards the discount. */
export const getBundlePrice = (prices: readonly number[], discount: BundleDiscount) => {
  const paid = prices.filter((price) => price > 0)
  const sum = paid.reduce((total, price) => total + price, 0)
  return Math.floor((sum * (100 - getDiscountPercent(paid.length, discount))) / 100)
}

interface Sale {
  availableUntil?: string
}

/** Returns the timestamp at which a sale ends. NaN if the end is missing or invalid. */
export const getOfferEnd = ({ availableUntil = '' }: Sale) => Date.parse(availableUntil)

/** Whether a sale hasn't ended yet. Also true if its end is missing or invalid. */
export const isOfferAvailable = (sale: Sale) => !(getOfferEnd(sale) <= getServerDate())
