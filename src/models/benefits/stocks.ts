import type { Observable } from 'rxjs'
import type { BenefitPackage } from '@/api/rest/records'
import type { ActionOptions } from '@/core/framework'
import { type GoodsKind, goodsOf } from './goods'

export interface Fetch {
  (payload: ActionOptions | void): void
  type: string
}

/** How much the user has of something, and how that is asked for again. */
export interface Stock {
  /** Nothing until it is known. */
  count$: Observable<number | undefined>
  fetch: Fetch
  /** Nobody has two of it. */
  isSingle?: true
}

export const heldOf = ({ count$ }: Stock) => {
  let held: number | undefined
  count$
    .subscribe((count) => {
      held = count
    })
    .unsubscribe()
  return held
}

/** What packages are paid with, and what they give; of some goods each for itself. */
export type Stocks = Record<'coins' | 'leaves', () => Stock> &
  Record<Exclude<GoodsKind, 'leaves'>, (id: string) => Stock>

export const stockOf = (offer: BenefitPackage, stocks: Stocks) => {
  const { kind, id = '' } = goodsOf(offer)
  return stocks[kind](id)
}
