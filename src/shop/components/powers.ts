import { context } from '@/context'
import { PurchaseType } from '@/core/enums'

export type Power = Exclude<PurchaseType, PurchaseType.Another>

const modelOf = {
  [PurchaseType.Boost]: () => context.boostProfile,
  [PurchaseType.SuperLike]: () => context.superlikes,
  [PurchaseType.Invite]: () => context.invites,
}

/** How many of a power the user has; nothing until that is known. */
export const balanceOf = (type: Power) => modelOf[type]().selectors.knownBalance$
