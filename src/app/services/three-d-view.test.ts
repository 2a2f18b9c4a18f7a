import { afterAll, beforeAll, expect, it, vi } from 'vitest'
import { connectToBackEnd } from '@/api/testing/back-end'
import { context } from '@/context'
import { config } from '@/core/configuration'
import { outcomeOf, promisifyAction } from '@/core/framework'
import { Logger } from '@/core/logger'
import { Session } from '@/core/session'
import { UnityCommands } from '@/engine/messages'
import { fakeEngine } from '@/engine/testing/fake-engine'
import { platformName } from '@/platform/device/platform-name'
import { unityViewService } from '@/unity/view/unity-view-service'
import type { BackEnd } from '../../../server/back-end'
import { runUserServices } from './run-user-services'
import { getActionsOnAppInit } from './start-up-fetches/actions-on-app-init'
import { ThreeDViewService } from './three-d-view'

const phone = vi.hoisted(() => ({ become: (_state: string) => {} }))
vi.mock('@/platform/three-d-view/three-d-view', () => import('@/engine/testing/fake-engine'))
vi.mock('@/platform/device/platform-name', () => ({ platformName: vi.fn(() => 'ios') }))
vi.mock('@/platform/device/app-state', () => ({
  getApplicationState: () => 'active',
  onApplicationStateChange: (listener: typeof phone.become) => {
    phone.become = listener
    return () => {}
  },
}))

let backEnd: BackEnd
beforeAll(async () => {
  backEnd = await connectToBackEnd()
  Session.start({ trackAppOpen: () => {} })
  ThreeDViewService.start()
  runUserServices()
  unityViewService.setTopBarCoordinates({ pageX: 0, pageY: 0, width: 100, height: 100 })
  unityViewService.open()
})
afterAll(() => backEnd.close())

/** Returns the 3D engine's commands since the last call, without those whose names begin with "Preload" or "Apply". */
const heard = () => fakeEngine.heard().filter((message) => !/^(Preload|Apply)/.test(message))

const signIn = async () => {
  await outcomeOf(context.auth.actions.signInByEmail, { email: 'anna@example.org', password: 'secret1' })
  await Promise.all([...getActionsOnAppInit().values()].map(({ action }) => promisifyAction(action, {})))
}

it('loads the totem after the sign-in, and removes it at the sign-out', async () => {
  const hasCome = Promise.withResolvers<object>()
  const comes = vi.fn(() => hasCome.promise)
  fakeEngine.answers[UnityCommands.CharacterSkeleton] = comes
  await signIn()
  await vi.waitFor(() => expect(comes).toHaveBeenCalled())
  expect(heard()).toEqual([
    'CreateCharacter totem1',
    'CameraSetForBigCharacters',
    'CharacterSkeleton Kiti Default totem1',
  ])
  context.auth.actions.logout()
  hasCome.resolve({})
  fakeEngine.finishCharacter()
  await vi.waitFor(() => expect(heard()).toEqual(['CameraSetForBigCharacters', 'DeleteCharacter totem1']))

  const stands = vi.fn(() => ({}))
  fakeEngine.answers[UnityCommands.SetInputCharacterName] = stands
  await signIn()
  await vi.waitFor(() => expect(stands).toHaveBeenCalled())
  fakeEngine.finishCharacter()
  await vi.waitFor(() => expect(heard()).toContain('CharacterState Mood Normal totem1'))
})

it('pauses the 3D engine while the application is in the background', () => {
  heard()
  phone.become('inactive')
  phone.become('background')
  phone.become('active')
  expect(heard()).toEqual(['pause', 'resume'])

  const log = vi.spyOn(Logger, 'log')
  fakeEngine.fail('No such bone', 'at Skeleton')
  const payload = { error: 'No such bone', stack: 'at Skeleton' }
  expect(log).toHaveBeenCalledWith({ service: 'unity', message: 'internal-exception', payload })
})

it('shows the totem’s skin, its complete look, on Android', async () => {
  context.auth.actions.logout()
  config.update({ features: { totemCustomizationEnabled: true } })
  vi.mocked(platformName).mockReturnValue('android')
  await signIn()
  await vi.waitFor(() => expect(heard()).toContain('CharacterSkin Default totem1'))
})
