// @vitest-environment happy-dom
import { act } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import { dispatcher } from '@/core/framework'
import { createUsersModel, UserStatus } from '@/models/users/create-users-model'
import { useUser } from './people'
import { aScreen } from './testing/a-screen'

const phone = vi.hoisted(() => ({}) as { users: ReturnType<typeof createUsersModel> })
vi.mock('@/core/context', () => ({ context: phone }))
vi.mock('@/models/users/users-api', async () => {
  const { of, throwError } = await import('rxjs')
  return { readUser: (id: string) => (id === 'ann' ? of({ id, name: 'Ann' }) : throwError(() => ({ status: 404 }))) }
})

const asked: unknown[] = []
dispatcher.ofType('users.fetch-user').subscribe(({ payload }) => asked.push(payload))

beforeEach(() => {
  phone.users?.dispose()
  phone.users = createUsersModel({ getCurrentUserId: () => 'me' })
  asked.length = 0
})

it('reads a person once for a screen: when they are unknown, or when it insists', async () => {
  const first = aScreen(() => useUser('ann'))
  expect(first.drawn[0]).toMatchObject({ user: { id: '' }, isLoading: false })
  await act(async () => {})
  expect(first.now).toEqual({ user: { id: 'ann', name: 'Ann' }, isLoading: false, status: UserStatus.Found })

  aScreen(() => useUser('ann'))
  expect(asked).toHaveLength(1)
  aScreen(() => useUser('ann', { forceFetch: true }))
  await act(async () => {})
  expect(asked).toHaveLength(2)

  aScreen(() => useUser('me', { skipFetch: true }))
  expect(asked).toHaveLength(2)
})

it('tells when somebody is gone', async () => {
  const screen = aScreen(() => useUser('ben'))
  await act(async () => {})
  expect(screen.now).toEqual({ user: { id: '' }, isLoading: false, status: UserStatus.Gone })
})
