import { getMediaUrl } from '@/api/media'
import {
  type BenefitPackage,
  type CharityProgress,
  type DailyReward,
  type ItemCount,
  parseBenefitPackage,
  parseDailyReward,
  parseTreatConfig,
  type ShopOffers,
  type TreatConfig,
} from '@/api/rest/records'
import { CategoryToType, DailyRewardImageType } from '@/core/enums'
import { persisted, StorageKeys } from '@/core/storage'
import { dictionaryOf } from '@/core/utilities/parsing'
import { type BundleDiscount, isOfferAvailable } from '@/core/utilities/prices'
import { builtInOffers } from '@/resources/catalogues/packages'
import { treatsConfig } from '@/resources/catalogues/treats'

export type RecordsById<T> = Partial<Record<string, T>>
export type Consumable = TreatConfig

export enum BenefitsError {
  Unknown = 'Unknown',
  /** The code was taken before. */
  AlreadyApplied = 'AlreadyApplied',
}

/** A skin or an item of an outfit. It is the user's own when it is available. */
export interface OwnableItem {
  id: string
  available: boolean
}

export enum PurchaseOutcome {
  Bought = 'bought',
  TooFewCoins = 'too-few-coins',
  /** Nothing was paid. What it costs now is shown, and can be bought. */
  PriceChanged = 'price-changed',
  Failed = 'failed',
}

export interface Purchase {
  /** Given by the screen that buys, so that it knows its own. */
  id: string
  orders: ItemCount[]
  /** Missing as long as the purchase is open. */
  outcome?: PurchaseOutcome
  /** The goods didn't come by themselves. */
  isLate?: boolean
}

/** What is the same for everybody, or nearly. */
interface Catalogue {
  packages: RecordsById<BenefitPackage>
  /** In the back end's order, which counts: the first of a kind is sold. */
  packagesIds: string[]
  /** In milliseconds; 0 when anything may cost something else by now: before the first answer, and after an outage. */
  offersReadAt: number
  customizationsDiscount: BundleDiscount
  consumables: RecordsById<Consumable>
  consumablesIds: string[]
  /** Missing until it has been read. */
  charity?: CharityProgress
}

interface Belongings {
  skins: RecordsById<OwnableItem>
  userTotemCustomizationsById: RecordsById<OwnableItem>
  /** Whether the back end has ever told all that is owned. */
  areSkinsKnown: boolean
  areCustomizationsKnown: boolean
  /** Types of the codes taken. */
  benefitCodes: string[]
  areCodesKnown: boolean
  dailyRewards: RecordsById<DailyReward>
  dailyRewardsIds: string[]
  areRewardsKnown: boolean
  purchases: RecordsById<Purchase>
  error?: BenefitsError
}

export type BenefitsState = Catalogue & Belongings

export const indexById = <T extends { id: string }>(records: readonly T[]): Record<string, T> =>
  Object.fromEntries(records.map((record) => [record.id, record]))

/** What is on sale, and how much less a bundle costs. */
export const toShopPackages = ({ packages, discount }: ShopOffers): Partial<Catalogue> => {
  const onSale = packages.filter(isOfferAvailable)
  return {
    packages: indexById(onSale),
    packagesIds: onSale.map(({ id }) => id),
    ...(discount && {
      customizationsDiscount: Object.fromEntries(discount.outfits.map(({ count, multiplier }) => [count, multiplier])),
    }),
  }
}

/** A treat that serves a need of a later version couldn't be shown. */
const isKnown = ({ category }: TreatConfig) => category in CategoryToType

export const toTreatCatalogue = (treats: readonly TreatConfig[]) => {
  const known = treats.filter(isKnown)
  return {
    consumables: indexById(known.map((treat) => ({ ...treat, image: getMediaUrl(treat.image) }))),
    consumablesIds: known.map(({ id }) => id),
  }
}

/** Some pictures are names of what the totem wears. */
const isAddress = (image: string) =>
  Boolean(image) && !Object.values(DailyRewardImageType).some((type) => image.startsWith(type))

export const toDailyRewards = (rewards: readonly DailyReward[]) =>
  rewards.map((reward) => ({ ...reward, image: isAddress(reward.image) ? getMediaUrl(reward.image) : reward.image }))

const noBelongings: Belongings = {
  skins: {},
  userTotemCustomizationsById: {},
  areSkinsKnown: false,
  areCustomizationsKnown: false,
  benefitCodes: [],
  areCodesKnown: false,
  dailyRewards: {},
  dailyRewardsIds: [],
  areRewardsKnown: false,
  purchases: {},
  error: undefined,
}

const place = persisted<BenefitsState>(StorageKeys.Benefits, {
  packages: dictionaryOf(parseBenefitPackage),
  consumables: dictionaryOf(parseTreatConfig),
  dailyRewards: dictionaryOf(parseDailyReward),
})

/** Purchases don't outlive the application: what was bought shows in what is owned. */
export const storeToPersistence = ({ purchases: _, error: __, ...state }: BenefitsState) =>
  place.storeToPersistence(state)

/** The built-in catalogue serves until the back end's has been read. It never says what somebody owns. */
export const restoreBenefits = (): BenefitsState => ({
  ...place.seed({
    packages: {},
    packagesIds: [],
    offersReadAt: 0,
    customizationsDiscount: {},
    ...toShopPackages(builtInOffers),
    ...toTreatCatalogue(treatsConfig),
    ...noBelongings,
  }),
  offersReadAt: 0,
  areCodesKnown: false, // one may have been taken on another phone
  areRewardsKnown: false, // there may be some by now
})

export const update = (state: BenefitsState, news: Partial<BenefitsState>): BenefitsState => ({
  ...state,
  error: undefined,
  ...news,
})

export const updatePurchase = (state: BenefitsState, purchase: Purchase): BenefitsState => ({
  ...state,
  purchases: { ...state.purchases, [purchase.id]: purchase },
})

export const setError = (state: BenefitsState, error: BenefitsError): BenefitsState => ({ ...state, error })

/** The catalogue stays: it is nobody's. */
export const removeUserData = (state: BenefitsState): BenefitsState => ({ ...state, ...noBelongings })

/** An answer, but for records that have changed since it was asked for: they are newer. */
export const keepNewerRecords = <T>(
  answer: RecordsById<T>,
  { before, now }: { before: RecordsById<T>; now: RecordsById<T> },
): RecordsById<T> => {
  const changed = Object.entries(now).filter(([id, record]) => record !== before[id])
  return { ...answer, ...Object.fromEntries(changed) }
}
