import { describe, expect, it } from 'vitest'
import { TotemCustomizationCategory } from '@/core/enums'
import type { PricedCustomization } from '@/models/benefits/prices'
import { getOutfitChange } from './outfit-change'
import { getItemPosition } from './row-positions'

const anItem = (category: TotemCustomizationCategory, id: string): PricedCustomization => ({
  id,
  category,
  name: id,
  image: '',
  paid: true,
  isAvailable: true,
})
const { Accessories, SkinTones, Eyes, Rooms } = TotemCustomizationCategory
const customizations = [anItem(Accessories, 'fire'), anItem(SkinTones, 'flames'), anItem(Eyes, 'neon')]
const look = {
  id: 'firefly',
  name: 'Firefly',
  description: '',
  image: '',
  paid: true,
  isAvailable: true,
  customizations,
}

it.each([
  ['gets a room', anItem(Rooms, 'gym'), false, { roomId: 'gym', types: ['room'] }],
  ['loses its room', anItem(Rooms, 'gym'), true, { roomId: null, types: ['room'] }],
  [
    'puts on a whole look',
    look,
    false,
    { accessoryId: 'fire', skinToneId: 'flames', eyeId: 'neon', types: ['accessory', 'skinTone', 'eye'] },
  ],
  [
    'takes off a whole look',
    look,
    true,
    {
      accessoryId: null,
      skinToneId: 'skinTones-default-skin',
      eyeId: 'eyes-default',
      types: ['accessory', 'skinTone', 'eye'],
    },
  ],
])('changes the look of a totem that %s', (_, outfit, removeItem, expected) => {
  expect(getOutfitChange(outfit, removeItem)).toEqual(expected)
})

describe('a row of outfits', () => {
  const places = (count: number, middle: number) =>
    Array.from({ length: count }, (_, index) => getItemPosition(middle, index, count))

  it.each([
    [3, 0, [0, 1, 2]],
    [3, 2, [-2, -1, 0]],
    [4, 0, [0, 1, 2, -1]],
    [5, 4, [1, 2, -2, -1, 0]],
    [7, 0, [0, 1, 2, 3, -3, -2, -1]],
    [7, -8, [1, 2, 3, -3, -2, -1, 0]],
  ])('arranges %i items around page %i', (count, middle, expected) => {
    expect(places(count, middle)).toEqual(expected)
  })
})
