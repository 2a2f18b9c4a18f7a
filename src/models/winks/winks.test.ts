import { afterEach, beforeEach, expect, it } from 'vitest'
import { WinkType } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { testSession } from '@/models/testing/test-session'
import { ANNA_ID, BEN_ID } from '../../../server/testing/client'
import { createWinksModel } from './create-winks-model'

const MAYA = '20000000101'

let model: ReturnType<typeof createWinksModel>
beforeEach(() => {
  model = createWinksModel(testSession)
})
afterEach(() => model.dispose())

const wink = (attendeeId: string, winkType = WinkType.ExamineUser) =>
  outcomeOf(model.actions.winkUser, { attendeeId, winkType })
const examined = () =>
  testSession.backEnd.requests
    .find({ path: `/users/${testSession.userId}/actions/users.examined` })
    .map(({ body }) => body)

it('informs the server only once about a viewed profile', async () => {
  testSession.backEnd.faults.fail({ path: /examined/ }, 500, 1)
  expect(await wink(BEN_ID)).toBe('failed')
  await Promise.all([wink(BEN_ID), wink(MAYA), wink(BEN_ID)])
  await wink(BEN_ID)
  expect(examined()).toEqual(expect.arrayContaining([{ user: BEN_ID }, { user: BEN_ID }, { user: MAYA }]))
  expect(examined()).toHaveLength(3)
})

it('informs a person that the user has sent an invite', async () => {
  await wink(BEN_ID, WinkType.SendInvite)
  expect(
    testSession.backEnd.requests.find({ path: `/dialogs/winks/${BEN_ID}/${ANNA_ID}/dialogs.message.invite` }),
  ).toHaveLength(1)
})

it('the next user can send a wink to the same person again', async () => {
  await wink(BEN_ID)
  testSession.signOut()
  await testSession.signIn('newcomer@example.org')
  await wink(BEN_ID)
  expect(examined()).toEqual([{ user: BEN_ID }])
})
