import { getServerDate } from '../server-time'

/** By how many items are bought together: which part of their price is paid. */
export type BundleDiscount = Partial<Record<number, number>>

/** Whole percents: as a fraction 0.7 would lose a coin now and then. */
export const getDiscountPercent = (count: number, discount: BundleDiscount) =>
  count > 1 ? 100 - Math.round((discount[count] || 1) * 100) : 0

/** What outfit items cost together, rounded down. Free ones don't count towards the discount. */
export const getBundlePrice = (prices: readonly number[], discount: BundleDiscount) => {
  const paid = prices.filter((price) => price > 0)
  const sum = paid.reduce((total, price) => total + price, 0)
  return Math.floor((sum * (100 - getDiscountPercent(paid.length, discount))) / 100)
}

interface Sale {
  availableUntil?: string
}

/** In milliseconds; not a number where there is no end, or an unreadable one. */
export const getOfferEnd = ({ availableUntil = '' }: Sale) => Date.parse(availableUntil)

/** A sale without an end, or with an unreadable one, goes on. */
export const isOfferAvailable = (sale: Sale) => !(getOfferEnd(sale) <= getServerDate())
