import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { outcomeOf } from '@/core/framework'
import { testSession } from '@/models/testing/test-session'
import { BEN_ID } from '../../../server/testing/client'
import { createUsersModel, UserFetchStatus } from './create-users-model'

const MAYA = '20000000101'

let model: ReturnType<typeof createUsersModel>
beforeEach(() => {
  model = createUsersModel(testSession)
})
afterEach(() => model.dispose())

const fetch = (userId: string) => outcomeOf(model.actions.fetchUser, { userId })
const requestsFor = (path: string) => testSession.backEnd.requests.find({ path })

it('sends only one request for simultaneous fetches of the same person', async () => {
  const reading = Promise.all([fetch(BEN_ID), fetch(MAYA), fetch(BEN_ID)])
  expect(model.selectors.statusById(BEN_ID)).toBe(UserFetchStatus.Pending)

  expect(await reading).toEqual(['done', 'done', 'done'])
  expect(requestsFor(`/users/${BEN_ID}`)).toHaveLength(1)
  expect(model.selectors.userById(MAYA)).toMatchObject({ id: MAYA, name: 'Maya' })
  expect(model.selectors.userById(BEN_ID)).toMatchObject({
    interests: expect.arrayContaining([expect.any(String)]),
    totem: { totemId: expect.any(String), skinId: null, roomId: null },
  })
})

it('keeps a loaded person when a later fetch fails', async () => {
  await fetch(BEN_ID)
  testSession.backEnd.faults.fail({ path: `/users/${BEN_ID}` }, 500, 1)
  expect(await Promise.all([fetch(BEN_ID), fetch('20000000999')])).toEqual(['failed', 'failed'])

  const statuses = [BEN_ID, '20000000999', MAYA].map(model.selectors.statusById)
  expect(statuses).toEqual([UserFetchStatus.Failed, UserFetchStatus.Gone, undefined])
  expect(model.selectors.userById(BEN_ID)?.name).toBe('Ben')
})

it('returns a person even if the interests and the totem can’t be fetched', async () => {
  const lostParts = { path: /(interests|totems)$/ }
  const end = testSession.backEnd.faults.fail(lostParts, 500)
  expect(await fetch(BEN_ID)).toBe('done')
  expect(model.selectors.userById(BEN_ID)).toMatchObject({ name: 'Ben', interests: [], totem: undefined })

  end()
  await fetch(BEN_ID)
  const { interests, totem } = model.selectors.userById(BEN_ID) ?? {}
  expect(totem?.totemId).toBeTruthy()
  testSession.backEnd.faults.fail(lostParts, 500)
  await fetch(BEN_ID)
  expect(model.selectors.userById(BEN_ID)).toMatchObject({ interests, totem })
})

it('clears all people at sign-out, and ignores pending fetches', async () => {
  await fetch(BEN_ID)
  testSession.backEnd.faults.delay({ path: `/users/${MAYA}` }, 50)
  const reading = fetch(MAYA)
  await vi.waitFor(() => expect(requestsFor(`/users/${MAYA}`)).toHaveLength(1))
  testSession.signOut()
  expect(await reading).toBe('abandoned')
  await testSession.signIn('newcomer@example.org')
  await new Promise((passed) => setTimeout(passed, 100))
  expect(model.store.users.state).toEqual({ users: {}, statuses: {} })
})
