import {
  defer,
  distinctUntilChanged,
  EMPTY,
  filter,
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
import { createServerEventListener, WsEventType } from '@/api/events'
import { createGroupEventListener, JSONRPCEvents } from '@/api/group-chat'
import { api } from '@/api/rest'
import { context } from '@/context'
import { dispatcher } from '@/core/framework'
import { MINUTE } from '@/core/utilities/duration'
import { type ChatGroup, groupAdapter } from '@/models/group-chats/chat-group'
import { type GroupChatMessage, messageAdapter } from '@/models/group-chats/group-message'
import { type LocalNotification, NotificationType } from './local-notification'

const { GroupMessage, GroupMessageAuto, GroupChatReshuffled } = NotificationType

/** So many messages of a group are told one by one. Then somebody is only reminded of it. */
const TOLD = 3
const FIRST_REMINDER = 2 * MINUTE
const NEXT_REMINDERS = 5 * MINUTE

const opened$ = new Subject<string>()

/** Somebody looks at the group: what is said there afterwards is told anew. */
export const resetGroupMessagesInappsCount = (groupId: string) => opened$.next(groupId)

const onGroupEvent = createGroupEventListener('notifications')
const onEvent = createServerEventListener('notifications')

const isMuted = (groupId: string) => context.notifications.selectors.groupChatNotificationsState[groupId] === true

/** Nobody has to be told of what they have written, nor of their own joining. */
const isOwn = ({ sender, meta }: GroupChatMessage) =>
  sender.externalId === api.userId || meta.addedMemberId === context.groupChats.selectors.user.id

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
      const { groupId } = message
      if (!context.groupChats.selectors.getGroupById(groupId) || isMuted(groupId)) return
      const told = counts.get(groupId) ?? 0
      if (!isOwn(message) && told < TOLD) notices.next({ type: GroupMessage, payload: message })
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
    filter((groupId) => context.groupChats.selectors.unreadMessages(groupId) > 0 && !isMuted(groupId)),
    map((groupId): LocalNotification => {
      counts.set(groupId, Math.max(counts.get(groupId) ?? 0, TOLD + 1))
      return { type: GroupMessageAuto, payload: { groupId } }
    }),
  )
  return merge(messages$, reminders$)
})

/** The service has put the user into a group. Who has joined by themselves knows, here or on another phone: it was open to them. */
const noticesOfNewGroups = new Observable<LocalNotification>((notices) => {
  const { actions, selectors } = context.groupChats
  const ownChoice = new Set<string>()
  const following = dispatcher
    .ofType<{ groupId: string }>(actions.joinGroup.type)
    .subscribe(({ payload }) => ownChoice.add(payload.groupId))
  following.add(
    selectors.availableGroupsIds$.subscribe((groupsIds) => {
      for (const groupId of groupsIds) ownChoice.add(groupId)
    }),
  )
  following.add(
    onGroupEvent(JSONRPCEvents.MemberAdded, ({ member, group }) => {
      if (!group || member?.sub !== api.userId) return
      const payload = groupAdapter(group)
      if (!ownChoice.has(payload.groupId)) notices.next({ type: GroupChatReshuffled, payload })
    }),
  )
  return following
})

/** What was said last in a group, as far as it is for the user. */
const lastNewsIn = (group?: ChatGroup) => {
  const { groupId = '', isPride, lastMessage } = group ?? {}
  const firstNumber = context.groupChats.selectors.groupsRequestFromNumber[groupId] ?? 0
  const isNews = !isPride && lastMessage && lastMessage.number >= firstNumber && !isOwn(lastMessage)
  return isNews ? [lastMessage] : []
}

/** The first group that the user gets into. */
const noticeOfFirstGroup = new Observable<string>((groupsIds) =>
  onEvent(WsEventType.UserAddedToGroup, ({ groupId }) => groupsIds.next(groupId)),
).pipe(
  switchMap((groupId) => context.groupChats.selectors.getGroupById$(groupId).pipe(mergeMap(lastNewsIn))),
  take(1),
  map((payload): LocalNotification => ({ type: GroupMessage, payload })),
)

/** Its event and the list of groups may both tell of a message. */
const isToldAlready = (told: LocalNotification, next: LocalNotification) =>
  told.type === GroupMessage && next.type === GroupMessage && told.payload.id === next.payload.id

export const groupNotices$ = merge(noticeOfFirstGroup, noticesOfMessages, noticesOfNewGroups).pipe(
  distinctUntilChanged(isToldAlready),
)
