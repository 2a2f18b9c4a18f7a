import { once } from 'node:events'
import { connect } from 'node:net'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type BackEnd, startBackEnd } from './back-end'
import { ANNA_ID, BEN_ID, openTestSocket, signIn } from './testing/client'

let backEnd: BackEnd
beforeEach(async () => {
  backEnd = await startBackEnd({ port: 0 })
})
afterEach(() => backEnd.close())

type Session = Awaited<ReturnType<typeof signIn>>

const follow = async ({ id, call }: Session, sync = '') => {
  const { json } = await call('GET', `/shards/${id}`)
  return openTestSocket(`ws://rt${json.shard}.${backEnd.domain}/${json.key}${sync && `?sync=${sync}`}`)
}

const say = (text: string) => backEnd.send(ANNA_ID, { label: 'test', payload: { text } })

it('each server event arrives once and in order, even after a reconnect', async () => {
  const anna = await signIn(backEnd, 'anna@example.org')
  const [start] = (await anna.call('GET', '/events')).json
  const first = await follow(anna)
  say('one')
  say('two')
  await vi.waitFor(() => expect(first.frames).toHaveLength(2))

  backEnd.closeSockets({ userId: ANNA_ID, code: 1000, reason: 'by ttl' })
  expect(await first.closed).toEqual({ code: 1000, reason: 'by ttl' })
  say('three')
  const second = await follow(anna, first.frames.at(-1)?.sync)
  say('four')

  await vi.waitFor(() => expect(second.frames).toHaveLength(2))
  const heard = [...first.frames, ...second.frames]
  expect(heard.map(({ payload }) => payload?.text)).toEqual(['one', 'two', 'three', 'four'])
  expect((await anna.call('GET', `/events?sync=${start.sync}`)).json).toEqual(heard)
  expect((await anna.call('GET', `/events?sync=${heard.at(-1)?.sync}`)).json).toEqual([])
})

it('a password change closes the sockets of the user’s other sessions', async () => {
  const [here, elsewhere] = [await signIn(backEnd, 'anna@example.org'), await signIn(backEnd, 'anna@example.org')]
  const [kept, ended] = [await follow(here), await follow(elsewhere)]
  const inGroups = await openTestSocket(`ws://chat.${backEnd.domain}`)
  const { json: params } = await elsewhere.call('GET', '/identity/common')
  inGroups.socket.send(JSON.stringify({ jsonrpc: '2.0', method: 'users.signIn', params, id: 'a1' }))
  await vi.waitFor(() => expect(inGroups.frames).toHaveLength(1))

  await here.call('PATCH', '/identity', { password: 'new1' })
  expect(await ended.closed).toMatchObject({ reason: 'session over' })
  expect(await inGroups.closed).toMatchObject({ reason: 'session over' })
  expect(ended.frames.at(-1)?.label).toBe('event.profile.password.changed..purified')

  say('still here')
  await vi.waitFor(() => expect(kept.frames.at(-1)?.payload).toEqual({ text: 'still here' }))
  await here.call('DELETE', `/users/${ANNA_ID}`)
  expect(await kept.closed).toMatchObject({ reason: 'session over' })
})

it('server events are deleted after 15 minutes', async () => {
  const { call } = await signIn(backEnd, 'anna@example.org')
  const [start] = (await call('GET', '/events')).json
  vi.useFakeTimers({ toFake: ['Date'] })
  say('old')
  vi.setSystemTime(Date.now() + 16 * 60 * 1000)
  say('new')

  const { json } = await call('GET', `/events?sync=${start.sync}`)
  vi.useRealTimers()

  expect(json).toMatchObject([{ payload: { text: 'new' } }])
})

it('each connection key is valid for only one connection', async () => {
  const { call } = await signIn(backEnd, 'anna@example.org')
  const { json } = await call('GET', `/shards/${ANNA_ID}`)
  const url = `ws://rt${json.shard}.${backEnd.domain}/${json.key}`
  await openTestSocket(url)

  await expect(openTestSocket(url)).rejects.toThrow('401')
  expect((await call('GET', `/shards/${ANNA_ID}?exclude=${json.shard}`)).json.shard).not.toBe(json.shard)
})

it('the server keeps running if a client disconnects while its socket is opening', async () => {
  const release = backEnd.faults.hold({ host: /^rt/ })
  const caller = connect(backEnd.port, '127.0.0.1')
  caller.write('GET /key HTTP/1.1\r\nHost: rt1.localhost\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n\r\n')
  await vi.waitFor(() => expect(backEnd.requests.find({ host: /^rt/ })).toHaveLength(1))
  caller.resetAndDestroy()
  await once(caller, 'close')
  release()
  expect((await signIn(backEnd, 'anna@example.org')).id).toBe(ANNA_ID)
})

it('both users receive events about a like, a match and the first message', async () => {
  const anna = await signIn(backEnd, 'anna@example.org')
  const newcomer = await signIn(backEnd, 'newcomer@example.org')
  const forAnna = await follow(anna)
  const forNewcomer = await follow(newcomer)
  const heard = ({ frames }: typeof forAnna) =>
    frames.filter(({ label }) => label === 'event.users.events.added').map(({ payload }) => payload?.type)

  await anna.call('POST', `/users/targeted/${anna.id}/${newcomer.id}/tags`, { tag: 'like' })
  await newcomer.call('POST', `/users/targeted/${newcomer.id}/${anna.id}/tags`, { tag: 'like' })
  const chat = `/dialogs/messages/${newcomer.id}:${anna.id}`
  await newcomer.call('POST', chat, { tag: `${newcomer.id}_1`, instant: 1, text: 'Hi!' })

  await vi.waitFor(() => expect(heard(forAnna)).toEqual(['my.like.user', 'like.user', 'match', 'message']))
  await vi.waitFor(() => expect(heard(forNewcomer)).toEqual(['like.user', 'my.like.user', 'match', 'message']))
  const [listed] = (await anna.call('GET', `/users/${anna.id}/events?types=%2Bmessage`)).json
  expect(listed).toMatchObject({ 'user-id': newcomer.id, stack: 1, total: 1, payload: { text: 'Hi!' } })
  const likes = (await anna.call('GET', `/users/${anna.id}/events?types=%2Blike.user`)).json
  expect(likes.map((like: { 'user-id': string }) => like['user-id'])).not.toContain(newcomer.id)
})

it('one invite allows three messages to a stranger', async () => {
  const { id, call } = await signIn(backEnd, 'newcomer@example.org')
  const newcomer = backEnd.world.users.get(id)
  if (newcomer) newcomer.invites = 0
  const write = (tag: string) => call('POST', `/dialogs/messages/${id}:${BEN_ID}`, { tag, instant: 1, text: tag })
  const statuses = async () => {
    const { json } = await call('GET', `/dialogs/messages/${id}:${BEN_ID}?select=30`)
    return json.map(({ tag, status }: { tag: string; status: number }) => `${tag}: ${status}`)
  }

  await write('first')
  expect(await statuses()).toEqual(['first: 2'])

  if (newcomer) newcomer.invites = 2
  for (const tag of ['first', 'second', 'third', 'fourth']) await write(tag)

  expect(await statuses()).toEqual(['fourth: 3', 'third: 1', 'second: 1', 'first: 1'])
  expect((await call('GET', `/dialogs/tariffication/invites/${id}`)).json).toEqual({ invites: 1 })
})
