import type { Observable } from 'rxjs'
import type { BenefitPackage } from '@/api/rest/records'
import type { ActionOptions } from '@/core/framework'
import { type GoodsKind, getShopPackageContent } from './goods'

export interface FetchAction {
  (payload: ActionOptions | void): void
  type: string
}

/** How many coins, treats or other goods the user has, and the action that fetches this number. */
export interface OwnedGoods {
  /** Emits undefined until the number is known. */
  count$: Observable<number | undefined>
  fetch: FetchAction
  /**
   * True for skins and outfit items, because the user can buy each of them only once. Undefined for all other goods.
   */
  isSingle?: true
}

/** Returns the newest value of `count$`. Undefined if the number isn't known yet. */
export const getOwnedCount = ({ count$ }: OwnedGoods) => {
  let held: number | undefined
  count$
    .subscribe((count) => {
      held = count
    })
    .unsubscribe()
  return held
}

/**
 * Functions that return how much the user has of each kind of goods. For treats, skins and outfit items, pass the
 * item's id.
 */
export type OwnedGoodsByKind = Record<'coins' | 'leaves', () => OwnedGoods> &
  Record<Exclude<GoodsKind, 'leaves'>, (id: string) => OwnedGoods>

export const getOwnedGoods = (offer: BenefitPackage, stocks: OwnedGoodsByKind) => {
  const { kind, id = '' } = getShopPackageContent(offer)
  return stocks[kind](id)
}
