import { Observable } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { ServerEventFrame } from '@/api/rest/records'
import { wsEvents } from '.'

/**
 * Simulates a server with an unreliable connection. All random numbers depend on the seed, so that each run is the
 * same.
 */
const server = vi.hoisted(() => {
  interface Line {
    hear: (frame: ServerEventFrame) => void
    lose: () => void
  }
  const state = { seed: 1, frames: [] as ServerEventFrame[], lines: new Set<Line>(), replays: true }
  const random = () => {
    state.seed = (state.seed * 48_271) % 2_147_483_647
    return state.seed / 2_147_483_647
  }
  return {
    state,
    random,
    /** In ms. A random delay of the network: mostly short, sometimes very long. */
    delay: () => (random() < 0.1 ? random() * 9000 : random() * 200),
    after: (token?: string | null) => state.frames.filter(({ sync }) => Number(sync) > Number(token)),
    newest: () => [{ sync: state.frames.at(-1)?.sync ?? '1' }],
  }
})

const asks = <T>(answerNow: () => T) =>
  new Observable<T>((caller) => {
    const isLost = server.random() < 0.2
    const wayBack = server.delay()
    const arrive = () => {
      const answer = answerNow()
      const comeBack = () => {
        if (isLost) return caller.error(new Error('lost'))
        caller.next(answer)
        caller.complete()
      }
      timer = setTimeout(comeBack, wayBack)
    }
    let timer = setTimeout(arrive, server.delay())
    return () => clearTimeout(timer)
  })

vi.mock('@/api/rest', () => ({
  api: {
    host: 'api.example.org',
    shards: () => ({ get$: () => asks(() => ({ key: 'key', shard: 1 })) }),
    events: () => ({
      get$: (query?: { sync: string }) => asks(() => (query ? server.after(query.sync) : server.newest())),
    }),
  },
}))

vi.mock('@/platform/network/web-socket', () => ({
  createWebSocket: (address: string) => {
    const { lines, replays } = server.state
    const way = server.random() * 100
    const hear = (frame: ServerEventFrame) =>
      void setTimeout(() => socket.onmessage?.(new MessageEvent('message', { data: JSON.stringify(frame) })), way)
    const lose = () => {
      lines.delete(line)
      socket.onclose?.(new CloseEvent('close'))
      socket.onmessage = null // drops the events that haven't arrived yet
    }
    const line = { hear, lose }
    const socket = { close: () => void lines.delete(line) } as WebSocket

    const accept = () => {
      if (server.random() < 0.2) return lose()
      lines.add(line)
      setTimeout(() => socket.onopen?.(new Event('open')), way)
      const token = new URL(address).searchParams.get('sync')
      if (token && replays) server.after(token).forEach(hear)
    }
    setTimeout(accept, server.delay())
    return socket
  },
}))

const write = (number: number) => {
  const frame = { label: 'number', payload: number, sync: String(Date.now()) }
  server.state.frames.push(frame)
  for (const { hear } of server.state.lines) hear(frame)
}

/** Sends the numbers from 1 to 300 as server events, and returns those that arrive. */
const live = (seed: number, replays: boolean) => {
  Object.assign(server.state, { seed: seed * 7919, frames: [], replays })
  const heard: number[] = []
  const listening = wsEvents.events$.subscribe(({ payload }) => heard.push(Number(payload)))
  wsEvents.start('me')
  for (let number = 1; number <= 300; number += 1) {
    vi.advanceTimersByTime(1 + server.random() * 400)
    write(number)
    if (server.random() < 0.03) for (const { lose } of [...server.state.lines]) lose()
  }
  vi.advanceTimersByTime(60_000)
  wsEvents.stop()
  listening.unsubscribe()
  return heard
}

beforeEach(() => {
  vi.useFakeTimers({ now: 1_700_000_000_000 })
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

const seeds = Array.from({ length: 100 }, (_, index) => index + 1)
const all = Array.from({ length: 300 }, (_, index) => index + 1)

it('delivers each event once and in order over an unreliable connection', () => {
  for (const seed of seeds) {
    expect(live(seed, true), `seed ${seed}`).toEqual(all)
  }
})

it('delivers each event once if new sockets only send new events', () => {
  for (const seed of seeds) {
    const heard = live(seed, false)
    expect(
      heard.toSorted((one, other) => one - other),
      `seed ${seed}`,
    ).toEqual(all)
  }
})
