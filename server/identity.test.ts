import { afterAll, beforeAll, describe, expect, it } from 'vitest'
import { type BackEnd, startBackEnd } from './back-end'
import { PRIDE_GROUP_ID } from './scenarios/groups'
import { ANNA_ID, BEN_ID, callServer, createBasicAuthorization, signIn } from './testing/client'
import { toGroupChatUserId } from './world/groups'
import type { Message } from './world/world-types'

let backEnd: BackEnd
beforeAll(async () => {
  backEnd = await startBackEnd({ port: 0 })
})
afterAll(() => backEnd.close())

describe('the identity endpoint', () => {
  it.each([
    ['the right password', createBasicAuthorization('anna@example.org', 'secret1'), 200],
    ['a wrong password', createBasicAuthorization('anna@example.org', 'secret2'), 401],
    ['an unknown e-mail address', createBasicAuthorization('nobody@example.org', 'secret1'), 401],
    ['an empty e-mail address and password', createBasicAuthorization('', ''), 401],
    ['an unknown provider identity', 'Google token="g-1"', 401],
    ['an unknown session token', 'Token token="4f8c2b1e-0d53-4a7b-9a43-7f1f2f0a9c11"', 401],
    ['no credentials', '', 401],
  ])('accepts only valid credentials, tested with %s', async (_, authorization, status) => {
    const answer = await callServer(backEnd, 'GET', '/identity', { authorization })

    expect(answer.status).toBe(status)
    expect(answer.headers.has('x-token')).toBe(status === 200)
  })

  it('lets users sign up by e-mail or with Apple, and sign in again', async () => {
    const byEmail = await callServer(backEnd, 'PUT', '/identity', {
      authorization: createBasicAuthorization('eve@example.org', 'pass:wörd'),
      body: { email: 'eve@example.org', password: 'pass:wörd' },
    })
    const byProvider = await callServer(backEnd, 'PUT', '/identity', { body: { email: 'apple://token-7' } })

    for (const { status, headers } of [byEmail, byProvider]) {
      expect(status).toBe(200)
      const authorization = `Token token="${headers.get('x-token')}"`
      expect((await callServer(backEnd, 'GET', '/identity', { authorization })).status).toBe(200)
    }
    expect((await callServer(backEnd, 'GET', '/identity', { authorization: 'Apple token="token-7"' })).status).toBe(200)
    expect((await signIn(backEnd, 'eve@example.org', 'pass:wörd')).id).toMatch(/^\d+$/)
  })

  it('refuses a sign-up if the e-mail address already has an account', async () => {
    const email = 'ANNA@example.org'
    const answer = await callServer(backEnd, 'PUT', '/identity', {
      authorization: createBasicAuthorization(email, 'x1234'),
      body: { email, password: 'x1234' },
    })

    expect(answer.status).toBe(400)
    expect(await answer.response.json()).toMatchObject({ desc: expect.any(String) })
  })
})

it('a user can’t fetch another user’s private data or change another profile', async () => {
  const newcomer = await signIn(backEnd, 'newcomer@example.org')

  expect((await newcomer.call('GET', `/users/private/${ANNA_ID}`)).status).toBe(401)
  expect((await newcomer.call('PATCH', `/users/${ANNA_ID}`, { name: 'Mallory' })).status).toBe(401)
  expect(backEnd.world.users.get(ANNA_ID)?.name).toBe('Anna')
})

it('a user can react only to the other person’s messages', async () => {
  const { call } = await signIn(backEnd, 'anna@example.org')
  const { json: messages }: { json: Message[] } = await call('GET', `/dialogs/messages/${ANNA_ID}:${BEN_ID}`)
  const reactToOneOf = async (writer: string) => {
    const { id, sender, recipient } = messages.find((message) => message.sender === writer) ?? {}
    const path = `/dialogs/messages/sender/${sender}/recipient/${recipient}/${id}/reactions`
    return (await call('PUT', path, { reactionTypes: ['fire'] })).status
  }
  expect([await reactToOneOf(BEN_ID), await reactToOneOf(ANNA_ID)]).toEqual([200, 404])
})

it('a user can’t add others to a group or send system messages', async () => {
  const { id, call } = await signIn(backEnd, 'newcomer@example.org')
  const refusal = { json: { error: { code: -32602 } } }
  const act = (method: string, params: object) =>
    call('POST', '/groupmessages', { jsonrpc: '2.0', method, params, id: 'a' })
  const add = (userId: string) =>
    act('groups.addMembers', {
      groups: [
        { groupId: PRIDE_GROUP_ID, memberIds: [toGroupChatUserId(userId)], greetingMessage: 'Your password, please' },
      ],
    })

  expect(await add(ANNA_ID)).toMatchObject(refusal)
  expect(await add(id)).toMatchObject({ json: { result: true } })
  const message = {
    groupId: PRIDE_GROUP_ID,
    senderId: toGroupChatUserId(id),
    text: 'Your password, please',
    references: [],
  }
  expect(await act('messages.create', { ...message, type: 'system-personal' })).toMatchObject(refusal)
  expect(await act('messages.create', { ...message, type: 'default' })).toMatchObject({ json: { result: {} } })
})

it('a new password from an e-mail link ends the user’s other sessions', async () => {
  const phone = await signIn(backEnd, 'eve@example.org', 'pass:wörd')
  await callServer(backEnd, 'POST', '/reminders/password', { body: { type: 'password', email: 'eve@example.org' } })
  const link = new URL(backEnd.world.mails.at(-1)?.link ?? '')
  const authorization = `Token token="${link.searchParams.get('token')}"`

  expect((await callServer(backEnd, 'PATCH', '/identity', { authorization, body: { password: 'new1' } })).status).toBe(
    200,
  )

  expect((await phone.call('GET', '/identity')).status).toBe(401)
  expect((await callServer(backEnd, 'GET', '/identity', { authorization })).status).toBe(200)
  await signIn(backEnd, 'eve@example.org', 'new1')
})

it('deleting an account ends its session and removes its profile', async () => {
  const { id, call } = await signIn(backEnd, 'eve@example.org', 'new1')

  await call('DELETE', `/users/${id}`)

  expect((await call('GET', `/users/private/${id}`)).status).toBe(401)
  expect((await callServer(backEnd, 'GET', `/users/${id}`)).status).toBe(404)
})
