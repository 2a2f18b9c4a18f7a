import { of, Subject } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type GCEventFrame, JSONRPCEvents } from '@/api/group-chat'
import { api } from '@/api/rest'
import { MINUTE } from '@/core/utilities/duration'
import { noticesOfGroups$, resetGroupMessagesInappsCount } from './group-notices'
import { NotificationType } from './local-notification'

const server = vi.hoisted(() => ({}) as { events$: Subject<GCEventFrame> })
vi.mock('@/api/group-chat/gc-connection', () => ({ GCConnection: server }))

const groups = vi.hoisted(() => ({ unread: 1, muted: '' }))
vi.mock('@/core/context', () => ({
  context: {
    groupChats: {
      selectors: {
        user: { id: 'me' },
        getGroupById: (groupId: string) => (groupId === 'joinable' ? undefined : { groupId }),
        getGroupById$: () => of({ isPride: false, lastMessage: { text: 'Hi' } }),
        unreadMessages: () => groups.unread,
      },
    },
    notifications: {
      selectors: {
        get groupChatNotificationsState() {
          return { [groups.muted]: true }
        },
      },
    },
  },
}))

const { GroupMessage, GroupMessageAuto, GroupChatReshuffled } = NotificationType
const told: [minute: number, type: NotificationType][] = []

const tell = (event: JSONRPCEvents, params: object) =>
  server.events$.next({ method: 'event', params: { event, ...params } })
const write = (groupId: string, times: number, sub = '77') => {
  for (let time = 0; time < times; time += 1)
    tell(JSONRPCEvents.MessageCreated, { message: { groupId, text: 'Hi', sender: { sub }, meta: {} } })
}
const pass = (minutes: number) => vi.advanceTimersByTime(minutes * MINUTE)

beforeEach(() => {
  vi.useFakeTimers({ now: 0 })
  Object.assign(groups, { unread: 1, muted: '' })
  server.events$ = new Subject()
  api.setCredentials({ userId: '42', token: '' })
  told.length = 0
  const following = noticesOfGroups$.subscribe(({ type }) => told.push([Date.now() / MINUTE, type]))
  return () => following.unsubscribe()
})
afterEach(() => {
  api.clearCredentials()
  vi.useRealTimers()
})

it('tells three messages of a group, and then reminds of it until somebody looks', () => {
  write('a', 3)
  pass(12)
  const three = Array(3).fill([0, GroupMessage])
  expect(told).toEqual([...three, [2, GroupMessageAuto], [5, GroupMessageAuto], [10, GroupMessageAuto]])

  resetGroupMessagesInappsCount('a')
  pass(10)
  write('a', 1)
  expect(told.slice(6)).toEqual([[22, GroupMessage]])
})

it('leaves out the first reminder when more is written', () => {
  write('a', 3)
  pass(1)
  write('a', 1, '42')
  pass(5)
  expect(told.slice(3)).toEqual([[5, GroupMessageAuto]])
})

it.each([
  ['the user’s own messages', () => write('a', 2, '42')],
  ['groups that the user could join', () => write('joinable', 2)],
  ['muted groups', () => write('muted', 2)],
])('says nothing of %s', (_, happen) => {
  groups.muted = 'muted'
  happen()
  expect(told).toEqual([])
})

it('doesn’t remind of what has been read', () => {
  write('a', 4)
  groups.unread = 0
  pass(12)
  expect(told).toHaveLength(3)
})

it('tells the user of a new group', () => {
  const group = { _id: 'a', name: 'Weekend plans', meta: { type: 'common' } }
  tell(JSONRPCEvents.MemberAdded, { member: { sub: '77' }, group })
  tell(JSONRPCEvents.MemberAdded, { member: { sub: '42' }, group })
  expect(told).toEqual([[0, GroupChatReshuffled]])
})
