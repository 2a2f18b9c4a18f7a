import {
  ConsumableCurrency,
  PurchaseType,
  TotemCustomizationCategorySingular,
  TotemCustomizationCategoryToSingularMapper,
  TotemType,
} from '@/core/enums'
import { outfitItems } from './outfits'
import { exclusiveFreeSkins, getTotemSkins, type SkinIdEnding } from './skins'
import { treats } from './treats'

/** What a package contains. Each package contains only one kind of goods. */
export type PackageBenefits =
  | { leaves: number; mostPopular?: boolean }
  | { invites: number }
  | { personalOwnedTags: { count: number; tag: string }[] }
  | { ownedTags: { count: number; tag: string; ttl: string }[] }
  | { singleConsumable: boolean; consumables: { id: string; count: number }[] }
  | { outfit: { id: string; type: TotemCustomizationCategorySingular } }
  | { totemSkinId: string }

export interface BenefitPackage {
  id: string
  price: number
  priceCurrency: ConsumableCurrency
  nonTradable: boolean
  availableUntil?: string
  benefits: PackageBenefits
}

/** The discounts for outfit items that are bought together. `count` is the number of items. */
export const outfitsDiscount = [
  { count: 2, multiplier: 0.85 },
  { count: 3, multiplier: 0.8 },
  { count: 4, multiplier: 0.75 },
]

const { Coins, Leaves } = ConsumableCurrency

const forCoins = (id: string, price: number, benefits: PackageBenefits, nonTradable = false): BenefitPackage => {
  return { id, price, priceCurrency: Coins, nonTradable, benefits }
}

const treatPackages = treats.flatMap(({ id, price }): BenefitPackage[] => {
  const benefits = { singleConsumable: true, consumables: [{ id, count: 1 }] }
  return price === undefined
    ? []
    : [{ id: `consumable-${id}`, price, priceCurrency: Leaves, nonTradable: false, benefits }]
})

const leavesPackages = [
  forCoins('leaves-100', 50, { leaves: 100 }),
  forCoins('leaves-500', 200, { leaves: 500 }),
  forCoins('leaves-800', 400, { leaves: 800, mostPopular: true }),
  forCoins('leaves-2000', 800, { leaves: 2000 }),
  forCoins('leaves-3600', 1280, { leaves: 3600 }),
]

const powerPackages = ['android', 'ios'].flatMap((platform) => [
  forCoins(`invite-${platform}-quentra`, 120, { invites: 1 }),
  forCoins(`superlike-${platform}-quentra`, 99, {
    personalOwnedTags: [{ count: 1, tag: PurchaseType.SuperLike }],
  }),
  forCoins(`boost-${platform}-quentra`, 150, {
    ownedTags: [{ count: 1, tag: PurchaseType.Boost, ttl: '1.00:00:00' }],
  }),
])

const outfitPackages = outfitItems.map(({ id, category, price, nonTradable }) => {
  const type = TotemCustomizationCategoryToSingularMapper[category]
  return forCoins(`outfit-${id}`, price, { outfit: { id, type } }, nonTradable)
})

const skinPackages = (totemId: TotemType) => {
  const endings: SkinIdEnding[] = [
    'bubbly',
    exclusiveFreeSkins[totemId],
    'proud',
    'rainbowy',
    'proudy',
    'deroda',
    'radio-attractive',
    'red-zeppelin',
    'flames',
    'vampyrus',
    'impulse-drinker',
    'mirrorballed',
    'sleepyhead',
    '2-blessd',
    'prideful-twinkles',
    'rainbow-glance',
  ]
  const skins = getTotemSkins(totemId)
  return endings.flatMap((ending) =>
    skins.filter((skin) => skin.ending === ending).map(({ id, price = 0 }) => forCoins(id, price, { totemSkinId: id })),
  )
}

/**
 * The shop's packages for a user with this totem. Keep the order, because the shop shows only the first package of
 * boosts, superlikes and invites.
 */
export const getShopPackages = (totemId: TotemType): BenefitPackage[] => [
  ...treatPackages,
  ...leavesPackages,
  ...powerPackages,
  ...outfitPackages,
  ...skinPackages(totemId),
]

/**
 * Returns the outfit items and skins for a totem. `available` says whether the user can use an item. `owned` contains
 * the ids of bought items and gifts.
 */
export const getTotemCustomizations = (totemId: TotemType, owned: ReadonlySet<string> = new Set()) => {
  const itemsOf = (type: TotemCustomizationCategorySingular) =>
    outfitItems
      .filter(({ category }) => TotemCustomizationCategoryToSingularMapper[category] === type)
      .map(({ id, price }) => ({ id, type, available: price === 0 || owned.has(id) }))
  return {
    skins: getTotemSkins(totemId).map(({ id, paid }) => ({ id, available: !paid || owned.has(id) })),
    eyes: itemsOf(TotemCustomizationCategorySingular.Eye),
    accessories: itemsOf(TotemCustomizationCategorySingular.Accessory),
    skinTones: itemsOf(TotemCustomizationCategorySingular.SkinTone),
    rooms: itemsOf(TotemCustomizationCategorySingular.Room),
  }
}

/** The shop's offers until the server's offers are fetched for the first time. */
export const builtInOffers = { packages: getShopPackages(TotemType.Emion), discount: { outfits: outfitsDiscount } }
