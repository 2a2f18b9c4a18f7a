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

/** Signs in and connects; the newest token is 100. */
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

describe('the connection', () => {
  it('polls until its socket is open, then reads once what came before', () => {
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

  it('sends nothing and keeps nothing during an hour in the background', () => {
    connect()
    const timers = vi.getTimerCount()
    vi.advanceTimersByTime(60 * 60_000)
    expect(getNewLogLines()).toEqual([])
    expect(vi.getTimerCount()).toBeLessThanOrEqual(timers)
  })

  it('comes back at once on another shard, and carries on from its position', () => {
    connect()
    sendSocketFrames(createEventFrame(105))
    closeSocket()
    vi.advanceTimersByTime(0)
    expect(getNewLogLines()).toEqual(['events {"sync":"105"}', 'shards {"exclude":3}'])
    findPendingRequest('shards').answer({ key: 'next', shard: 1 })
    expect(getNewLogLines()).toEqual(['wss://rt1.example.org/next?sync=105'])
  })

  it('tries five times, 5 seconds apart, and then only polls', () => {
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

  it('gives up a socket that never opens', () => {
    wsEvents.start('me')
    findPendingRequest('events').answer([{ sync: '100' }])
    findPendingRequest('shards').answer({ key: 'key', shard: 3 })
    vi.advanceTimersByTime(15_000)
    expect(getNewLogLines()).toContain('shards {"exclude":3}')
  })

  it.each([
    { name: 'waits after a socket that never opened', before: () => {}, reason: '', wait: 5000 },
    { name: 'comes back at once after a planned close', before: () => {}, reason: 'by ttl', wait: 0 },
    { name: 'waits when the server only opens and closes', before: closeAtOnce, reason: '', wait: 5000 },
  ])('$name', ({ before, reason, wait }) => {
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

describe('events', () => {
  it('of a new socket wait until the missing ones are read', () => {
    connect()
    closeSocket()
    reconnect()
    sendSocketFrames(createEventFrame(102), createEventFrame(103))
    expect(delivered).toEqual([])
    findPendingRequest('events').answer([createEventFrame(101), createEventFrame(102)])
    expect(delivered).toEqual([101, 102, 103])
  })

  it('wait 5 seconds at most, and what was missing is read as soon as the server can', () => {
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

  it('that waited when the socket was lost come after those read next', () => {
    connect()
    closeSocket()
    reconnect()
    sendSocketFrames(createEventFrame(102))
    closeSocket()
    vi.advanceTimersByTime(5000)
    findPendingRequest('events').answer([createEventFrame(101), createEventFrame(102), createEventFrame(103)])
    expect(delivered).toEqual([101, 102, 103])
  })

  it('since the start are read when nobody tells the position', () => {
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

  it('survive messages that make no sense', () => {
    connect()
    for (const text of ['', '<html>', 'null', '7', '[]', '{}']) sendSocketText(text)
    sendSocketFrames(createEventFrame(101))
    expect(delivered).toEqual([101])
  })

  it('reach those who listen to their type', () => {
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

describe('after an outage', () => {
  it.each([
    { minutes: 0, fetches: 0 },
    { minutes: 4.99, fetches: 0 },
    { minutes: 5, fetches: 1 },
  ])('of $minutes minutes $fetches calls for new data go out', ({ minutes, fetches }) => {
    connect()
    closeSocket()
    vi.advanceTimersByTime(0)
    vi.setSystemTime(Date.now() + minutes * 60_000) // the phone sleeps
    findPendingRequest('events').answer([createEventFrame(101)])
    expect(outages).toHaveLength(fetches)

    findPendingRequest('shards').answer({ key: 'key', shard: 1 })
    openSocket()
    findPendingRequest('events').answer([])
    expect(outages).toHaveLength(fetches)
  })

  it('at the start new data is called for, too', () => {
    wsEvents.start('me')
    findPendingRequest('events').fail()
    vi.advanceTimersByTime(2000)
    expect(outages).toEqual([])
    acceptConnection()
    expect(outages).toHaveLength(1)
  })

  it('the opening of a socket counts as an answer, too', () => {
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

describe('after a stop', () => {
  const stages: Record<string, () => void> = {
    'while it looks for a shard': () => wsEvents.start('me'),
    'while its socket opens': () => {
      wsEvents.start('me')
      findPendingRequest('shards').answer({ key: 'key', shard: 3 })
    },
    'while it is connected': connect,
    'while it catches up': () => {
      connect()
      closeSocket()
      reconnect()
      sendSocketFrames(createEventFrame(101))
    },
    'while it waits for the next attempt': () => {
      wsEvents.start('me')
      findPendingRequest('shards').fail()
    },
  }

  it.each(Object.entries(stages))('%s nothing is sent or heard', (_, reach) => {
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

  it('by a listener the rest of an answer stays unheard', () => {
    connect()
    closeSocket()
    vi.advanceTimersByTime(0)
    const leaving = wsEvents.events$.subscribe(() => wsEvents.stop())
    findPendingRequest('events').answer([createEventFrame(101), createEventFrame(102)])
    leaving.unsubscribe()
    expect(delivered).toEqual([101])
  })

  it('the next user starts without a position', () => {
    connect()
    wsEvents.start('other')
    expect(getNewLogLines()).toEqual(['events {}', 'shards {}'])
  })
})
