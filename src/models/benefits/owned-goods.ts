import type { Observable } from 'rxjs'
import type { BenefitPackage } from '@/api/rest/records'
import type { ActionOptions } from '@/core/framework'
import { type GoodsKind, getShopPackageContent } from './goods'

export interface FetchAction {
  (payload: ActionOptions | void): void
  type: string
}

/** How much the user has of something, and how that is asked for again. */
export interface OwnedGoods {
  /** Nothing until it is known. */
  count$: Observable<number | undefined>
  fetch: FetchAction
  /** Nobody has two of it. */
  isSingle?: true
}

export const getOwnedCount = ({ count$ }: OwnedGoods) => {
  let held: number | undefined
  count$
    .subscribe((count) => {
      held = count
    })
    .unsubscribe()
  return held
}

/** What packages are paid with, and what they give; of some goods each for itself. */
export type OwnedGoodsByKind = Record<'coins' | 'leaves', () => OwnedGoods> &
  Record<Exclude<GoodsKind, 'leaves'>, (id: string) => OwnedGoods>

export const getOwnedGoods = (offer: BenefitPackage, stocks: OwnedGoodsByKind) => {
  const { kind, id = '' } = getShopPackageContent(offer)
  return stocks[kind](id)
}
