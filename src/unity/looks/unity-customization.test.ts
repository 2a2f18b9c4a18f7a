import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { context } from '@/context'
import { TabTitle, type TotemCustomizationCategory, TotemCustomizationTabs, TotemType } from '@/core/enums'
import { MobileSkins } from '@/engine/looks'
import { UnityCommands } from '@/engine/messages'
import { fakeEngine } from '@/engine/testing/fake-engine'
import { UnityManager } from '@/engine/unity-manager'
import type { CurrentUserTotem } from '@/models/current-user/current-user-state'
import { isListOverScene$ } from '../view/list-over-scene'
import { unityViewService } from '../view/unity-view-service'
import { TotemSkinUpdater } from './totem-skin-updater'
import { UnityCustomization } from './unity-customization'

vi.mock('@/platform/three-d-view/three-d-view', () => import('@/engine/testing/fake-engine'))

const place = { pageX: 0, pageY: 0, width: 390, height: 300 }
const {
  applyTopBarCoordinates: goElsewhere,
  setTotemCustomizationScreenCoordinates: openTotemTab,
  setShopTotemCustomizationCoordinates: openShop,
} = unityViewService

const wear = (items: Partial<CurrentUserTotem>) =>
  context.currentUser.actions.actualizeUser({
    user: { totem: { totemId: TotemType.Woffy, skinId: null, ...items } },
  })
const tryOn = (...ids: string[]) => {
  context.shop.actions.resetCustomizationItems()
  for (const id of ids) {
    const category = id.slice(0, id.indexOf('-')) as TotemCustomizationCategory
    context.shop.actions.applyCustomizationItem({
      item: { id, category, name: id, image: '', paid: true, isAvailable: false },
    })
  }
}
const heard = async () => {
  await vi.advanceTimersByTimeAsync(100)
  return fakeEngine.heard()
}

beforeEach(async () => {
  vi.useFakeTimers()
  UnityManager.start()
  UnityManager.setIsAuthorized()
  wear({ eyeId: 'eyes-blue', roomId: 'rooms-sleep' })
  await heard()
  UnityCustomization.start()
})
afterEach(async () => {
  UnityCustomization.stop()
  goElsewhere()
  tryOn()
  await heard()
  vi.useRealTimers()
})

it('changes the totem’s clothes back when the user’s look changes back', async () => {
  expect(await heard()).toEqual(['PreloadEyes Blue Wolf', 'SetEyes Blue totem1'])
  wear({ eyeId: 'eyes-neon', accessoryId: 'accessories-fire' })
  expect(await heard()).toEqual([
    'PreloadEyes Neon Wolf',
    'PreloadSuit Fire Wolf',
    'SetEyes Neon totem1',
    'SetSuit Fire totem1',
  ])
  wear({ eyeId: 'eyes-blue' })
  expect(await heard()).toEqual(['SetEyes Blue totem1', 'SetSuit Default totem1'])
})

it('removes tried-on items when the user leaves the shop', async () => {
  await heard()
  tryOn('eyes-evil', 'skinTones-flames')
  expect(await heard()).toEqual([])
  openShop(place)
  expect(await heard()).toEqual([
    'PreloadRoomItem NightRoom',
    'PreloadLeather Fire Wolf',
    'PreloadEyes Evil Wolf',
    'CreateRoomItem NightRoom false false NightRoom',
    'SetLeather Fire totem1',
    'SetEyes Evil totem1',
  ])

  tryOn('rooms-kitchen')
  expect(await heard()).toEqual([
    'PreloadRoomItem Kitchen',
    'SetLeather Default totem1',
    'SetEyes Blue totem1',
    'DeleteRoomItem NightRoom',
    'CreateRoomItem Kitchen false false Kitchen',
    'ReleaseRoomItem NightRoom',
  ])

  goElsewhere()
  expect(await heard()).toEqual([
    'DeleteRoomItem Kitchen',
    'SetLeather Default totem1',
    'SetEyes Blue totem1',
    'SetSuit Default totem1',
    'CameraSetForBigCharacters',
    'ReleaseRoomItem Kitchen',
  ])
})

it('keeps bought items on the totem until the user leaves the shop', async () => {
  openShop(place)
  tryOn('eyes-evil', 'skinTones-flames')
  await heard()
  context.shop.actions.keepBoughtCustomizationItems({ itemIds: ['eyes-evil', 'skinTones-flames'] })
  expect(await heard()).toEqual([])
  tryOn('eyes-neon')
  expect(await heard()).toContain('SetEyes Neon totem1')
  tryOn()
  expect(await heard()).toEqual(['SetEyes Evil totem1'])
  goElsewhere()
  expect(await heard()).toContain('SetEyes Blue totem1')
  context.shop.actions.forgetBoughtCustomizationItems()
})

it('doesn’t put on an item if another one has replaced it', async () => {
  openShop(place)
  await heard()
  fakeEngine.answers[UnityCommands.PreloadSuit] = async () => {
    await new Promise((resolve) => setTimeout(resolve, 1000))
    return {}
  }
  tryOn('accessories-cherry')
  await heard()
  tryOn()
  await heard()
  tryOn('accessories-leaves')
  await heard()
  goElsewhere()
  await heard()
  wear({ accessoryId: 'accessories-coffee' })
  expect(await heard()).toEqual(['PreloadSuit CoffeeCup Wolf'])
  UnityCustomization.stop()
  await vi.advanceTimersByTimeAsync(2000)
  expect(fakeEngine.heard()).toEqual([])
})

it('hides the totem’s room while a list covers it', async () => {
  const [comes, goes] = ['CreateRoomItem NightRoom false false NightRoom', 'DeleteRoomItem NightRoom']
  const heardOfRoom = async () => (await heard()).filter((message) => message === comes || message === goes)
  openTotemTab(place)
  expect(await heardOfRoom()).toEqual([comes])
  openShop(place)
  expect(await heardOfRoom()).toEqual([])
  goElsewhere()
  openTotemTab(place)
  expect(await heardOfRoom()).toEqual([goes, comes])
  isListOverScene$.next(true)
  expect(await heardOfRoom()).toEqual([goes])
  isListOverScene$.next(false)
  expect(await heardOfRoom()).toEqual([comes])
})

it('moves the camera closer while the user chooses the totem’s eyes', async () => {
  await heard()
  openTotemTab(place)
  unityViewService.setMeta(TabTitle.Outfits)
  await heard()
  const choose = (tabName: TotemCustomizationTabs) => context.currentUser.actions.setActiveOutfitsTab({ tabName })
  choose(TotemCustomizationTabs.Eyes)
  expect(await heard()).toEqual(['CameraSetDistance 1.5'])
  choose(TotemCustomizationTabs.Skins)
  expect(await heard()).toEqual(['CameraSetForBigCharacters'])
  choose(TotemCustomizationTabs.Eyes)
  await heard()
  goElsewhere()
  expect(await heard()).toContain('CameraSetForBigCharacters')
})

it('applies only the final skin after several quick changes', async () => {
  UnityCustomization.stop()
  await heard()
  TotemSkinUpdater.start()
  expect(await heard()).toEqual(['CharacterSkin Default totem1']) // sets the skin even if it is the default one
  const { skins = {}, skinsIds = [] } = context.totems.selectors.totemById(TotemType.Woffy) ?? {}
  const [proud, flames] = [MobileSkins.Proud, MobileSkins.Flames].map((name) =>
    skinsIds.find((id) => skins[id]?.name === name),
  )
  wear({ skinId: flames })
  wear({ skinId: proud })
  expect(await heard()).toEqual(['PreloadSkin Fire Wolf', 'CharacterSkin Gay totem1'])
  wear({ skinId: null })
  expect(await heard()).toEqual(['CharacterSkin Default totem1'])
  TotemSkinUpdater.stop()
})
