// @vitest-environment happy-dom
import { act } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import { dispatcher } from '@/core/framework'
import { createUsersModel, UserFetchStatus } from '@/models/users/create-users-model'
import { useUser } from './people'
import { renderHook } from './testing/render-hook'

const phone = vi.hoisted(() => {
  const card = { id: 'kim', name: 'Kim', totemInfo: { totemId: 'wolf', skinId: '' } }
  const chat = { 'user-details': { id: 'lee', name: 'Lee' } }
  const list = {
    contactById: (id: string) => (id === 'lee' ? chat : undefined),
    matchById: () => {},
    likeById: () => {},
    newStarById: () => {},
  }
  return {
    users: {} as ReturnType<typeof createUsersModel>,
    swipes: { selectors: { userById: (id: string) => (id === 'kim' ? card : undefined) } },
    contacts: { selectors: list },
    matches: { selectors: list },
    likes: { selectors: list },
    newStars: { selectors: list },
  }
})
vi.mock('@/context', () => ({ context: phone }))
vi.mock('@/models/users/users-api', async () => {
  const { of, throwError } = await import('rxjs')
  let failures = 2
  const answer = (id: string) => {
    if (id === 'ben') return throwError(() => ({ status: 404 }))
    if (id === 'kim' && failures-- > 0) return throwError(() => ({ status: 500 }))
    return of({ id, name: id.toUpperCase() })
  }
  return { fetchUser: answer }
})

const asked: unknown[] = []
dispatcher.ofType('users.fetch-user').subscribe(({ payload }) => asked.push(payload))

beforeEach(() => {
  phone.users.dispose?.()
  phone.users = createUsersModel({ getCurrentUserId: () => 'me' })
  asked.length = 0
})

it('fetches a loaded person again only with forceFetch', async () => {
  const first = renderHook(() => useUser('ann'))
  expect(first.drawn[0]).toMatchObject({ user: { id: '' }, isLoading: false })
  await act(async () => {})
  expect(first.now).toEqual({ user: { id: 'ann', name: 'ANN' }, isLoading: false, status: UserFetchStatus.Found })

  renderHook(() => useUser('ann'))
  expect(asked).toHaveLength(1)
  renderHook(() => useUser('ann', { forceFetch: true }))
  await act(async () => {})
  expect(asked).toHaveLength(2)

  renderHook(() => useUser('me', { skipFetch: true }))
  expect(asked).toHaveLength(2)
})

it('returns the status Gone if the person’s account no longer exists', async () => {
  const screen = renderHook(() => useUser('ben'))
  await act(async () => {})
  expect(screen.now).toEqual({ user: { id: '' }, isLoading: false, status: UserFetchStatus.Gone })
})

it('returns a person’s data from the feed until the profile is fetched', async () => {
  vi.useFakeTimers()
  const screen = renderHook(() => useUser('kim'))
  expect(screen.drawn[0]?.user).toMatchObject({ name: 'Kim', totem: { totemId: 'wolf', skinId: null } })
  await act(() => vi.advanceTimersByTimeAsync(2500))
  expect(screen.now).toMatchObject({ user: { name: 'Kim' }, status: UserFetchStatus.Failed })
  await act(() => vi.advanceTimersByTimeAsync(4000))
  expect(screen.now).toMatchObject({ user: { name: 'KIM' }, status: UserFetchStatus.Found })
  vi.useRealTimers()

  expect(renderHook(() => useUser('lee', { skipFetch: true })).drawn[0]?.user.id).toBe('')
  expect(renderHook(() => useUser('lee')).drawn[0]?.user.name).toBe('Lee')
  await act(async () => {})
})
