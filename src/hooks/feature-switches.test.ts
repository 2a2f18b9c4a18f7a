// @vitest-environment happy-dom
import { act } from 'react'
import { BehaviorSubject } from 'rxjs'
import { afterEach, expect, it, vi } from 'vitest'
import { config, FeatureResolver } from '@/core/configuration'
import { platformName } from '@/platform/device/platform-name'
import { has3dView } from '@/platform/three-d-view/three-d-view'
import {
  useIsNewStarsEnabled,
  useIsPerfectMatchEnabled,
  useIsTotemCustomizationEnabled,
  useIsUnityEnabled,
} from './feature-switches'
import { renderHook } from './testing/render-hook'

vi.mock('@/platform/device/platform-name', () => ({ platformName: vi.fn(() => 'ios') }))
vi.mock('@/platform/three-d-view/three-d-view', () => ({ has3dView: vi.fn() }))

const signIn = (experimentTags: string[]) =>
  act(async () => {
    config.applyTags([], experimentTags)
    FeatureResolver.start({ tags$: new BehaviorSubject([]), experimentTags$: new BehaviorSubject(experimentTags) })
  })
const signOut = () => act(async () => FeatureResolver.stop())

/** Renders a screen with a feature switch, and waits until its value is known. */
const aSettledScreen = async (useSwitch: () => boolean | null) => {
  const screen = renderHook(useSwitch)
  await act(async () => {})
  return screen
}

afterEach(signOut)

it('a feature switch is null while no user is signed in', async () => {
  const { drawn } = await aSettledScreen(useIsPerfectMatchEnabled)
  await signIn(['ideal.match'])
  await signOut()

  expect(drawn).toEqual([null, true, null])
})

it('a new screen starts with the known value of a feature switch', async () => {
  await signIn(['new.stars'])
  const first = await aSettledScreen(useIsNewStarsEnabled)
  const second = await aSettledScreen(useIsNewStarsEnabled)
  expect(second.drawn).toEqual([true])

  first.leave()
  second.leave()
  await signOut()
  expect((await aSettledScreen(useIsNewStarsEnabled)).drawn).toEqual([null])
})

it('checks for each user whether outfits are enabled', async () => {
  const { drawn } = await aSettledScreen(useIsTotemCustomizationEnabled)
  await signIn(['totem.outfits'])
  await signOut()
  await signIn([])
  expect(drawn).toEqual([null, true, null, false])

  vi.mocked(platformName).mockReturnValue('android')
  await signOut()
  await signIn(['totem.outfits'])
  expect(drawn.at(-1)).toBeNull()
})

it.each([
  [true, true],
  [false, null],
])('if has3dView() returns %s, the switch of the 3D view is %s', async (isThere, expected) => {
  vi.mocked(has3dView).mockReturnValue(isThere)
  const { drawn } = await aSettledScreen(useIsUnityEnabled)
  expect(drawn.at(-1)).toBeNull()

  await signIn([])
  expect(drawn.at(-1)).toBe(expected)
})
