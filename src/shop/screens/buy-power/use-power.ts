import { PurchaseType } from '@/core/enums'
import { useStream } from '@/hooks'
import { strings } from '@/resources/strings'
import { useOffer } from '@/shop/hooks/offers'
import { balanceOf, type Power } from '../../components/powers'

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

/** How many of a power the user has, and what one more costs. */
export const usePower = (type: Power) => ({
  balance: useStream(balanceOf(type)),
  offer: useOffer(benefitOf[type]),
})
