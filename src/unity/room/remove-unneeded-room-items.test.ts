import { expect, it, vi } from 'vitest'
import { Logger } from '@/core/logger'
import { UnityCommands } from '@/engine/messages'
import { fakeEngine } from '@/engine/testing/fake-engine'
import { UnityManager } from '@/engine/unity-manager'
import { removeUnneededRoomItems } from './remove-unneeded-room-items'
import { UnityPositionController } from './unity-position-controller'

vi.mock('@/platform/three-d-view/three-d-view', () => import('@/engine/testing/fake-engine'))
vi.useFakeTimers()
const log = vi.spyOn(Logger, 'log').mockReturnValue()

/** Calls `removeUnneededRoomItems`. Returns the messages to the 3D engine, and the logs. */
const clearedAway = async () => {
  removeUnneededRoomItems()
  await vi.advanceTimersByTimeAsync(100)
  const logs = log.mock.calls.map(([{ message, payload }]) => [message, payload])
  log.mockClear()
  return { told: fakeEngine.heard(), logs }
}

it('removes and logs items from the totem’s room on other screens', async () => {
  UnityManager.start()
  UnityManager.setIsAuthorized()
  UnityPositionController.insertItem('Pancake')
  fakeEngine.answers[UnityCommands.ActiveRoomItems] = () => ({ CallbackDataArray: ['Gym', 'ShinyFX', 'Ramen', 'Lamp'] })

  expect(await clearedAway()).toEqual({
    told: [
      'DeleteRoomItem Pancake',
      'ActiveRoomItems',
      'ReleaseRoomItem Ramen',
      'ReleaseRoomItem Gym',
      'ReleaseRoomItem Pancake',
    ],
    logs: [
      ['room-item-displayed-on-not-needed-screen', { screen: 'NavBar', items: ['Pancake'] }],
      ['room-item-displayed-on-not-needed-screen-unity-check', { screen: 'NavBar', items: ['Ramen', 'Gym'] }],
    ],
  })

  fakeEngine.answers[UnityCommands.ActiveRoomItems] = () => ({ Header: 'error', CallbackDataArray: ['Ramen'] })
  expect(await clearedAway()).toEqual({ told: ['ActiveRoomItems'], logs: [] })
})
