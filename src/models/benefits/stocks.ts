import type { Observable } from 'rxjs'
import type { PackageBenefits } from '@/api/rest/records'
import type { ActionOptions } from '@/core/framework'

export interface Fetch {
  (payload: ActionOptions | void): void
  type: string
}

/** How much the user has of something, and how that is asked for again. */
export interface Stock {
  count$: Observable<number>
  fetch: Fetch
  /** Nobody has two of it. */
  isSingle?: true
}

export const heldOf = ({ count$ }: Stock) => {
  let held = 0
  count$
    .subscribe((count) => {
      held = count
    })
    .unsubscribe()
  return held
}

/** What packages are paid with, and what they give. */
export interface Stocks {
  coins: () => Stock
  leaves: () => Stock
  invites: () => Stock
  superlikes: () => Stock
  boosts: () => Stock
  treat: (treatId: string) => Stock
  skin: (skinId: string) => Stock
  customization: (itemId: string) => Stock
}

export const stockOf = (benefits: PackageBenefits, stocks: Stocks): Stock => {
  if ('leaves' in benefits) return stocks.leaves()
  if ('invites' in benefits) return stocks.invites()
  if ('personalOwnedTags' in benefits) return stocks.superlikes()
  if ('ownedTags' in benefits) return stocks.boosts()
  if ('outfit' in benefits) return stocks.customization(benefits.outfit.id)
  if ('totemSkinId' in benefits) return stocks.skin(benefits.totemSkinId)
  return stocks.treat(benefits.consumables[0]?.id ?? '')
}
