import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { ActionOptions } from '@/core/framework'
import { Session } from '@/core/session'
import { MINUTE, SECOND } from '@/core/utilities/duration'
import { fakeEngine } from '@/engine/testing/fake-engine'
import { UnityManager } from '@/engine/unity-manager'
import { unityViewService } from '../view/unity-view-service'
import { TotemAnimations } from './totem-animations'

vi.mock('@/platform/three-d-view/three-d-view', () => import('@/engine/testing/fake-engine'))

const fulfilled = { loadState: 'Fulfilled' }
const { phone, state$, needs$, animations } = await vi.hoisted(async () => {
  const { BehaviorSubject } = await import('rxjs')
  const temperature = [
    { name: 'red', minValue: 0 },
    { name: 'yellow', minValue: 30 },
    { name: 'green', minValue: 60 },
  ]
  const bar = { max: 100, temperature }
  const needs$ = new BehaviorSubject({ appetite: bar, leisure: bar, communication: bar })
  const state$ = new BehaviorSubject<object | undefined | null>(undefined)
  const animations: Record<string, object> = {}
  return {
    state$,
    needs$,
    animations,
    phone: {
      currentUser: { selectors: { totem: { totemId: 'lally' }, totemState$: state$ } },
      totems: { selectors: { totemProgressBars$: needs$ } },
      unity: {
        selectors: { totemData: { Lotty: { animations } } },
        actions: { preloadItem: ({ options }: ActionOptions) => options?.finalize?.() },
      },
    },
  }
})
vi.mock('@/context', () => ({ context: phone }))

const setBars = (appetite: number, leisure: number, communication: number) =>
  state$.next({ appetite, leisure, communication })
const later = (time: number) => vi.advanceTimersByTimeAsync(time)
const place = { pageX: 0, pageY: 0, width: 100, height: 100 }
const heardLater = async (time: number) => {
  await later(time)
  return fakeEngine.heard()
}
const wave = 'CharacterState Gesture Waving totem1'
const waveEnd = 'CharacterState StopGesture Stop totem1'
const reaction = (name: string) => `CharacterState Reaction ${name} totem1`
const mood = (name: string) => `CharacterState Mood ${name} totem1`

/** Loads these packs of animations, and then shows the totem. */
const appear = async (...packs: string[]) => {
  for (const pack of packs) animations[pack] = fulfilled
  TotemAnimations.start()
  UnityManager.createCharacter('Lotty')
  await later(0)
  fakeEngine.heard()
  fakeEngine.finishCharacter()
}

beforeEach(() => {
  vi.useFakeTimers()
  Session.start({ trackAppOpen: () => {} })
  UnityManager.start()
  unityViewService.setTopBarCoordinates(place)
  unityViewService.open()
})
afterEach(() => {
  TotemAnimations.stop()
  UnityManager.stop()
  Session.stop()
  for (const pack of Object.keys(animations)) delete animations[pack]
  state$.next(undefined)
  fakeEngine.heard()
  vi.useRealTimers()
})

it('the totem waves, then reacts to unmet needs', async () => {
  setBars(10, 0, 30)
  await appear('BaseAnimations')
  expect(fakeEngine.heard()).toEqual([mood('Sad'), wave])
  expect(await heardLater(3 * SECOND)).toEqual([waveEnd, reaction('Defeated')])
  fakeEngine.endReaction()
  expect(await heardLater(5 * SECOND)).toEqual([reaction('Bored')])
  fakeEngine.endReaction()
  expect(await heardLater(9 * SECOND)).toEqual([]) // no reaction to missing chats, because the totem already looks sad
  expect(await heardLater(SECOND)).toEqual([reaction('Defeated')])
})

it('the totem waves when the user sees it for the first time', async () => {
  setBars(70, 70, 70)
  unityViewService.hide()
  await appear('BaseAnimations')
  expect(await heardLater(5 * SECOND)).toEqual([])
  unityViewService.open()
  expect(fakeEngine.heard()).toEqual([mood('Happy'), wave])
  unityViewService.hide()
  unityViewService.open()
  expect(fakeEngine.heard()).toEqual([])
})

it('the totem uses only gestures and reactions whose animations are loaded', async () => {
  setBars(0, 0, 0)
  await appear('Trimmed')
  expect(fakeEngine.heard()).toEqual([mood('Sad'), reaction('Defeated')])
  fakeEngine.endReaction()
  expect(await heardLater(14 * SECOND)).toEqual([])
  expect(await heardLater(SECOND)).toEqual([reaction('Defeated')])
})

it('the totem shows no mood until the configuration of its needs is known', async () => {
  const needs = needs$.value
  needs$.next({} as typeof needs)
  setBars(70, 70, 70)
  await appear()
  expect(fakeEngine.heard()).toEqual([])
  state$.next(null)
  needs$.next(needs)
  expect(fakeEngine.heard()).toContain(mood('Happy'))
})

it('the totem dances while it is happy', async () => {
  setBars(70, 70, 70)
  await appear()
  const heard = fakeEngine.heard()
  for (let dance = 2; dance <= 7; dance++) {
    fakeEngine.endReaction()
    heard.push(...(await heardLater(2 * MINUTE)))
  }
  const dances = ['Hiphop1', 'Hiphop2', 'MaraschinoStep', 'Chicken', 'Twist', 'Ymca', 'Hiphop1']
  expect(heard).toEqual([mood('Happy'), ...dances.map((name) => reaction(`Dancing${name}`))])
})

it.each([
  [100, 70, 70, 'Happy'],
  [100, 70, 40, 'Happy'],
  [10, 70, 70, 'Normal'],
  [40, 40, 40, 'Normal'],
  [60, 60, 60, 'Normal'],
  [10, 10, 70, 'Sad'],
  [0, 30, 100, 'Sad'],
])(
  'with %i % of food, %i % of fun and %i % of conversation, the totem’s mood is “%s”',
  async (appetite, leisure, communication, look) => {
    setBars(appetite, leisure, communication)
    await appear()
    expect(fakeEngine.heard()).toContain(mood(look))
  },
)

it('the totem shows a happy reaction when a need bar rises', async () => {
  setBars(40, 40, 40)
  await appear('BaseAnimations')
  await later(3 * SECOND)
  expect(fakeEngine.heard().at(-1)).toBe(reaction('Defeated'))
  setBars(41, 39, 40)
  setBars(42, 39, 40)
  setBars(42.0001, 30.5, 40)
  expect(fakeEngine.heard()).toEqual([])
  for (const next of ['MoodRaised', 'MoodRaised', 'Bored']) {
    fakeEngine.endReaction()
    expect(fakeEngine.heard()).toEqual([reaction(next)])
  }
  expect(await heardLater(3 * MINUTE - 1)).toEqual([])
})

it('the totem finishes a reaction before it reacts to a new mood', async () => {
  setBars(70, 70, 70)
  await appear('Trimmed')
  fakeEngine.heard()
  setBars(10, 70, 10)
  expect(await heardLater(29 * SECOND)).toEqual([mood('Sad')])
  expect(await heardLater(SECOND)).toEqual([reaction('Defeated')])
})

it('the totem sparkles in the tab bar while it is very happy', async () => {
  UnityManager.setIsAuthorized()
  setBars(100, 70, 70)
  await appear()
  await later(0)
  expect(fakeEngine.heard()).toContain('CreateRoomItem Character false true ShinyFX')
  unityViewService.setTotemCustomizationScreenCoordinates(place)
  expect(fakeEngine.heard()).toEqual(['DeleteRoomItem Character'])
  unityViewService.applyTopBarCoordinates()
  await later(0)
  fakeEngine.heard()
  setBars(70, 70, 70)
  expect(fakeEngine.heard()).toEqual([mood('Happy'), 'DeleteRoomItem Character'])
})

it('the totem plays no animations while it is in the shop', async () => {
  setBars(70, 70, 70)
  await appear('BaseAnimations')
  fakeEngine.heard()
  unityViewService.setShopTotemCustomizationCoordinates(place)
  expect(fakeEngine.heard()).toEqual([waveEnd, mood('Normal')])
  setBars(80, 80, 80)
  expect(await heardLater(10 * MINUTE)).toEqual([])
  unityViewService.applyTopBarCoordinates()
  expect(fakeEngine.heard()).toEqual([mood('Happy'), reaction('DancingHiphop1')])

  TotemAnimations.stop()
  unityViewService.applyShopTotemCustomizationCoordinates()
  await appear()
  expect(await heardLater(10 * MINUTE)).toEqual([mood('Normal')])
})

it('the totem stops waving and starts no reactions after the sign-out', async () => {
  setBars(70, 70, 70)
  await appear('BaseAnimations')
  fakeEngine.heard()
  TotemAnimations.stop()
  expect(fakeEngine.heard()).toEqual([waveEnd])
  setBars(0, 0, 0)
  expect(await heardLater(10 * MINUTE)).toEqual([])
})
