import type { Observable } from 'rxjs'
import { context } from '@/context'
import { PurchaseType } from '@/core/enums'
import type { GoodsKind } from '@/models/benefits/goods'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { screenColors } from '@/resources/theme'

/** A "power" is something that the user can buy to meet people: boosts, superlikes or invites. */
export type PurchasablePower = Exclude<PurchaseType, PurchaseType.Another>

export interface PurchasablePowerDetails {
  /** The name of this power among the kinds of goods, such as "boosts". */
  kind: GoodsKind
  /** Emits how many of this power the user has. Emits undefined while the number is unknown. */
  balance$: () => Observable<number | undefined>
  picture: number
  card: { title: string; description?: string; benefit?: string; ground: readonly [string, string]; turn?: string }
  /** The texts of the dialog that sells this power. */
  sale: { title: string; description: string; buttonTitle: string }
  /** The size and position of the picture in the purchase dialog. 1 is the width of the screen. */
  showpiece: { width: number; top: number; turn?: string }
}

/** Boosts, superlikes and invites, in the order in which the shop shows them. */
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
