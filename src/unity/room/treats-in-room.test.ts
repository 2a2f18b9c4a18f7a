import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { context } from '@/context'
import { TabTitle, TotemType } from '@/core/enums'
import { initialLocalStorage, StorageKeys } from '@/core/storage'
import { MINUTE } from '@/core/utilities/duration'
import { UnityItemsMapper } from '@/engine/items-mapper'
import { UnityCommands } from '@/engine/messages'
import { fakeEngine } from '@/engine/testing/fake-engine'
import { UnityManager } from '@/engine/unity-manager'
import { unityViewService } from '../view/unity-view-service'
import { TreatsInRoom } from './treats-in-room'
import { UnityCameraManager } from './unity-camera-manager'

vi.mock('@/platform/three-d-view/three-d-view', () => import('@/engine/testing/fake-engine'))

const place = { pageX: 0, pageY: 0, width: 390, height: 300 }
const { setTotemCustomizationScreenCoordinates: openTab, applyTopBarCoordinates: leaveTab } = unityViewService

/** Sets the treats that the totem has eaten. `minutes` is the time until a treat's effect ends. */
const treat = (...portions: [id: string, minutes: number][]) => {
  const activities = portions.map(([id, minutes]) => ({
    id,
    expiration: new Date(Date.now() + minutes * MINUTE).toISOString(),
  }))
  context.currentUser.actions.actualizeUser({ user: { activities } })
}
/** Returns the new messages to the 3D engine, except those that preload items. */
const heard = async () => {
  await vi.advanceTimersByTimeAsync(100)
  return fakeEngine.heard().filter((message) => !message.startsWith('Preload'))
}

beforeEach(async () => {
  vi.useFakeTimers()
  UnityManager.start()
  UnityManager.setIsAuthorized()
  UnityItemsMapper.setCurrentTotem(TotemType.Woffy)
  UnityCameraManager.createCharacter('Wolf')
  TreatsInRoom.start()
  treat()
  await heard()
})
afterEach(() => {
  TreatsInRoom.stop()
  leaveTab()
  vi.useRealTimers()
})

it('shows the items of active treats only while the treats tab is open', async () => {
  treat(['rubiks-cube', 9], ['your-clone', 9], ['your-super-clone', 9], ['noodles', -1])
  expect(await heard()).toEqual([])

  const things = ['CreateRoomItem Kubik false true KubikRubik', 'CreateRoomItem Clone false true WolfClone']
  openTab(place)
  expect(await heard()).toEqual(things)
  unityViewService.setMeta(TabTitle.Outfits)
  expect(await heard()).toEqual([
    'DeleteRoomItem Kubik',
    'DeleteRoomItem Clone',
    'ReleaseRoomItem KubikRubik',
    'ReleaseRoomItem WolfClone',
  ])
  unityViewService.setMeta(TabTitle.Treats)
  expect(await heard()).toEqual(things)
})

it('removes an item from the room when the effect of its treat ends', async () => {
  openTab(place)
  treat(['ice-cream', 1])
  expect(await heard()).toEqual(['CreateRoomItem Popsikal false true Popsikal'])
  treat(['ice-cream', 1], ['ice-cream', 2])
  expect(await heard()).toEqual(['DeleteRoomItem Popsikal', 'CreateRoomItem Popsikal false true Popsikal'])

  await vi.advanceTimersByTimeAsync(1.5 * MINUTE)
  expect(fakeEngine.heard()).toEqual([])
  await vi.advanceTimersByTimeAsync(MINUTE)
  expect(fakeEngine.heard()).toEqual(['DeleteRoomItem Popsikal', 'ReleaseRoomItem Popsikal'])
})

it('shows an item once if the totem eats more such treats during loading', async () => {
  const { promise: loaded, resolve: load } = Promise.withResolvers<object>()
  fakeEngine.answers[UnityCommands.PreloadRoomItem] = () => loaded
  openTab(place)
  for (const portions of [1, 2, 3]) {
    treat(...Array.from({ length: portions }, (_, minutes): [string, number] => ['skateboard', minutes + 1]))
    await vi.advanceTimersByTimeAsync(100)
  }
  fakeEngine.heard()
  load({})
  expect(await heard()).toHaveLength(1)
  delete fakeEngine.answers[UnityCommands.PreloadRoomItem]
})

it('keeps an item loaded if the treats tab closes only for a moment', async () => {
  treat(['ice-cream', 9])
  openTab(place)
  await heard()
  leaveTab()
  await Promise.resolve()
  openTab(place)
  expect(await heard()).toEqual(['DeleteRoomItem Popsikal', 'CreateRoomItem Popsikal false true Popsikal'])
})

it('ignores stored positions for totems of another size', async () => {
  UnityCameraManager.createCharacter('Lotty')
  initialLocalStorage[StorageKeys.UnitySceneItems] = [
    ['Ramen', ['Ramen']],
    ['Book', ['SmallBook']],
    ['Bao', ['SmallBao']],
    'Pancake',
  ]
  treat(['space-ramen', 9], ['quantum-physics', 9])
  await heard()
  openTab(place)
  expect(await heard()).toEqual([
    'CreateRoomItem SmallBook true true Book',
    'CreateRoomItem SmallRamen true true Ramen',
  ])
  expect(initialLocalStorage[StorageKeys.UnitySceneItems]).toEqual([
    ['Book', ['SmallBook']],
    ['Ramen', ['SmallRamen']],
  ])
})
