// @vitest-environment happy-dom
import { act, createElement } from 'react'
import { createRoot, type Root } from 'react-dom/client'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { TotemType } from '@/core/enums'
import { dispatcher } from '@/core/framework'
import { phone } from '@/models/current-user/testing/phone'
import { useBarsStateProgress } from './use-bars-state-progress'
import { useCurrentUser } from './use-current-user'
import { useKnownTotems } from './use-known-totems'

vi.mock('@/core/context', async () => {
  const { of } = await import('rxjs')
  return {
    context: {
      auth: { selectors: { userId$: of('ann') } },
      get currentUser() {
        return phone.currentUser
      },
    },
  }
})
vi.mock('@/resources/catalogues/need-bars', () => ({
  needBars: { appetite: { max: 10 }, communication: { max: 0 }, leisure: { max: 100 } },
}))

let root: Root
const dispatched: string[] = []
dispatcher.subscribe(({ type }) => dispatched.push(type.replace('current-user.', '')))

interface ScreenProps<Value> {
  useHook: () => Value
  drawn: Value[]
}
const Screen = <Value>({ useHook, drawn }: ScreenProps<Value>) => {
  drawn.push(useHook())
  return null
}

/** What a screen gets of a hook, each time that it draws. */
const aScreen = <Value>(useHook: () => Value) => {
  const drawn: Value[] = []
  act(() => root.render(createElement(Screen<Value>, { useHook, drawn })))
  return drawn
}

beforeEach(() => {
  root = createRoot(document.createElement('div'))
  phone.currentUser.actions.actualizeUser({ user: { id: 'ann' } })
  dispatched.length = 0
})
afterEach(() => act(() => root.unmount()))

it('reads what is missing of the user once, then the user', () => {
  aScreen(() => useCurrentUser(false))
  expect(dispatched).toEqual([])

  aScreen(() => useCurrentUser())
  const parts = ['experiments-tags', 'totem', 'verification-tag', 'tags', 'experience']
  expect(dispatched).toEqual([...parts.map((part) => `fetch-user-${part}`), 'fetch-known-totems', 'fetch-user'])

  dispatched.length = 0
  act(() => phone.currentUser.actions.actualizeUser({ user: { name: 'Ann' } }))
  expect(dispatched).toEqual(['actualize-user'])
})

it('shows how full the need bars are: empty where there is nothing to fill', () => {
  const totem = { totemId: TotemType.Lally, skinId: null, state: { appetite: 12, communication: 5, leisure: 50 } }
  const drawn = aScreen(useBarsStateProgress)
  act(() => phone.currentUser.actions.actualizeUser({ user: { totem } }))
  act(() => phone.currentUser.actions.actualizeUser({ user: { totem: { ...totem, skinId: 'flames' } } }))
  expect(drawn).toEqual([
    { appetiteProgress: 0, communicationProgress: 0, leisureProgress: 0 },
    { appetiteProgress: 1.2, communicationProgress: 0, leisureProgress: 0.5 },
  ])
})

it('tells the back end only of totems that the user hasn’t met', () => {
  const [known] = aScreen(useKnownTotems)
  for (const totemId of ['', 'lally']) known?.updateKnownTotems(totemId)
  expect(dispatched).toEqual(['update-known-totems'])
})
