import { afterEach, beforeEach, expect, it } from 'vitest'
import { outcomeOf } from '@/core/framework'
import { getStorage, load, StorageKeys } from '@/core/storage'
import { testSession } from '@/models/testing/test-session'
import { BEN_ID } from '../../../server/testing/client'
import { createBlockedUsersModel } from './create-blocked-users-model'

const MAYA = '20000000101'
const NOOR = '20000000103'

let model: ReturnType<typeof createBlockedUsersModel>
beforeEach(() => {
  model = createBlockedUsersModel(testSession)
})
afterEach(() => model.dispose())

const block = (userId: string) => outcomeOf(model.actions.blockUser, { userId })
const blocked = () => model.selectors.blockedUsers

it('lists each blocked person only once, the newest first', async () => {
  testSession.backEnd.world.users.get(testSession.userId)?.blocked.add(NOOR)
  expect(await Promise.all([block(BEN_ID), block(MAYA)])).toEqual(['done', 'done'])
  expect([...blocked()].sort()).toEqual([MAYA, BEN_ID].sort())
  await block(NOOR)
  await block(BEN_ID)
  expect(blocked()).toEqual([BEN_ID, NOOR, MAYA])

  await load(StorageKeys.BlockedUsers)
  await getStorage()
  const next = createBlockedUsersModel(testSession)
  expect(next.selectors.blockedUsers).toEqual([BEN_ID, NOOR, MAYA])
  next.dispose()
})

it('sets an error if blocking a person fails, until another attempt succeeds', async () => {
  testSession.backEnd.faults.fail({ path: /targeted/ }, 500, 2)
  expect(await block(BEN_ID)).toBe('failed')
  expect(model.store.blockedUsers.state).toEqual({ blockedUsers: [], error: expect.any(String) })
  await block(BEN_ID)
  expect(model.store.blockedUsers.state).toEqual({ blockedUsers: [BEN_ID] })
})

it('clears the list of blocked people at sign-out', async () => {
  await block(BEN_ID)
  testSession.signOut()
  expect(blocked()).toEqual([])
  expect(await load(StorageKeys.BlockedUsers)).toBeNull()
})
