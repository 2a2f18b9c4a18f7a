import {
  type ConsumableCurrency,
  type DailyRewardBenefitType,
  DailyRewardStatus,
  type TotemCustomizationCategorySingular,
} from '@/core/enums'
import {
  answerOf,
  anyOf,
  filledListOf,
  flag,
  key,
  listOf,
  number,
  optional,
  or,
  type Reader,
  recordOf,
  someOf,
  tableOf,
  text,
  word,
} from '@/core/utilities/reading'
import type { BadgeConfig } from '@/resources/catalogues/badges'
import type { BenefitPackage, PackageBenefits } from '@/resources/catalogues/packages'
import type { TreatConfig } from '@/resources/catalogues/treats'

export type { BadgeConfig, BenefitPackage, PackageBenefits, TreatConfig }

export const parseBadgeConfig = recordOf<BadgeConfig>({
  badgeId: key,
  name: or('', text),
  taskText: or('', text),
  imageUrl: or('', text),
  type: or('common', word()),
  count: or(0, number),
})

export const parseTreatConfig = recordOf<TreatConfig>({
  id: key,
  image: key,
  category: word(),
  name: key,
  description: or('', text),
  activity: or('', text),
  benefits: tableOf(number),
})

export interface CurrencyBalance {
  currency: ConsumableCurrency
  balance: number
}

export const parseCurrencyBalance = recordOf<CurrencyBalance>({ currency: word(), balance: number })

/** `Ttl` is a duration: "1.00:00:00". */
export interface OwnedPower {
  Tag: string
  Count: number
  Ttl: string
}

export const parseOwnedPower = recordOf<OwnedPower>({ Tag: text, Count: number, Ttl: or('', text) })

export interface ShopOffers {
  packages: BenefitPackage[]
  discount?: { outfits: { count: number; multiplier: number }[] }
}

export interface ItemCount {
  id: string
  count: number
}

export const parseItemCount = recordOf<ItemCount>({ id: key, count: number })

type FieldOf<Form> = Form extends unknown ? keyof Form : never
/** The field that tells what a package gives. The others only say more about it. */
type Benefit = Exclude<FieldOf<PackageBenefits>, 'mostPopular' | 'singleConsumable'>

/** A package that gives anything else isn't sold. */
const packageBenefits: { [Name in Benefit]: Reader<Extract<PackageBenefits, Record<Name, unknown>>> } = {
  leaves: recordOf({ leaves: number, mostPopular: optional(flag) }),
  invites: recordOf({ invites: number }),
  personalOwnedTags: recordOf({ personalOwnedTags: filledListOf(recordOf({ count: number, tag: text })) }),
  ownedTags: recordOf({ ownedTags: filledListOf(recordOf({ count: number, tag: text, ttl: or('', text) })) }),
  outfit: recordOf({ outfit: recordOf({ id: key, type: word<TotemCustomizationCategorySingular>() }) }),
  totemSkinId: recordOf({ totemSkinId: key }),
  consumables: recordOf({ singleConsumable: or(false, flag), consumables: filledListOf(parseItemCount) }),
}

export const parseBenefitPackage = recordOf<BenefitPackage>({
  id: key,
  price: number,
  priceCurrency: word(),
  nonTradable: or(false, flag),
  availableUntil: optional(text),
  benefits: anyOf<PackageBenefits>(...Object.values(packageBenefits)),
})

export const parseShopOffers = answerOf<ShopOffers>({
  packages: listOf(parseBenefitPackage),
  discount: optional(recordOf({ outfits: listOf(recordOf({ count: number, multiplier: number })) })),
})

export interface UserTreats {
  consumables: ItemCount[]
  /** The treats in use, each until its `expiration`. */
  activities: { id: string; expiration: string }[]
}

export const parseUserTreats = answerOf<UserTreats>({
  consumables: listOf(parseItemCount),
  activities: someOf(recordOf({ id: key, expiration: text })),
})

export interface LevelTask {
  taskId: string
  status: 'in-progress' | 'done'
  isActive: boolean
  config: { text: string; benefits: { experience: number; credits: number } }
}

const noBenefits = { experience: 0, credits: 0 }

export const parseLevelTask = recordOf<LevelTask>({
  taskId: key,
  status: or('in-progress', word()),
  isActive: or(false, flag),
  config: or(
    { text: '', benefits: noBenefits },
    recordOf({
      text: or('', text),
      benefits: or(noBenefits, recordOf({ experience: or(0, number), credits: or(0, number) })),
    }),
  ),
})

/** Gifts of the totem that haven't been shown yet. */
export interface GrantedRewards {
  consumables: ItemCount[]
  invites: number
  boosts: number
  superlikes: number
}

export const parseGrantedRewards = recordOf<GrantedRewards>({
  consumables: someOf(parseItemCount),
  invites: or(0, number),
  boosts: or(0, number),
  superlikes: or(0, number),
})

export interface DailyReward {
  id: string
  day: number
  name: string
  description: string
  /** A path on the API host, "totemSkin:…" or "outfit:…". */
  image: string
  status: DailyRewardStatus
  alwaysVisible?: boolean
  benefits: { type: DailyRewardBenefitType; count: number; itemKey?: string }[]
}

export const parseDailyReward = recordOf<DailyReward>({
  id: key,
  day: or(0, number),
  name: or('', text),
  description: or('', text),
  image: or('', text),
  status: or(DailyRewardStatus.Surprise, word()),
  alwaysVisible: optional(flag),
  benefits: someOf(recordOf({ type: word(), count: or(1, number), itemKey: optional(text) })),
})

export interface CharityProgress {
  amount: number
  nextAmount: number
  usersCount: number
}

export const parseCharityProgress = answerOf<CharityProgress>({
  amount: number,
  nextAmount: number,
  usersCount: or(0, number),
})
