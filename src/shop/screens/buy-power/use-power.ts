import { context } from '@/core/context'
import { PurchaseType } from '@/core/enums'
import { useOffer, useStream } from '@/hooks'
import { strings } from '@/resources/strings'
import type { Power } from './power-image'

export const powerTexts = {
  [PurchaseType.Boost]: {
    title: strings['my-boosts'],
    description: strings['my-boosts-description'],
    buttonTitle: strings['buy-boost'],
  },
  [PurchaseType.SuperLike]: {
    title: strings['my-superlikes'],
    description: strings['my-superlikes-description'],
    buttonTitle: strings['buy-superlike'],
  },
  [PurchaseType.Invite]: {
    title: strings['my-invites'],
    description: strings['my-invites-description'],
    buttonTitle: strings['buy-invite'],
  },
}

const benefitOf = {
  [PurchaseType.Boost]: 'ownedTags',
  [PurchaseType.SuperLike]: 'personalOwnedTags',
  [PurchaseType.Invite]: 'invites',
} as const

const modelOf = {
  [PurchaseType.Boost]: () => context.boostProfile,
  [PurchaseType.SuperLike]: () => context.superlikes,
  [PurchaseType.Invite]: () => context.invites,
}

/** How many of a power the user has, and what one more costs. */
export const usePower = (type: Power) => ({
  balance: useStream(modelOf[type]().selectors.balance$),
  offer: useOffer(benefitOf[type]),
})
