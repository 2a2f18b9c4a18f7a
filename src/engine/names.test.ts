import { expect, it } from 'vitest'
import { CustomizationAccessory, CustomizationEye, CustomizationSkinTone, TotemCustomizationsRoom } from '@/core/enums'
import { getTotemSkins } from '@/resources/catalogues/skins'
import { CustomizationIdToUnityId, MobileToUnitySkins, MobileToUnityTotems } from './looks'
import { UnityCommands } from './messages'
import { emptyItemsTemplate, RoomItemPosition, RoomItems } from './room-items'

it('numbers the commands as the engine does', () => {
  const { InternalException, ReleaseEyes, LoadingFinished } = UnityCommands
  expect([
    UnityCommands.CreateCharacter,
    UnityCommands.CharacterState,
    InternalException,
    ReleaseEyes,
    LoadingFinished,
  ]).toEqual([0, 25, 50, 54, 56])
})

it('has every item and place that the engine knows', () => {
  expect([RoomItems, RoomItemPosition, emptyItemsTemplate].map((names) => Object.keys(names).length)).toEqual([
    48, 69, 48,
  ])
})

it('finds the engine’s name of whatever a totem can wear', () => {
  const ids = [CustomizationSkinTone, CustomizationEye, CustomizationAccessory, TotemCustomizationsRoom].flatMap(
    Object.values,
  )
  const known = Object.values(CustomizationIdToUnityId).flatMap(Object.keys)
  expect(ids.filter((id) => !known.includes(id))).toEqual([])

  const totemIds = Object.keys(MobileToUnityTotems) as (keyof typeof MobileToUnityTotems)[]
  const skinNames = totemIds.flatMap((totemId) => getTotemSkins(totemId).map(({ name }) => name))
  expect(skinNames.filter((name) => !(name in MobileToUnitySkins))).toEqual([])
})
