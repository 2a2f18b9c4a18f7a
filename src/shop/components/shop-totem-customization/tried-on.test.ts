import { expect, it } from 'vitest'
import { TotemCustomizationCategory } from '@/core/enums'
import type { PricedCustomization } from '@/models/benefits/prices'
import { addTriedOnItems, getDefaultHorizontalTabItemIndex, getTriedOnIndex } from './tried-on'

const { Eyes, Rooms, SkinTones } = TotemCustomizationCategory
const anItem = (category: TotemCustomizationCategory, id: string): PricedCustomization => ({
  ...{ id, category, name: id },
  image: '',
  paid: true,
  isAvailable: false,
  price: 100,
})
const [neon, evil, flames, gym] = [
  anItem(Eyes, 'neon'),
  anItem(Eyes, 'evil'),
  anItem(SkinTones, 'flames'),
  anItem(Rooms, 'gym'),
]
const firefly = { ...neon, id: 'firefly', description: '', customizations: [flames, neon] }

it('marks a look as tried on only if all its items are tried on', () => {
  expect(getTriedOnIndex([neon, evil], [gym, evil])).toBe(1)
  expect(getTriedOnIndex([neon, evil], [])).toBeUndefined()
  expect(getTriedOnIndex([{ ...firefly, customizations: [] }], [evil])).toBeUndefined()
  expect(getTriedOnIndex([firefly], [flames, evil])).toBeUndefined()
  expect(getTriedOnIndex([firefly], [flames, neon])).toBe(0)
})

it.each([
  [undefined, 7, 3, 2],
  [undefined, 1, 3, 1],
  [2, 0, 5, 2],
  [undefined, 4, 0, 0],
])('opens the list at the tried-on item if there is one', (active, last, count, expected) => {
  expect(getDefaultHorizontalTabItemIndex(active, last, count)).toBe(expected)
})

it('removes the totem’s skin when the totem tries on other clothes', () => {
  const totem = { skinId: 'proud', eyeId: 'blue', accessoryId: 'hat' }
  expect(addTriedOnItems(totem, [gym])).toEqual({ ...totem, roomId: 'gym' })
  expect(addTriedOnItems(totem, [gym, evil])).toEqual({
    skinId: null,
    eyeId: 'evil',
    accessoryId: 'hat',
    roomId: 'gym',
  })
})
