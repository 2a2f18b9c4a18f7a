import { describe, expect, it } from 'vitest'
import type { BenefitPackage } from '@/api/rest/records'
import { TotemCustomizationCategory } from '@/core/enums'
import { builtInOffers } from '@/resources/catalogues/packages'
import { addPriceToCustomization, addPriceToNewSkin, type PricingData } from './prices'

const { Eyes } = TotemCustomizationCategory
const item = (name: string, paid = true) => ({ id: `eyes-${name}`, category: Eyes, name, paid, image: '' })
const [template] = builtInOffers.packages as [BenefitPackage]
const offers = (prices: Record<string, number>) =>
  Object.fromEntries(Object.entries(prices).map(([name, price]) => [`outfit-eyes-${name}`, { ...template, price }]))
const own = (...names: string[]) =>
  Object.fromEntries(names.map((name) => [`eyes-${name}`, { id: `eyes-${name}`, available: true }]))

const prices: PricingData = {
  packages: {
    ...offers({ neon: 40, evil: 50, gift: 0, old: 90 }),
    'outfit-eyes-ended': { ...template, availableUntil: '2020-01-01' },
  },
  owned: own('old', 'retired'),
  isOwnershipKnown: true,
}
const forSale = (price: number) => ({ isAvailable: false, price })
const wearable = { isAvailable: true, price: 0 }
const outOfReach = { isAvailable: false, price: undefined }

it.each([
  ['neon', forSale(40)],
  ['old', wearable],
  ['retired', wearable],
  ['gift', wearable],
  ['ended', outOfReach],
  ['unheard-of', outOfReach],
])('finds the price of the outfit item “%s”', (name, expected) => {
  expect(addPriceToCustomization(item(name), prices)).toMatchObject(expected)
})

it('an outfit item can’t be bought until the user’s own items are known', () => {
  const unknown = { ...prices, isOwnershipKnown: false }
  expect(addPriceToCustomization(item('neon'), unknown)).toMatchObject(outOfReach)
  expect(addPriceToCustomization(item('old'), unknown)).toMatchObject(wearable)
  expect(addPriceToCustomization(item('classic', false), unknown)).toMatchObject(wearable)
})

describe('a ready-made look', () => {
  const look = (...names: string[]) => ({
    id: 'newSkins-firefly',
    name: 'Firefly',
    description: '',
    image: '',
    paid: true,
    customizations: names.map((name) => item(name)),
  })
  it.each([
    [['neon', 'evil'], forSale(63)],
    [['neon', 'old'], forSale(40)],
    [['old', 'retired'], wearable],
    [['old', 'ended'], outOfReach],
    [[], outOfReach],
  ])('has the expected price with the items %j', (names, expected) => {
    expect(addPriceToNewSkin(look(...names), prices, { 2: 0.7 })).toMatchObject(expected)
  })
})
