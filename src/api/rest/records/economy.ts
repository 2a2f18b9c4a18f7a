import {
  type ConsumableCurrency,
  type DailyRewardBenefitType,
  DailyRewardStatus,
  type TotemCustomizationCategorySingular,
} from '@/core/enums'
import {
  dictionaryOf,
  enumParser,
  firstValidOf,
  listOf,
  listOrEmpty,
  nonEmptyListOf,
  optional,
  type Parser,
  parseBoolean,
  parseNonEmptyString,
  parseNumber,
  parseString,
  recordOf,
  responseParser,
  withDefault,
} from '@/core/utilities/parsing'
import type { BadgeConfig } from '@/resources/catalogues/badges'
import type { BenefitPackage, PackageBenefits } from '@/resources/catalogues/packages'
import type { TreatConfig } from '@/resources/catalogues/treats'

export type { BadgeConfig, BenefitPackage, PackageBenefits, TreatConfig }

export const parseBadgeConfig = recordOf<BadgeConfig>({
  badgeId: parseNonEmptyString,
  name: withDefault('', parseString),
  taskText: withDefault('', parseString),
  imageUrl: withDefault('', parseString),
  type: withDefault('common', enumParser()),
  count: withDefault(0, parseNumber),
})

export const parseTreatConfig = recordOf<TreatConfig>({
  id: parseNonEmptyString,
  image: parseNonEmptyString,
  category: enumParser(),
  name: parseNonEmptyString,
  description: withDefault('', parseString),
  activity: withDefault('', parseString),
  benefits: dictionaryOf(parseNumber),
})

export interface CurrencyBalance {
  currency: ConsumableCurrency
  balance: number
}

export const parseCurrencyBalance = recordOf<CurrencyBalance>({ currency: enumParser(), balance: parseNumber })

/** Boosts or superlikes that the user owns. `Ttl` says how long each one lasts, such as "1.00:00:00" for one day. */
interface OwnedPower {
  Tag: string
  Count: number
  Ttl: string
}

export const parseOwnedPower = recordOf<OwnedPower>({
  Tag: parseString,
  Count: parseNumber,
  Ttl: withDefault('', parseString),
})

export interface ShopOffers {
  packages: BenefitPackage[]
  discount?: { outfits: { count: number; multiplier: number }[] }
}

export interface ItemCount {
  id: string
  count: number
}

export const parseItemCount = recordOf<ItemCount>({ id: parseNonEmptyString, count: parseNumber })

type FieldOf<Form> = Form extends unknown ? keyof Form : never
/** The fields that say what a package in the shop contains. Each package has one of these fields. */
type Benefit = Exclude<FieldOf<PackageBenefits>, 'mostPopular' | 'singleConsumable'>

/** The parser for each kind of package in the shop. Packages of other kinds aren't shown. */
const packageBenefits: { [Name in Benefit]: Parser<Extract<PackageBenefits, Record<Name, unknown>>> } = {
  leaves: recordOf({ leaves: parseNumber, mostPopular: optional(parseBoolean) }),
  invites: recordOf({ invites: parseNumber }),
  personalOwnedTags: recordOf({
    personalOwnedTags: nonEmptyListOf(recordOf({ count: parseNumber, tag: parseString })),
  }),
  ownedTags: recordOf({
    ownedTags: nonEmptyListOf(recordOf({ count: parseNumber, tag: parseString, ttl: withDefault('', parseString) })),
  }),
  outfit: recordOf({
    outfit: recordOf({ id: parseNonEmptyString, type: enumParser<TotemCustomizationCategorySingular>() }),
  }),
  totemSkinId: recordOf({ totemSkinId: parseNonEmptyString }),
  consumables: recordOf({
    singleConsumable: withDefault(false, parseBoolean),
    consumables: nonEmptyListOf(parseItemCount),
  }),
}

export const parseBenefitPackage = recordOf<BenefitPackage>({
  id: parseNonEmptyString,
  price: parseNumber,
  priceCurrency: enumParser(),
  nonTradable: withDefault(false, parseBoolean),
  availableUntil: optional(parseString),
  benefits: firstValidOf<PackageBenefits>(...Object.values(packageBenefits)),
})

export const parseShopOffers = responseParser<ShopOffers>({
  packages: listOf(parseBenefitPackage),
  discount: optional(recordOf({ outfits: listOf(recordOf({ count: parseNumber, multiplier: parseNumber })) })),
})

export interface UserTreats {
  consumables: ItemCount[]
  /** The treats (the totem's food and toys) that affect the totem now. The effect ends at `expiration`. */
  activities: { id: string; expiration: string }[]
}

export const parseUserTreats = responseParser<UserTreats>({
  consumables: listOf(parseItemCount),
  activities: listOrEmpty(recordOf({ id: parseNonEmptyString, expiration: parseString })),
})

export interface LevelTask {
  taskId: string
  status: 'in-progress' | 'done'
  isActive: boolean
  config: { text: string; benefits: { experience: number; credits: number } }
}

const noBenefits = { experience: 0, credits: 0 }

export const parseLevelTask = recordOf<LevelTask>({
  taskId: parseNonEmptyString,
  status: withDefault('in-progress', enumParser()),
  isActive: withDefault(false, parseBoolean),
  config: withDefault(
    { text: '', benefits: noBenefits },
    recordOf({
      text: withDefault('', parseString),
      benefits: withDefault(
        noBenefits,
        recordOf({ experience: withDefault(0, parseNumber), credits: withDefault(0, parseNumber) }),
      ),
    }),
  ),
})

/** Gifts from the totem that the user hasn't seen yet. */
export interface GrantedRewards {
  consumables: ItemCount[]
  invites: number
  boosts: number
  superlikes: number
}

export const parseGrantedRewards = recordOf<GrantedRewards>({
  consumables: listOrEmpty(parseItemCount),
  invites: withDefault(0, parseNumber),
  boosts: withDefault(0, parseNumber),
  superlikes: withDefault(0, parseNumber),
})

export interface DailyReward {
  id: string
  day: number
  name: string
  description: string
  /** The path of a picture, or a prefix with a skin or an outfit item. `DailyRewardImageType` lists the prefixes. */
  image: string
  status: DailyRewardStatus
  alwaysVisible?: boolean
  benefits: { type: DailyRewardBenefitType; count: number; itemKey?: string }[]
}

export const parseDailyReward = recordOf<DailyReward>({
  id: parseNonEmptyString,
  day: withDefault(0, parseNumber),
  name: withDefault('', parseString),
  description: withDefault('', parseString),
  image: withDefault('', parseString),
  status: withDefault(DailyRewardStatus.Surprise, enumParser()),
  alwaysVisible: optional(parseBoolean),
  benefits: listOrEmpty(
    recordOf({ type: enumParser(), count: withDefault(1, parseNumber), itemKey: optional(parseString) }),
  ),
})

export interface CharityProgress {
  amount: number
  nextAmount: number
  usersCount: number
}

export const parseCharityProgress = responseParser<CharityProgress>({
  amount: parseNumber,
  nextAmount: parseNumber,
  usersCount: withDefault(0, parseNumber),
})
