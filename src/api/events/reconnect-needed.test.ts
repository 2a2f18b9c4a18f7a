import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { wsEvents } from '.'
import {
  acceptConnection,
  connectionType$,
  createEventFrame,
  findPendingRequest,
  getNewLogLines,
  getPendingRequests,
  isAppActive$,
} from './testing/fake-server'

vi.mock('@/api/rest', async () => (await import('./testing/fake-server')).restMock)
vi.mock('@/platform/network/web-socket', async () => (await import('./testing/fake-server')).webSocketMock)
vi.mock('@/core/net-info', async () => (await import('./testing/fake-server')).netInfoMock)
vi.mock('@/core/session', async () => (await import('./testing/fake-server')).sessionMock)

beforeEach(() => {
  vi.useFakeTimers({ now: 1_700_000_000_000 })
  isAppActive$.next(false)
  wsEvents.start('me')
})
afterEach(() => {
  wsEvents.stop()
  vi.useRealTimers()
})

const show = () => isAppActive$.next(true)
const leaveAndReturn = () => {
  for (const isActive of [true, false, true]) isAppActive$.next(isActive)
}
const leaveTunnel = () => {
  for (const type of ['wifi', 'none', 'cellular']) connectionType$.next(type)
}
const connectAndSleep = () => {
  acceptConnection()
  vi.setSystemTime(Date.now() + 5 * 60_000)
}
const giveUp = () => {
  show()
  for (let second = 0; second < 30; second += 1) {
    for (const { fail } of getPendingRequests()) fail()
    vi.advanceTimersByTime(1000)
  }
}

const first = ['events {}', 'shards {}']
const next = ['events {"sync":"100"}', 'shards {"exclude":3}']

it.each([
  { name: 'restarts on a new network', before: acceptConnection, event: leaveTunnel, lines: next },
  { name: 'restarts on a new network if it hangs', before: show, event: leaveTunnel, lines: first },
  { name: 'restarts on a new network after it gave up', before: giveUp, event: leaveTunnel, lines: first },
  { name: 'restarts in the foreground after it gave up', before: giveUp, event: leaveAndReturn, lines: first },
  { name: 'restarts in the foreground after a long time', before: connectAndSleep, event: leaveAndReturn, lines: next },
  {
    name: 'stays open after a short time in the background',
    before: acceptConnection,
    event: leaveAndReturn,
    lines: [],
  },
  { name: 'stays open at the application’s launch', before: () => {}, event: show, lines: [] },
])('the connection for server events $name', ({ before, event, lines }) => {
  before()
  getNewLogLines()
  event()
  vi.advanceTimersByTime(0)
  expect(getNewLogLines()).toEqual(lines)
})

it('a socket is replaced if it hasn’t delivered an event', () => {
  acceptConnection()
  show()
  vi.advanceTimersByTime(60_000)
  expect(getNewLogLines()).toEqual(['events {"sync":"100"}'])
  findPendingRequest('events').answer([])
  vi.advanceTimersByTime(60_000)
  expect(getNewLogLines()).toEqual(['events {"sync":"100"}'])
  findPendingRequest('events').answer([createEventFrame(101)])
  vi.advanceTimersByTime(0)
  expect(getNewLogLines()).toEqual(['events {"sync":"101"}', 'shards {"exclude":3}'])
})

it('events are fetched at once when the network changes', () => {
  acceptConnection()
  leaveTunnel()
  vi.advanceTimersByTime(0)
  getNewLogLines()
  connectionType$.next('wifi')
  expect(getNewLogLines()).toEqual(['events {"sync":"100"}'])
})
