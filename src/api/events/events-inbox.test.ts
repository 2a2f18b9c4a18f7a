import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { serverEvents$, WsEventType, wsEvents } from '.'
import {
  acceptConnection,
  closeSocket,
  createEventFrame,
  findPendingRequest,
  getNewLogLines,
  getPendingRequests,
  openSocket,
  sendSocketFrames,
  sendSocketText,
} from './testing/fake-server'

vi.mock('@/api/rest', async () => (await import('./testing/fake-server')).restMock)
vi.mock('@/platform/network/web-socket', async () => (await import('./testing/fake-server')).webSocketMock)
vi.mock('@/core/net-info', async () => (await import('./testing/fake-server')).netInfoMock)

const delivered: unknown[] = []
const outages: number[] = []

/** Connects the user "me" to the server events. The newest sync token is 100 after this. */
const connect = () => {
  wsEvents.start('me')
  acceptConnection()
}
const reconnect = () => {
  vi.advanceTimersByTime(0)
  findPendingRequest('shards').answer({ key: 'key', shard: 1 })
  openSocket()
}

wsEvents.events$.subscribe(({ payload }) => delivered.push(payload))
wsEvents.longOutages$.subscribe(() => outages.push(Date.now()))

beforeEach(() => {
  vi.useFakeTimers({ now: 1_700_000_000_000 })
  getNewLogLines()
  delivered.length = 0
  outages.length = 0
})
afterEach(() => {
  wsEvents.stop()
  vi.useRealTimers()
})

describe('the connection for server events', () => {
  it('polls the server until its socket is open', () => {
    wsEvents.start('me')
    expect(getNewLogLines()).toEqual(['events {}', 'shards {}'])
    findPendingRequest('events').answer([{ sync: '100' }])
    vi.advanceTimersByTime(2000)
    findPendingRequest('events').fail()
    vi.advanceTimersByTime(2000)
    findPendingRequest('shards').answer({ key: 'key', shard: 3 })
    openSocket()
    expect(getNewLogLines()).toEqual([
      'events {"sync":"100"}',
      'events {"sync":"100"}',
      'wss://rt3.example.org/key?sync=100',
      'events {"sync":"100"}',
    ])

    findPendingRequest('events').answer([createEventFrame(101)])
    expect(delivered).toEqual([101])
  })

  it('sends no requests in the background', () => {
    connect()
    const timers = vi.getTimerCount()
    vi.advanceTimersByTime(60 * 60_000)
    expect(getNewLogLines()).toEqual([])
    expect(vi.getTimerCount()).toBeLessThanOrEqual(timers)
  })

  it('reconnects at once to another server when the socket closes', () => {
    connect()
    sendSocketFrames(createEventFrame(105))
    closeSocket()
    vi.advanceTimersByTime(0)
    expect(getNewLogLines()).toEqual(['events {"sync":"105"}', 'shards {"exclude":3}'])
    findPendingRequest('shards').answer({ key: 'next', shard: 1 })
    expect(getNewLogLines()).toEqual(['wss://rt1.example.org/next?sync=105'])
  })

  it('only polls the server after five failed attempts to open a socket', () => {
    wsEvents.start('me')
    const lookUps = []
    for (let second = 0; second < 60; second += 1) {
      if (getNewLogLines().includes('shards {}')) lookUps.push(second)
      for (const { fail } of getPendingRequests()) fail()
      vi.advanceTimersByTime(1000)
    }
    expect(lookUps).toEqual([0, 5, 10, 15, 20])
    vi.advanceTimersByTime(2000)
    expect(getNewLogLines()).toContain('events {}')
  })

  it('tries another server after 15 seconds if the socket doesn’t open', () => {
    wsEvents.start('me')
    findPendingRequest('events').answer([{ sync: '100' }])
    findPendingRequest('shards').answer({ key: 'key', shard: 3 })
    vi.advanceTimersByTime(15_000)
    expect(getNewLogLines()).toContain('shards {"exclude":3}')
  })

  it.each([
    { cause: 'the socket never opened', before: () => {}, reason: '', wait: 5000 },
    { cause: 'the server closed the socket as planned', before: () => {}, reason: 'by ttl', wait: 0 },
    { cause: 'several sockets closed at once', before: closeAtOnce, reason: '', wait: 5000 },
  ])('reconnects after $wait ms if $cause', ({ before, reason, wait }) => {
    wsEvents.start('me')
    findPendingRequest('events').answer([{ sync: '100' }])
    findPendingRequest('shards').answer({ key: 'key', shard: 3 })
    before()
    getNewLogLines()
    closeSocket(reason)
    if (wait) {
      vi.advanceTimersByTime(wait - 1)
      expect(getNewLogLines().join()).not.toContain('shards')
    }
    vi.advanceTimersByTime(1)
    expect(getNewLogLines().join()).toContain('shards')
  })
})

function closeAtOnce() {
  openSocket()
  closeSocket()
  reconnect()
}

describe('server events', () => {
  it('wait for earlier events if they come from a new socket', () => {
    connect()
    closeSocket()
    reconnect()
    sendSocketFrames(createEventFrame(102), createEventFrame(103))
    expect(delivered).toEqual([])
    findPendingRequest('events').answer([createEventFrame(101), createEventFrame(102)])
    expect(delivered).toEqual([101, 102, 103])
  })

  it('wait at most 5 seconds for earlier events', () => {
    connect()
    closeSocket()
    reconnect()
    sendSocketFrames(createEventFrame(103))
    vi.advanceTimersByTime(4999)
    expect(delivered).toEqual([])
    vi.advanceTimersByTime(1)
    expect(delivered).toEqual([103])

    findPendingRequest('events').fail()
    vi.advanceTimersByTime(2000)
    expect(getNewLogLines().at(-1)).toBe('events {"sync":"100"}')
    findPendingRequest('events').answer([createEventFrame(101), createEventFrame(103)])
    expect(delivered).toEqual([103, 101])
  })

  it('arrive in the right order after the socket has closed', () => {
    connect()
    closeSocket()
    reconnect()
    sendSocketFrames(createEventFrame(102))
    closeSocket()
    vi.advanceTimersByTime(5000)
    findPendingRequest('events').answer([createEventFrame(101), createEventFrame(102), createEventFrame(103)])
    expect(delivered).toEqual([101, 102, 103])
  })

  it('are fetched from the start of the connection if there is no sync token', () => {
    wsEvents.start('me')
    findPendingRequest('shards').answer({ key: 'key', shard: 3 })
    vi.advanceTimersByTime(3000)
    expect(getNewLogLines().at(-1)).toBe('wss://rt3.example.org/key')
    openSocket()
    sendSocketFrames(createEventFrame(103))
    expect(getNewLogLines()).toEqual(['events {"sync":"1700000000000"}'])
    findPendingRequest('events').answer([createEventFrame(102), createEventFrame(103)])
    expect(delivered).toEqual([102, 103])
  })

  it('arrive even after invalid messages', () => {
    connect()
    for (const text of ['', '<html>', 'null', '7', '[]', '{}']) sendSocketText(text)
    sendSocketFrames(createEventFrame(101))
    expect(delivered).toEqual([101])
  })

  it('reach only the subscribers of their type', () => {
    connect()
    const balances: number[] = []
    const hearing = serverEvents$(WsEventType.CoinsChanged).subscribe(({ balance }) => balances.push(balance))
    sendSocketFrames({ label: 'account:credits', payload: { balance: 450 }, sync: '101' }, createEventFrame(102), {
      label: 'account:credits',
    })
    hearing.unsubscribe()
    expect(balances).toEqual([450])
  })
})

describe('the signal to fetch all data again', () => {
  it.each([
    { minutes: 0, fetches: 0 },
    { minutes: 4.99, fetches: 0 },
    { minutes: 5, fetches: 1 },
  ])('is sent $fetches times after an outage of $minutes minutes', ({ minutes, fetches }) => {
    connect()
    closeSocket()
    vi.advanceTimersByTime(0)
    vi.setSystemTime(Date.now() + minutes * 60_000) // changes the time without running timers, as on a sleeping phone
    findPendingRequest('events').answer([createEventFrame(101)])
    expect(outages).toHaveLength(fetches)

    findPendingRequest('shards').answer({ key: 'key', shard: 1 })
    openSocket()
    findPendingRequest('events').answer([])
    expect(outages).toHaveLength(fetches)
  })

  it('is sent when a poll succeeds after the first poll has failed', () => {
    wsEvents.start('me')
    findPendingRequest('events').fail()
    vi.advanceTimersByTime(2000)
    expect(outages).toEqual([])
    acceptConnection()
    expect(outages).toHaveLength(1)
  })

  it('is sent when a socket opens after a long outage', () => {
    connect()
    closeSocket()
    vi.advanceTimersByTime(0)
    vi.setSystemTime(Date.now() + 5 * 60_000)
    findPendingRequest('shards').answer({ key: 'key', shard: 1 })
    openSocket()
    vi.advanceTimersByTime(5000)
    expect(outages).toHaveLength(1)
  })
})

describe('stopping the connection', () => {
  const stages: Record<string, () => void> = {
    'looks for a shard': () => wsEvents.start('me'),
    'opens its socket': () => {
      wsEvents.start('me')
      findPendingRequest('shards').answer({ key: 'key', shard: 3 })
    },
    'is connected': connect,
    'fetches missed events': () => {
      connect()
      closeSocket()
      reconnect()
      sendSocketFrames(createEventFrame(101))
    },
    'waits for the next attempt': () => {
      wsEvents.start('me')
      findPendingRequest('shards').fail()
    },
  }

  it.each(Object.entries(stages))('ends all requests while the connection %s', (_, reach) => {
    reach()
    wsEvents.stop()
    getNewLogLines()
    expect(getPendingRequests()).toEqual([])
    openSocket()
    sendSocketFrames(createEventFrame(102))
    closeSocket()
    vi.advanceTimersByTime(60_000)
    expect(getNewLogLines()).toEqual([])
    expect(delivered).toEqual([])
    expect(vi.getTimerCount()).toBe(0)
  })

  it('drops the remaining events of a response', () => {
    connect()
    closeSocket()
    vi.advanceTimersByTime(0)
    const leaving = wsEvents.events$.subscribe(() => wsEvents.stop())
    findPendingRequest('events').answer([createEventFrame(101), createEventFrame(102)])
    leaving.unsubscribe()
    expect(delivered).toEqual([101])
  })

  it('removes the sync token before the next user connects', () => {
    connect()
    wsEvents.start('other')
    expect(getNewLogLines()).toEqual(['events {}', 'shards {}'])
  })
})
