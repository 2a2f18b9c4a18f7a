import { afterEach, beforeEach, expect, it } from 'vitest'
import { outcomeOf } from '@/core/framework'
import { getStorage, load, StorageKeys } from '@/core/storage'
import { session } from '@/models/testing/session'
import { BEN } from '../../../server/testing/client'
import { createBlockedUsersModel } from './create-blocked-users-model'

const MAYA = '20000000101'
const NOOR = '20000000103'

let model: ReturnType<typeof createBlockedUsersModel>
beforeEach(() => {
  model = createBlockedUsersModel(session)
})
afterEach(() => model.dispose())

const block = (userId: string) => outcomeOf(model.actions.blockUser, { userId })
const blocked = () => model.selectors.blockedUsers

it('files everybody who is blocked, also two at once and whoever was blocked before, the latest first', async () => {
  session.backEnd.world.users.get(session.userId)?.blocked.add(NOOR)
  expect(await Promise.all([block(BEN), block(MAYA)])).toEqual(['done', 'done'])
  expect([...blocked()].sort()).toEqual([MAYA, BEN].sort())
  await block(NOOR)
  await block(BEN)
  expect(blocked()).toEqual([BEN, NOOR, MAYA])

  await load(StorageKeys.BlockedUsers)
  await getStorage()
  const next = createBlockedUsersModel(session)
  expect(next.selectors.blockedUsers).toEqual([BEN, NOOR, MAYA])
  next.dispose()
})

it('tells of a refusal until a block succeeds', async () => {
  session.backEnd.faults.fail({ path: /targeted/ }, 500, 2)
  expect(await block(BEN)).toBe('failed')
  expect(model.store.blockedUsers.state).toEqual({ blockedUsers: [], error: expect.any(String) })
  await block(BEN)
  expect(model.store.blockedUsers.state).toEqual({ blockedUsers: [BEN] })
})

it('leaves the next person nobody', async () => {
  await block(BEN)
  session.signOut()
  expect(blocked()).toEqual([])
  expect(await load(StorageKeys.BlockedUsers)).toBeNull()
})
