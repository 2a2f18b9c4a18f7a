import { expect, it } from 'vitest'
import { type TotemCustomizationCategory, TotemCustomizationTabs } from '@/core/enums'
import type { PricedCustomization } from '@/models/benefits/prices'
import { getActiveItemIndexForTotemCustomization } from './active-item-index'

const { Skins, Eyes, SkinTones, Rooms } = TotemCustomizationTabs

const anItem = (id: string): PricedCustomization => ({
  id,
  category: id.slice(0, id.indexOf('-')) as TotemCustomizationCategory,
  name: id,
  image: '',
  paid: false,
  isAvailable: true,
})
const aLook = (...ids: string[]) => ({ customizations: ids.map(anItem) })

const owned = {
  [Eyes]: [anItem('eyes-default'), anItem('eyes-blue')],
  [SkinTones]: [anItem('skinTones-default-skin')],
}
const flames = aLook('accessories-fire', 'skinTones-flames', 'eyes-neon')
const wearingFlames = { accessoryId: 'accessories-fire', skinToneId: 'skinTones-flames', eyeId: 'eyes-neon' }

it.each([
  ['what it wears', Eyes, { eyeId: 'eyes-blue' }, 1],
  ['nothing where it wears nothing', SkinTones, { skinToneId: null }, undefined],
  ['nothing for an item that the user doesn’t have', Eyes, { eyeId: 'eyes-evil' }, undefined],
  ['nothing of a category without items', Rooms, { roomId: 'rooms-sleep' }, undefined],
  ['the first look that is worn as a whole', Skins, wearingFlames, 3],
  ['no look of which a part is missing', Skins, { ...wearingFlames, accessoryId: null }, undefined],
  ['a look of what the totem has by nature', Skins, { accessoryId: 'accessories-cherry' }, 2],
])('marks %s', (_, tab, totem, expected) => {
  const looks = [aLook(), aLook('rooms-sleep'), aLook('skinTones-default-skin', 'eyes-default'), flames, flames]
  expect(getActiveItemIndexForTotemCustomization(tab, owned, looks, totem)).toBe(expected)
})
