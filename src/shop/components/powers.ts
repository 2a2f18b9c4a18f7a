import type { Observable } from 'rxjs'
import { context } from '@/context'
import { PurchaseType } from '@/core/enums'
import type { GoodsKind } from '@/models/benefits/goods'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { screenColors } from '@/resources/theme'

export type PurchasablePower = Exclude<PurchaseType, PurchaseType.Another>

export interface PurchasablePowerDetails {
  /** Of the packages that sell it. */
  kind: GoodsKind
  /** How many the user has; nothing until that is known. */
  balance$: () => Observable<number | undefined>
  picture: number
  /** In the shop's lists. */
  card: { title: string; description?: string; benefit?: string; ground: readonly [string, string]; turn?: string }
  /** Where it is bought. */
  sale: { title: string; description: string; buttonTitle: string }
  /** Its picture there, in parts of the screen's width. */
  showpiece: { width: number; top: number; turn?: string }
}

/** The superpowers, in the shop's order. */
export const purchasablePowers: Record<PurchasablePower, PurchasablePowerDetails> = {
  [PurchaseType.Boost]: {
    kind: 'boosts',
    balance$: () => context.boostProfile.selectors.balance$,
    picture: images.boostsIconNew,
    card: {
      title: strings.boosts,
      description: strings['boosts-description'],
      benefit: strings['boosts-benefits'],
      ground: [screenColors.sunMist, screenColors.sunLight],
    },
    sale: {
      title: strings['my-boosts'],
      description: strings['my-boosts-description'],
      buttonTitle: strings['buy-boost'],
    },
    showpiece: { width: 0.65, top: -0.3, turn: '-12deg' },
  },
  [PurchaseType.SuperLike]: {
    kind: 'superlikes',
    balance$: () => context.superlikes.selectors.balance$,
    picture: images.superlikePower,
    card: {
      title: strings.superlikes,
      description: strings['superlikes-description'],
      benefit: strings['superlikes-benefits'],
      ground: [screenColors.lilacMist, screenColors.lilacLight],
    },
    sale: {
      title: strings['my-superlikes'],
      description: strings['my-superlikes-description'],
      buttonTitle: strings['buy-superlike'],
    },
    showpiece: { width: 0.75, top: -0.4 },
  },
  [PurchaseType.Invite]: {
    kind: 'invites',
    balance$: () => context.invites.selectors.balance$,
    picture: images.profileChat,
    card: {
      title: strings.invites,
      description: strings['invites-description'],
      benefit: strings['invites-benefits'],
      ground: [screenColors.skyMist, screenColors.skyLight],
      turn: '6deg',
    },
    sale: {
      title: strings['my-invites'],
      description: strings['my-invites-description'],
      buttonTitle: strings['buy-invite'],
    },
    showpiece: { width: 0.47, top: -0.2 },
  },
}

export const purchasablePowerTypes = Object.keys(purchasablePowers) as PurchasablePower[]
