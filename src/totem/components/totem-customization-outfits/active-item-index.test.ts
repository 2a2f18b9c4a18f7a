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
  ['the item that the totem wears', Eyes, { eyeId: 'eyes-blue' }, 1],
  ['nothing if the totem wears no item of the tab', SkinTones, { skinToneId: null }, undefined],
  ['nothing for an item that the user doesn’t have', Eyes, { eyeId: 'eyes-evil' }, undefined],
  ['nothing in a category without items', Rooms, { roomId: 'rooms-sleep' }, undefined],
  ['the first look whose items are all worn', Skins, wearingFlames, 3],
  ['no look if one of its items isn’t worn', Skins, { ...wearingFlames, accessoryId: null }, undefined],
  ['a look of default items', Skins, { accessoryId: 'accessories-cherry' }, 2],
])('in the list of the totem’s outfits, marks %s', (_, tab, totem, expected) => {
  const looks = [aLook(), aLook('rooms-sleep'), aLook('skinTones-default-skin', 'eyes-default'), flames, flames]
  expect(getActiveItemIndexForTotemCustomization(tab, owned, looks, totem)).toBe(expected)
})
