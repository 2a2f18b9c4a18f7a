// @vitest-environment happy-dom
import { act } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import type { UserBadge } from '@/api/rest/records'
import { TotemType } from '@/core/enums'
import { dispatcher } from '@/core/framework'
import { simulatedPhone } from '@/models/current-user/testing/simulated-phone'
import { useCurrentUser } from './current-user'
import { renderHook } from './testing/render-hook'
import { useBarsStateProgress } from './use-bars-state-progress'
import { useKnownTotems } from './use-known-totems'
import { useCurrentUserBadges } from './user-badges'

vi.mock('@/context/launch-context', async () => {
  const { of } = await import('rxjs')
  return {
    launchContext: {
      auth: { selectors: { userId$: of('ann') } },
      totems: { selectors: { totemProgressBars$: of({ appetite: { max: 10 }, leisure: { max: 100 } }) } },
      get currentUser() {
        return simulatedPhone.currentUser
      },
    },
  }
})
vi.mock('@/context', async () => ({ context: (await import('@/context/launch-context')).launchContext }))
const dispatched: string[] = []
dispatcher.subscribe(({ type }) => dispatched.push(type.replace('current-user.', '')))

beforeEach(() => {
  simulatedPhone.currentUser.actions.actualizeUser({ user: { id: 'ann' } })
  dispatched.length = 0
})

it('fetches the user’s profile and missing data once per screen', () => {
  renderHook(() => useCurrentUser(false))
  expect(dispatched).toEqual([])

  renderHook(() => useCurrentUser())
  const parts = ['experiments-tags', 'totem', 'verification-tag', 'tags', 'experience']
  expect(dispatched).toEqual([...parts.map((part) => `fetch-user-${part}`), 'fetch-known-totems', 'fetch-user'])

  dispatched.length = 0
  act(() => simulatedPhone.currentUser.actions.actualizeUser({ user: { name: 'Ann' } }))
  expect(dispatched).toEqual(['actualize-user'])
})

it('returns how full each bar for the totem’s needs is', () => {
  const totem = { totemId: TotemType.Lally, skinId: null, state: { appetite: 12, communication: 5, leisure: 50 } }
  const { drawn } = renderHook(useBarsStateProgress)
  act(() => simulatedPhone.currentUser.actions.actualizeUser({ user: { totem } }))
  act(() => simulatedPhone.currentUser.actions.actualizeUser({ user: { totem: { ...totem, skinId: 'flames' } } }))
  expect(drawn).toEqual([
    { appetiteProgress: 0, communicationProgress: 0, leisureProgress: 0 },
    { appetiteProgress: 1.2, communicationProgress: 0, leisureProgress: 0.5 },
  ])
})

it('doesn’t send an empty totem id to the server', () => {
  const { now: known } = renderHook(useKnownTotems)
  for (const totemId of ['', 'lally']) known.updateKnownTotems(totemId)
  expect(dispatched).toEqual(['update-known-totems'])
})

it('returns the worn badges in the order of their positions', () => {
  const badge = (badgeId: string, place?: 0 | 1 | 2 | null) => ({ badgeId, status: 'achieved', place })
  const { drawn, now } = renderHook(useCurrentUserBadges)
  expect(now).toMatchObject({ topBadges: [undefined, undefined, undefined], achievedBadgesCount: undefined })

  const badges = {
    a: badge('a', 2),
    b: badge('b', null),
    c: badge('c', 0),
    d: { ...badge('d'), status: 'in-progress' },
  }
  act(() => simulatedPhone.currentUser.actions.actualizeUser({ user: { badges: badges as Record<string, UserBadge> } }))
  const [last] = drawn.slice(-1)
  expect(last?.topBadges).toEqual([badges.c, badges.a, undefined])
  expect(last?.achievedBadgesCount).toBe(3)
})
