import { Subject } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type WsEvent, WsEventType, wsEvents } from '@/api/events'
import { type GCEventFrame, JSONRPCEvents } from '@/api/group-chat'
import { api } from '@/api/rest'
import { dispatch } from '@/core/framework'
import { MINUTE } from '@/core/utilities/duration'
import { groupNotices$, resetGroupMessagesInappsCount } from './group-notices'
import { NotificationType } from './local-notification'

const server = vi.hoisted(() => ({}) as { events$: Subject<GCEventFrame> })
vi.mock('@/api/group-chat/gc-connection', () => ({ GCConnection: server }))

const user = vi.hoisted(() => ({}) as { events$: Subject<WsEvent> })
vi.mock('@/api/events/connect-to-server-events', () => ({ connectToServerEvents: () => user.events$ }))

const groups = vi.hoisted(() => ({
  unread: 1,
  muted: '',
  joined$: {} as Subject<object>,
  open$: {} as Subject<string[]>,
}))
vi.mock('@/context', () => ({
  context: {
    groupChats: {
      actions: { joinGroup: { type: 'join' } },
      selectors: {
        user: { id: 'me' },
        getGroupById: (groupId: string) => (groupId === 'joinable' ? undefined : { groupId }),
        getGroupById$: () => groups.joined$,
        get availableGroupsIds$() {
          return groups.open$
        },
        groupsRequestFromNumber: { a: 8 },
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
    tell(JSONRPCEvents.MessageCreated, { message: { _id: `${time}`, groupId, text: 'Hi', sender: { sub }, meta: {} } })
}
const pass = (minutes: number) => vi.advanceTimersByTime(minutes * MINUTE)

beforeEach(() => {
  vi.useFakeTimers({ now: 0 })
  Object.assign(groups, { unread: 1, muted: '', joined$: new Subject(), open$: new Subject() })
  server.events$ = new Subject()
  api.setCredentials({ userId: '42', token: '' })
  told.length = 0
  const following = groupNotices$.subscribe(({ type }) => told.push([Date.now() / MINUTE, type]))
  return () => following.unsubscribe()
})
afterEach(() => {
  api.clearCredentials()
  vi.useRealTimers()
})

it('shows notices of the first three messages in a group, and then reminders', () => {
  write('a', 3)
  pass(12)
  const three = Array(3).fill([0, GroupMessage])
  expect(told).toEqual([...three, [2, GroupMessageAuto], [5, GroupMessageAuto], [10, GroupMessageAuto]])

  resetGroupMessagesInappsCount('a')
  pass(10)
  write('a', 1)
  expect(told.slice(6)).toEqual([[22, GroupMessage]])
})

it('skips the first reminder if a new message arrives before', () => {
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
])('shows no notice for %s', (_, happen) => {
  groups.muted = 'muted'
  happen()
  expect(told).toEqual([])
})

it.each([
  ['a group without unread messages', { unread: 0 }],
  ['a group that the user has muted in the meantime', { muted: 'a' }],
])('shows no reminder for %s', (_, change) => {
  write('a', 4)
  Object.assign(groups, change)
  pass(12)
  expect(told).toHaveLength(3)
})

it('shows a notice when the server has added the user to a group', () => {
  const group = { _id: 'a', name: 'Weekend plans', meta: { type: 'common' } }
  dispatch({ type: 'join', payload: { groupId: 'b' } })
  groups.open$.next(['c'])
  groups.open$.next([])
  for (const _id of ['b', 'c']) tell(JSONRPCEvents.MemberAdded, { member: { sub: '42' }, group: { ...group, _id } })
  tell(JSONRPCEvents.MemberAdded, { member: { sub: '77' }, group })
  tell(JSONRPCEvents.MemberAdded, { member: { sub: '42' }, group })
  expect(told).toEqual([[0, GroupChatReshuffled]])
})

it('shows a notice of the first message in a new group', () => {
  const say = (id: string, number: number, meta = {}) => {
    const lastMessage = { id, number, meta, sender: { externalId: '77' } }
    groups.joined$.next({ groupId: 'a', isPride: false, lastMessage })
  }
  user.events$ = new Subject()
  wsEvents.start('42')
  user.events$.next({ type: WsEventType.UserAddedToGroup, payload: { groupId: 'a' } })
  say('old', 7)
  say('joining', 8, { addedMemberId: 'me' })
  expect(told).toEqual([])
  say('greeting', 9)
  tell(JSONRPCEvents.MessageCreated, { message: { _id: 'greeting', groupId: 'a', meta: {} } })
  expect(told).toEqual([[0, GroupMessage]])
})
