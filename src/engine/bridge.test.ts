import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { Session } from '@/core/session'
import { listenToEngine, makeRequest } from './bridge'
import { Header, UnityCommands } from './messages'
import { fakeEngine, unityModule } from './testing/fake-engine'
import { UnityManager } from './unity-manager'

vi.mock('@/platform/three-d-view/three-d-view', () => import('./testing/fake-engine'))

beforeEach(() => {
  vi.useFakeTimers()
  listenToEngine()
  Session.start({ trackAppOpen: () => {} })
})
afterEach(() => {
  Session.stop()
  fakeEngine.answers = {}
  vi.useRealTimers()
})

it('sends commands in the JSON format of the 3D engine', () => {
  const posting = vi.spyOn(unityModule, 'postMessageToUnityManager')
  UnityManager.setMood('Happy')
  UnityManager.removeCharacter()
  const [[first = ''] = [], [second = ''] = []] = posting.mock.calls
  const { Guid } = JSON.parse(first)
  expect(first).toBe(`{"Type":25,"Header":"Mood","Values":["Happy"],"CharacterName":"totem1","Guid":${Guid}}`)
  expect(second).toBe(`{"Type":1,"CharacterName":"totem1","Guid":${Guid + 1}}`)
})

it('matches each response of the 3D engine to its command', async () => {
  const skins = Promise.withResolvers<{ CallbackDataArray: string[] }>()
  fakeEngine.answers[UnityCommands.CharacterSkinsList] = () => skins.promise
  fakeEngine.answers[UnityCommands.RoomItemsList] = () => ({ CallbackDataArray: ['Book'] })
  const [available, items] = [UnityManager.getAvailableSkins('Icy'), UnityManager.getAvailableItems()]
  expect(await items).toEqual(['Book'])
  skins.resolve({ CallbackDataArray: ['Neon'] })
  expect(await available).toEqual(['Neon'])
})

it('a command resolves with a failure if it can’t be sent', async () => {
  vi.spyOn(unityModule, 'postMessageToUnityManager').mockImplementationOnce(() => {
    throw new Error('The engine is gone')
  })
  const failure = { Header: Header.Failure, CallbackDataArray: ['The engine is gone', ''] }
  expect(await UnityManager.setSuit('Fire')).toMatchObject(failure)
})

it.each([
  [UnityCommands.SetSuit, 10],
  [UnityCommands.PreloadSuit, 60],
])('a command resolves with a failure after a timeout', async (type, seconds) => {
  const { promise, resolve } = Promise.withResolvers<object>()
  fakeEngine.answers[type] = () => promise
  let header = ''
  const request = makeRequest({ type })
  request.then((reply) => {
    header = reply.Header
  })
  await vi.advanceTimersByTimeAsync((seconds - 1) * 1000)
  expect(header).toBe('')
  await vi.advanceTimersByTimeAsync(1000)
  expect(header).toBe(Header.Failure)
  resolve({})
  expect(await (await request).late).toMatchObject({ Header: Header.Fulfilled })
})
