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
  /** The user has already redeemed this code. */
  AlreadyApplied = 'AlreadyApplied',
}

/** A skin or an outfit item. The user owns it if `available` is true. */
export interface OwnableItem {
  id: string
  available: boolean
}

export enum PurchaseOutcome {
  Bought = 'bought',
  TooFewCoins = 'too-few-coins',
  /** Nothing was bought, because the price has changed or the user already owns an item. */
  PriceChanged = 'price-changed',
  Failed = 'failed',
}

export interface Purchase {
  /** The id of the purchase. A screen creates the id, and uses it to find the purchase later. */
  id: string
  orders: ItemCount[]
  /** How the purchase has ended. Undefined while it is running. */
  outcome?: PurchaseOutcome
  /** Whether the bought goods had to be fetched to complete the purchase. */
  isLate?: boolean
}

/** What the shop sells. A sign-out doesn't reset this part of the state. */
interface Catalogue {
  packages: RecordsById<BenefitPackage>
  /** The package ids in the server's order. `useShopPackage` returns the first package for a kind of goods. */
  packagesIds: string[]
  /**
   * In ms. The time when the packages were fetched. 0 at launch, after an outage and after a change of the network,
   * because the prices may be outdated.
   */
  offersReadAt: number
  customizationsDiscount: BundleDiscount
  consumables: RecordsById<Consumable>
  consumablesIds: string[]
  /** How much all users together have donated. Undefined until the first fetch. */
  charity?: CharityProgress
}

interface Belongings {
  skins: RecordsById<OwnableItem>
  userTotemCustomizationsById: RecordsById<OwnableItem>
  /** Whether the list of the user's skins was fetched at least once. */
  areSkinsKnown: boolean
  /** Whether the list of the user's outfit items was fetched at least once. */
  areCustomizationsKnown: boolean
  /** The types of the codes that the user has redeemed. */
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

/** Returns the packages that can be bought, and the discounts for buying several outfit items together. */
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

/** Whether this version of the application knows the treat's category. Treats of other categories can't be shown. */
const isKnown = ({ category }: TreatConfig) => category in CategoryToType

export const toTreatCatalogue = (treats: readonly TreatConfig[]) => {
  const known = treats.filter(isKnown)
  return {
    consumables: indexById(known.map((treat) => ({ ...treat, image: getMediaUrl(treat.image) }))),
    consumablesIds: known.map(({ id }) => id),
  }
}

/** Whether `image` is a URL. Otherwise, it is empty or the name of a skin or an outfit item. */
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

/** Stores the state without the purchases and the error. */
export const storeToPersistence = ({ purchases: _, error: __, ...state }: BenefitsState) =>
  place.storeToPersistence(state)

/** The stored state. If there is none, a state with the built-in catalogue. */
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
  // A stored empty list counts as unknown, because the server may have new codes and rewards by now.
  areCodesKnown: false,
  areRewardsKnown: false,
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

/** Removes the user's data from the state, but keeps the catalogue of the shop. */
export const removeUserData = (state: BenefitsState): BenefitsState => ({ ...state, ...noBelongings })

/**
 * Returns the fetched records. Keeps records that have changed on the phone since the request, because they are newer.
 */
export const keepNewerRecords = <T>(
  answer: RecordsById<T>,
  { before, now }: { before: RecordsById<T>; now: RecordsById<T> },
): RecordsById<T> => {
  const changed = Object.entries(now).filter(([id, record]) => record !== before[id])
  return { ...answer, ...Object.fromEntries(changed) }
}
