import { afterAll, afterEach, beforeAll, describe, expect, it, vi } from 'vitest'
import { api } from '@/api/rest'
import type { RpcRequest, RpcResponse } from '@/api/rest/records'
import { connectToBackEnd } from '@/api/testing/back-end'
import { addHttpScheme } from '@/core/hosts'
import { initialLocalStorage, StorageKeys } from '@/core/storage'
import type { BackEnd } from '../../../server/back-end'
import { openSession } from '../../../server/world/sessions'
import { avatarAdapter, GCConnection, JSONRPCEvents, JSONRPCMethods } from '.'
import { JSONRPCClient } from './json-rpc'

const active = vi.hoisted(() => ({ set: (_: boolean) => {} }))
vi.mock('@/core/session', async () => {
  const { BehaviorSubject } = await import('rxjs')
  const active$ = new BehaviorSubject(true)
  active.set = (isActive) => active$.next(isActive)
  return { Session: { active$ } }
})

const network = vi.hoisted(() => ({ change: () => {} }))
vi.mock('@/core/network-changed', async () => {
  const { NEVER, Subject } = await import('rxjs')
  const networkChanged$ = new Subject<void>()
  network.change = () => networkChanged$.next()
  return { networkChanged$, deadSocketFound$: NEVER }
})

describe('the group-chat connection', () => {
  let backEnd: BackEnd
  let userId = ''
  const signIn = async () => GCConnection.authorize(JSONRPCMethods.Authorize, await api.identity().common.get())
  const readGroups = () =>
    GCConnection.request<{ groups: unknown[] }>(JSONRPCMethods.GetMyGroups, {
      userId: userId.padStart(24, '0'),
      page: 1,
      pageSize: 20,
    })

  beforeAll(async () => {
    backEnd = await connectToBackEnd()
    const [group] = backEnd.world.groups.values()
    userId = group?.members[0] ?? ''
    api.setCredentials({ userId, token: openSession(backEnd.world, userId) })
    initialLocalStorage[StorageKeys.ApiGroupChatsHost] = `chat.${backEnd.domain}`
  })
  afterAll(() => backEnd.close())
  afterEach(() => {
    GCConnection.stop()
    vi.unstubAllGlobals()
    vi.useRealTimers()
    backEnd.faults.clear()
    active.set(true)
  })

  it('sends requests after the sign-in', async () => {
    GCConnection.start()
    const groups = readGroups()
    expect(await signIn()).toMatchObject({ _id: userId.padStart(24, '0') })
    expect((await groups).groups.length).toBeGreaterThan(0)

    const heard = vi.fn()
    const hearing = GCConnection.events$.subscribe(heard)
    const event = { jsonrpc: '2.0', method: 'event', params: { event: JSONRPCEvents.GroupRemoved, groupId: 'g' } }
    const odd = { jsonrpc: '2.0', method: 'event' }
    for (const hear of backEnd.world.groupListeners.get(userId) ?? []) for (const told of [odd, event]) hear(told)
    await vi.waitFor(() => expect(heard.mock.calls).toEqual([[event]]))
    hearing.unsubscribe()
  })

  it('reconnects after the socket closes', async () => {
    GCConnection.start()
    await signIn()
    backEnd.closeSockets()
    await vi.waitFor(() => expect(GCConnection.isOnline).toBe(false))
    expect(GCConnection.isAuthorized).toBe(false)

    const groups = readGroups()
    await signIn()
    await expect(groups).resolves.toHaveProperty('groups')
  })

  it('reconnects at once if the network changes after the socket has closed', async () => {
    GCConnection.start()
    await signIn()
    backEnd.closeSockets()
    await vi.waitFor(() => expect(GCConnection.isOnline).toBe(false))
    network.change()
    await vi.waitFor(() => expect(GCConnection.isOnline).toBe(true), { timeout: 500 })
  })

  it('waits between attempts if the server closes each socket at once', () => {
    vi.useFakeTimers()
    const openAndClose = vi.fn((socket: WebSocket) => {
      socket.onopen?.(new Event('open'))
      socket.onclose?.(new CloseEvent('close'))
    })
    vi.stubGlobal('WebSocket', function (this: WebSocket) {
      this.close = () => {}
      setTimeout(() => openAndClose(this))
    })
    GCConnection.start()
    vi.advanceTimersByTime(60_000)
    expect(openAndClose.mock.calls.length).toBeLessThan(10)
  })

  it('rejects a request with the error from the server', async () => {
    GCConnection.start()
    await expect(GCConnection.authorize(JSONRPCMethods.Authorize, { jwt: 'a.b.c' })).rejects.toThrow()
    expect(GCConnection).toMatchObject({ isOnline: true, isAuthorized: false })
    await signIn()
    const reading = GCConnection.request(JSONRPCMethods.GetMessages, { groupId: 'x', numberFrom: 1, pageSize: 50 })
    await expect(reading).rejects.toThrow('unknown group')
  })

  it.each([
    { event: 'the connection is stopped', end: () => GCConnection.stop() },
    { event: 'the application goes to the background', end: () => active.set(false) },
  ])('rejects pending requests as soon as $event', async ({ end }) => {
    GCConnection.start()
    await signIn()
    backEnd.faults.silence({ method: JSONRPCMethods.GetMyGroups })
    const groups = readGroups()
    await vi.waitFor(() => expect(backEnd.requests.find({ method: JSONRPCMethods.GetMyGroups })).not.toEqual([]))
    end()
    await expect(groups).rejects.toThrow('Connection closed')
    expect(GCConnection).toMatchObject({ isOnline: false, isAuthorized: false })
  })

  it('reconnects when a request gets no response for 30 seconds', async () => {
    GCConnection.start()
    await signIn()
    backEnd.faults.silence({ method: JSONRPCMethods.GetMyGroups })
    await new Promise((passed) => setTimeout(passed, 5))
    vi.useFakeTimers({ toFake: ['setTimeout'] })
    const groups = readGroups()
    await Promise.resolve()
    vi.advanceTimersByTime(30_000)
    vi.useRealTimers()
    await expect(groups).rejects.toThrow('Timeout')
    expect(GCConnection.isOnline).toBe(false)
    await signIn()
  })

  it('rejects all requests after it is stopped', async () => {
    GCConnection.start()
    const waiting = readGroups()
    GCConnection.stop()
    await expect(waiting).rejects.toThrow('JSON-RPC client not initialized')
    await expect(readGroups()).rejects.toThrow('JSON-RPC client not initialized')
  })

  it('stays open when the application first comes to the foreground', async () => {
    active.set(false)
    GCConnection.start()
    await signIn()
    active.set(true)
    expect(GCConnection.isAuthorized).toBe(true)
  })

  it('reconnects when the application returns to the foreground', async () => {
    GCConnection.start()
    await signIn()
    active.set(false)
    active.set(true)
    await vi.waitFor(() => expect(GCConnection.isOnline).toBe(true))
    await signIn()
    expect(GCConnection.isAuthorized).toBe(true)
  })
})

describe('a group-chat request', () => {
  const ask = (respond?: (request: RpcRequest, client: JSONRPCClient) => void) => {
    const client: JSONRPCClient = new JSONRPCClient({
      createId: () => 'a1',
      send: (request) => respond?.(request, client),
    })
    return { client, answer: client.request(JSONRPCMethods.GetMyGroups, {}) }
  }
  const error = { code: -32602, message: 'unknown group' }

  it.each<[name: string, answer: Omit<RpcResponse, 'id'>, message: string]>([
    ['an error', { error }, 'unknown group'],
    ['both a result and an error', { result: {}, error }, 'An unexpected error occurred'],
    ['neither a result nor an error', {}, 'An unexpected error occurred'],
  ])('fails if the response has %s', async (_, answer, message) => {
    const asked = ask(({ id }, client) => queueMicrotask(() => client.receive({ ...answer, id })))
    await expect(asked.answer).rejects.toThrow(message)
  })

  it('fails when it can’t be sent', async () => {
    const { answer } = ask(() => {
      throw new Error('closed')
    })
    await expect(answer).rejects.toThrow('closed')
  })

  it('fails after 30 seconds without a response', async () => {
    vi.useFakeTimers()
    const { client, answer } = ask()
    const failure = expect(answer).rejects.toThrow('Timeout')
    vi.advanceTimersByTime(30_000)
    client.receive({ id: 'a1', result: {} })
    vi.useRealTimers()
    await failure
  })
})

it('requests small avatars from our own server', () => {
  const users = `${addHttpScheme('api.localhost:4000')}/users/1`
  expect(avatarAdapter(`${users}/photos/p`)).toBe(`${users}/photos/p.120x120.thumb-fd`)
  for (const other of [undefined, '', `${users}/videos/v/preview`, 'https://example.org/users/1/photos/p']) {
    expect(avatarAdapter(other)).toBe(other)
  }
  expect(avatarAdapter(`${users}/logout?photos/p`)).toBeUndefined()
})
