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
  { name: 'on another network', before: acceptConnection, event: leaveTunnel, lines: next },
  { name: 'when requests may hang in the last network', before: show, event: leaveTunnel, lines: first },
  { name: 'on another network after it gave up', before: giveUp, event: leaveTunnel, lines: first },
  { name: 'on the screen again after it gave up', before: giveUp, event: leaveAndReturn, lines: first },
  { name: 'on the screen again after a long sleep', before: connectAndSleep, event: leaveAndReturn, lines: next },
  { name: 'not after a short absence', before: acceptConnection, event: leaveAndReturn, lines: [] },
  { name: 'not when the application first shows', before: () => {}, event: show, lines: [] },
])('the connection begins anew $name', ({ before, event, lines }) => {
  before()
  getNewLogLines()
  event()
  vi.advanceTimersByTime(0)
  expect(getNewLogLines()).toEqual(lines)
})

it('a socket that says nothing of what has happened is replaced', () => {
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

it('events are read at once even where the next socket has to wait', () => {
  acceptConnection()
  leaveTunnel()
  vi.advanceTimersByTime(0)
  getNewLogLines()
  connectionType$.next('wifi')
  expect(getNewLogLines()).toEqual(['events {"sync":"100"}'])
})
