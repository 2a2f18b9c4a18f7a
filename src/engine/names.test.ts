import { expect, it } from 'vitest'
import { CustomizationAccessory, CustomizationEye, CustomizationSkinTone, TotemCustomizationsRoom } from '@/core/enums'
import { getTotemSkins } from '@/resources/catalogues/skins'
import { CustomizationIdToUnityId, MobileToUnitySkins, MobileToUnityTotems } from './looks'
import { UnityCommands } from './messages'
import { emptyItemsTemplate, RoomItemPosition, RoomItems } from './room-items'

it('gives commands the numbers that the 3D engine expects', () => {
  const { InternalException, ReleaseEyes, LoadingFinished } = UnityCommands
  expect([
    UnityCommands.CreateCharacter,
    UnityCommands.CharacterState,
    InternalException,
    ReleaseEyes,
    LoadingFinished,
  ]).toEqual([0, 25, 50, 54, 56])
})

it('the lists of the 3D engine’s room items and positions are complete', () => {
  expect([RoomItems, RoomItemPosition, emptyItemsTemplate].map((names) => Object.keys(names).length)).toEqual([
    48, 69, 48,
  ])
})

it('knows the 3D engine’s name of each outfit item and skin', () => {
  const ids = [CustomizationSkinTone, CustomizationEye, CustomizationAccessory, TotemCustomizationsRoom].flatMap(
    Object.values,
  )
  const known = Object.values(CustomizationIdToUnityId).flatMap(Object.keys)
  expect(ids.filter((id) => !known.includes(id))).toEqual([])

  const totemIds = Object.keys(MobileToUnityTotems) as (keyof typeof MobileToUnityTotems)[]
  const skinNames = totemIds.flatMap((totemId) => getTotemSkins(totemId).map(({ name }) => name))
  expect(skinNames.filter((name) => !(name in MobileToUnitySkins))).toEqual([])
})
