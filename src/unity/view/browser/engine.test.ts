import { beforeEach, expect, it, vi } from 'vitest'
import { UnityCommands as Commands } from '@/engine/messages'
import { simulated3dEngineModule } from '@/platform/three-d-view/browser/simulated-3d-engine-module'
import { startSimulated3dEngine } from './engine'

vi.mock('@/platform/pictures/load-image', () => ({ loadImage: async () => {} }))

const said: string[] = []
let lastRequest = 0
const ask = (Type: Commands, subject: object = {}) => {
  lastRequest += 1
  simulated3dEngineModule.postMessageToUnityManager(JSON.stringify({ Type, ...subject, Guid: lastRequest }))
}
const heard = async (time = 100) => {
  await vi.advanceTimersByTimeAsync(time)
  return said.splice(0)
}
const react = (reaction: string) => ask(Commands.CharacterState, { Header: 'Reaction', Values: [reaction] })

beforeEach(() => {
  vi.useFakeTimers()
  return () => vi.useRealTimers()
})

it('responds to messages that were sent before the engine’s start', async () => {
  simulated3dEngineModule.addStringMessageListener((text) => {
    const { Header, CallbackDataArray, Guid } = JSON.parse(text)
    said.push([Guid, Header, ...CallbackDataArray].filter((part) => part !== undefined).join(' '))
  })
  ask(Commands.CreateCharacter)
  ask(Commands.CharacterSkeleton, { Header: 'Kiti', Values: ['Default'] })
  ask(Commands.SetInputCharacterName)
  expect(await heard()).toEqual([])

  startSimulated3dEngine()
  const answers = await heard()
  expect(answers.sort()).toEqual(['1 success', '2 success', '3 success', 'AsyncOperationCharacterFinished'])
})

it('responds with an error to unknown names of items and totems', async () => {
  ask(Commands.SetSuit, { Header: 'Jacket' })
  ask(Commands.CreateRoomItem, { Header: 'Book', CharacterName: 'Ramen' })
  ask(Commands.PreloadEyes, { Header: 'Blue', CharacterName: 'Dragon' })
  const answers = await heard()
  expect(answers.filter((answer) => answer.includes('error'))).toEqual([
    expect.stringContaining('4 error The 3D engine knows no "Jacket"'),
    expect.stringContaining('6 error The 3D engine knows no "Dragon"'),
  ])
  ask(Commands.ActiveRoomItems)
  expect(await heard()).toEqual(['7 success Ramen'])
})

it('doesn’t report the end of a reaction while the engine is paused', async () => {
  react('DancingTwist')
  await heard(1000)
  react('MoodRaised')
  expect(await heard()).toEqual(['AnimationState totem1 Reaction MoodRaised', '9 success'])
  simulated3dEngineModule.pause()
  expect(await heard(20_000)).toEqual([])
  simulated3dEngineModule.resume()
  expect(await heard()).toEqual(['AnimationState totem1 Reaction None'])
})
