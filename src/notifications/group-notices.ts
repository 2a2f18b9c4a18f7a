import {
  defer,
  EMPTY,
  filter,
  first,
  groupBy,
  interval,
  map,
  merge,
  mergeMap,
  Observable,
  Subject,
  switchMap,
  take,
  timer,
} from 'rxjs'
import { serverListener, WsEventType } from '@/api/events'
import { groupListener, JSONRPCEvents } from '@/api/group-chat'
import { api } from '@/api/rest'
import { context } from '@/core/context'
import { MINUTE } from '@/core/utilities/duration'
import { groupAdapter } from '@/models/group-chats/chat-group'
import { messageAdapter } from '@/models/group-chats/group-message'
import { type LocalNotification, NotificationType } from './local-notification'

const { GroupMessage, GroupMessageAuto, GroupChatReshuffled } = NotificationType

/** So many messages of a group are told one by one. Then somebody is only reminded of it. */
const TOLD = 3
const FIRST_REMINDER = 2 * MINUTE
const NEXT_REMINDERS = 5 * MINUTE

const opened$ = new Subject<string>()

/** Somebody looks at the group: what is said there afterwards is told anew. */
export const resetGroupMessagesInappsCount = (groupId: string) => opened$.next(groupId)

const onGroupEvent = groupListener('notifications')
const onEvent = serverListener('notifications')

const isMuted = (groupId: string) => context.notifications.selectors.groupChatNotificationsState[groupId] === true

/** What the others write, up to a point, and reminders of what nobody has looked at since. */
const noticesOfMessages = defer(() => {
  const counts = new Map<string, number>()
  const counted$ = new Subject<string>()
  const count = (groupId: string, messages: number) => {
    counts.set(groupId, messages)
    counted$.next(groupId)
  }

  const messages$ = new Observable<LocalNotification>((notices) => {
    const following = onGroupEvent(JSONRPCEvents.MessageCreated, (event) => {
      const message = messageAdapter(event.message)
      const { groupId, sender, meta } = message
      const { getGroupById, user } = context.groupChats.selectors
      if (!getGroupById(groupId) || isMuted(groupId)) return
      const told = counts.get(groupId) ?? 0
      const isOwn = sender.externalId === api.userId || meta.addedMemberId === user.id
      if (!isOwn && told < TOLD) notices.next({ type: GroupMessage, payload: message })
      count(groupId, told + 1)
    })
    following.add(opened$.subscribe((groupId) => count(groupId, 0)))
    return following
  })

  const firstReminders$ = counted$.pipe(
    groupBy((groupId) => groupId),
    mergeMap((group$) =>
      group$.pipe(
        switchMap((groupId) => (counts.get(groupId) === TOLD ? timer(FIRST_REMINDER).pipe(map(() => groupId)) : EMPTY)),
      ),
    ),
  )
  const nextReminders$ = interval(NEXT_REMINDERS).pipe(
    mergeMap(() => [...counts].flatMap(([groupId, messages]) => (messages > TOLD ? [groupId] : []))),
  )
  const reminders$ = merge(firstReminders$, nextReminders$).pipe(
    filter((groupId) => context.groupChats.selectors.unreadMessages(groupId) > 0),
    map((groupId): LocalNotification => {
      counts.set(groupId, Math.max(counts.get(groupId) ?? 0, TOLD + 1))
      return { type: GroupMessageAuto, payload: { groupId } }
    }),
  )
  return merge(messages$, reminders$)
})

/** The service has put the user into a group. */
const noticesOfNewGroups = new Observable<LocalNotification>((notices) =>
  onGroupEvent(JSONRPCEvents.MemberAdded, ({ member, group }) => {
    if (group && member?.sub === api.userId) notices.next({ type: GroupChatReshuffled, payload: groupAdapter(group) })
  }),
)

/** What was said last in the first group that the user gets into. */
const noticeOfFirstGroup = new Observable<string>((groupsIds) =>
  onEvent(WsEventType.UserAddedToGroup, ({ groupId }) => groupsIds.next(groupId)),
).pipe(
  switchMap((groupId) =>
    context.groupChats.selectors.getGroupById$(groupId).pipe(first((group) => group?.isPride === false)),
  ),
  take(1),
  mergeMap((group): LocalNotification[] =>
    group?.lastMessage ? [{ type: GroupMessage, payload: group.lastMessage }] : [],
  ),
)

export const noticesOfGroups$ = merge(noticeOfFirstGroup, noticesOfMessages, noticesOfNewGroups)
