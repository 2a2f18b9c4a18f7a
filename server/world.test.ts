import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { type BackEnd, startBackEnd } from './back-end'
import { PRIDE_GROUP_ID } from './scenarios/groups'
import { ANNA_ID, openTestSocket, signIn } from './testing/client'
import { toGroupChatUserId } from './world/groups'

let backEnd: BackEnd
beforeEach(async () => {
  backEnd = await startBackEnd({ port: 0 })
})
afterEach(() => backEnd.close())

describe('the shop', () => {
  const skinTone = 'skinTones-flames'
  const orders = [
    { id: 'outfit-eyes-neon', count: 1 },
    { id: `outfit-${skinTone}`, count: 1 },
  ]

  it('sells several outfit items together at a discount', async () => {
    const { call } = await signIn(backEnd, 'anna@example.org')
    expect((await call('PUT', `/users/${ANNA_ID}/totems`, { totemId: 'kittysu', skinToneId: skinTone })).status).toBe(
      400,
    )

    expect((await call('POST', `/benefits/${ANNA_ID}/packages/purchase/many`, { benefits: orders })).status).toBe(200)

    expect((await call('GET', `/credits/accounts/${ANNA_ID}/balance`)).json).toEqual({ balance: 450 - 170 })
    expect((await call('PUT', `/users/${ANNA_ID}/totems`, { totemId: 'kittysu', skinToneId: skinTone })).status).toBe(
      200,
    )
  })

  it.each([
    ['a price above the balance', { id: 'leaves-3600', count: 1 }, 400],
    ['a negative count', { id: 'leaves-100', count: -1 }, 400],
    ['an unknown package', { id: 'everything', count: 1 }, 409],
    ['an item that every user owns', { id: 'outfit-eyes-blue', count: 1 }, 409],
    ['a package that is no longer sold', { id: 'leaves-500', count: 1 }, 409],
  ])('refuses the whole purchase if one of the orders has %s', async (_, order, refusal) => {
    const { call } = await signIn(backEnd, 'anna@example.org')
    backEnd.world.offers.set('leaves-500', { availableUntil: '2020-01-01T00:00:00Z' })

    const { status } = await call('POST', `/benefits/${ANNA_ID}/packages/purchase/many`, {
      benefits: [...orders, order],
    })

    expect(status).toBe(refusal)
    expect(backEnd.world.users.get(ANNA_ID)).toMatchObject({ coins: 450, leaves: 180, ownedItems: [] })
  })
})

it('a new group member receives new messages through the socket', async () => {
  const { call } = await signIn(backEnd, 'newcomer@example.org')
  const { json: me } = await call('GET', '/identity')
  const { json: token } = await call('GET', '/identity/common')
  const { socket, frames } = await openTestSocket(`ws://chat.${backEnd.domain}`)
  const rpc = async (method: string, params: object) => {
    const id = `${method}-${frames.length}`
    socket.send(JSON.stringify({ jsonrpc: '2.0', method, params, id }))
    return vi.waitFor(() => {
      const answer = frames.find((frame) => 'id' in frame && frame.id === id)
      if (!answer) throw new Error('No answer yet')
      return answer
    })
  }
  const write = (method: string, params: object) =>
    call('POST', '/groupmessages', { jsonrpc: '2.0', method, params, id: 'w' })
  const senderId = toGroupChatUserId(me.id)
  const page = { userId: senderId, page: 1, pageSize: 20, enrich: [] }

  expect(await rpc('groups.searchPersonal', page)).toMatchObject({ error: { code: -32001 } })
  expect(await rpc('users.signIn', { jwt: `${token.jwt}x` })).toMatchObject({ error: { code: -32001 } })
  expect(await rpc('users.signIn', token)).toMatchObject({ result: { _id: senderId } })

  const groups = [{ groupId: PRIDE_GROUP_ID, memberIds: [senderId], greetingMessage: 'Hello there' }]
  await write('groups.addMembers', { groups })
  const draft = { groupId: PRIDE_GROUP_ID, type: 'default', senderId, references: [] }
  await write('messages.create', { ...draft, text: 'Glitter is here' })

  expect(await rpc('groups.searchPersonal', page)).toMatchObject({
    result: { groups: [{ _id: PRIDE_GROUP_ID, lastMessage: { text: 'Glitter is here', number: 4 } }] },
  })
  const events = frames.flatMap((frame) => ('params' in frame ? [frame.params] : []))
  expect(events).toMatchObject([
    { event: 'event.groups.member.added', memberId: senderId },
    { event: 'event.messages.created', message: { type: 'system', meta: { subType: 'member-added' } } },
    { event: 'event.messages.created', message: { type: 'system-personal', text: 'Hello there' } },
    { event: 'event.messages.created', message: { text: 'Glitter is here', sender: { sub: me.id } } },
  ])
})
