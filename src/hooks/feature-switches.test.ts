// @vitest-environment happy-dom
import { act, createElement } from 'react'
import { createRoot } from 'react-dom/client'
import { BehaviorSubject } from 'rxjs'
import { afterEach, expect, it, vi } from 'vitest'
import { config, FeatureResolver } from '@/core/configuration'
import { platformName } from '@/platform/platform-name'
import { has3dView } from '@/platform/three-d-view'
import {
  useIsNewStarsEnabled,
  useIsPerfectMatchEnabled,
  useIsTotemCustomizationEnabled,
  useIsUnityEnabled,
} from './feature-switches'

vi.mock('@/platform/platform-name', () => ({ platformName: vi.fn(() => 'ios') }))
vi.mock('@/platform/three-d-view', () => ({ has3dView: vi.fn() }))

const signIn = (experimentTags: string[]) =>
  act(async () => {
    config.applyTags([], experimentTags)
    FeatureResolver.start({ tags$: new BehaviorSubject([]), experimentTags$: new BehaviorSubject(experimentTags) })
  })
const signOut = () => act(async () => FeatureResolver.stop())

interface ScreenProps {
  useSwitch: () => boolean | null
  seen: (boolean | null)[]
}
const Screen = ({ useSwitch, seen }: ScreenProps) => {
  seen.push(useSwitch())
  return null
}

/** A screen that draws a switch; `seen` holds what it drew. */
const aScreen = async (useSwitch: () => boolean | null) => {
  const seen: (boolean | null)[] = []
  const root = createRoot(document.createElement('div'))
  await act(async () => root.render(createElement(Screen, { useSwitch, seen })))
  return { seen, leave: () => act(async () => root.unmount()) }
}

afterEach(signOut)

it('gives a screen its answer once the user is known, and takes it back at sign-out', async () => {
  const { seen } = await aScreen(useIsPerfectMatchEnabled)
  await signIn(['ideal.match'])
  await signOut()

  expect(seen).toEqual([null, true, null])
})

it('lets a screen begin with the answer that another one got, but not with that of another user', async () => {
  await signIn(['new.stars'])
  const first = await aScreen(useIsNewStarsEnabled)
  const second = await aScreen(useIsNewStarsEnabled)
  expect(second.seen).toEqual([true])

  await first.leave()
  await second.leave()
  await signOut()
  expect((await aScreen(useIsNewStarsEnabled)).seen).toEqual([null])
})

it('asks about outfits again for the next user, and never on Android', async () => {
  const { seen } = await aScreen(useIsTotemCustomizationEnabled)
  await signIn(['totem.outfits'])
  await signOut()
  await signIn([])
  expect(seen).toEqual([null, true, null, false])

  vi.mocked(platformName).mockReturnValue('android')
  await signOut()
  await signIn(['totem.outfits'])
  expect(seen.at(-1)).toBeNull()
})

it.each([
  [true, true],
  [false, null],
])('shows whoever is signed in the 3D view, if there is one (%s): %s', async (isThere, expected) => {
  vi.mocked(has3dView).mockReturnValue(isThere)
  const { seen } = await aScreen(useIsUnityEnabled)
  expect(seen.at(-1)).toBeNull()

  await signIn([])
  expect(seen.at(-1)).toBe(expected)
})
