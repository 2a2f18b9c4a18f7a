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

/**
 * At most this many messages in a group get a notice each. Further messages only get reminders until the user opens the
 * group.
 */
const MOST_NOTICES = 3
const FIRST_REMINDER = 2 * MINUTE
const NEXT_REMINDERS = 5 * MINUTE

const opened$ = new Subject<string>()

/** Call this when the user opens the group. After that, messages get notices again. */
export const resetGroupMessagesInappsCount = (groupId: string) => opened$.next(groupId)

const onGroupEvent = createGroupEventListener('notifications')
const onEvent = createServerEventListener('notifications')

const isMuted = (groupId: string) => context.notifications.selectors.groupChatNotificationsState[groupId] === true

/** Whether the message is from the user, or says that the user has joined. Neither needs a notice. */
const isOwn = ({ sender, meta }: GroupChatMessage) =>
  sender.externalId === api.userId || meta.addedMemberId === context.groupChats.selectors.user.id

/** Emits notices of a group's first messages. From the third message on, also emits reminders of unread messages. */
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
      if (!isOwn(message) && told < MOST_NOTICES) notices.next({ type: GroupMessage, payload: message })
      count(groupId, told + 1)
    })
    following.add(opened$.subscribe((groupId) => count(groupId, 0)))
    return following
  })

  const firstReminders$ = counted$.pipe(
    groupBy((groupId) => groupId),
    mergeMap((group$) =>
      group$.pipe(
        switchMap((groupId) =>
          counts.get(groupId) === MOST_NOTICES ? timer(FIRST_REMINDER).pipe(map(() => groupId)) : EMPTY,
        ),
      ),
    ),
  )
  const nextReminders$ = interval(NEXT_REMINDERS).pipe(
    mergeMap(() => [...counts].flatMap(([groupId, messages]) => (messages > MOST_NOTICES ? [groupId] : []))),
  )
  const reminders$ = merge(firstReminders$, nextReminders$).pipe(
    filter((groupId) => context.groupChats.selectors.unreadMessages(groupId) > 0 && !isMuted(groupId)),
    map((groupId): LocalNotification => {
      counts.set(groupId, Math.max(counts.get(groupId) ?? 0, MOST_NOTICES + 1))
      return { type: GroupMessageAuto, payload: { groupId } }
    }),
  )
  return merge(messages$, reminders$)
})

/**
 * Emits a notice when the server has added the user to a group. Groups that the user could join themselves need no
 * notice.
 */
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

/** A list with only the newest message of a group. The list is empty if the user needs no notice of the message. */
const lastNewsIn = (group?: ChatGroup) => {
  const { groupId = '', isPride, lastMessage } = group ?? {}
  const firstNumber = context.groupChats.selectors.groupsRequestFromNumber[groupId] ?? 0
  const isNews = !isPride && lastMessage && lastMessage.number >= firstNumber && !isOwn(lastMessage)
  return isNews ? [lastMessage] : []
}

/** Emits a single notice, of the newest message in a group to which the server has added the user. */
const noticeOfFirstGroup = new Observable<string>((groupsIds) =>
  onEvent(WsEventType.UserAddedToGroup, ({ groupId }) => groupsIds.next(groupId)),
).pipe(
  switchMap((groupId) => context.groupChats.selectors.getGroupById$(groupId).pipe(mergeMap(lastNewsIn))),
  take(1),
  map((payload): LocalNotification => ({ type: GroupMessage, payload })),
)

/**
 * Whether two notices are about the same message. The phone may receive a message twice: by itself, and in the list of
 * groups.
 */
const isToldAlready = (told: LocalNotification, next: LocalNotification) =>
  told.type === GroupMessage && next.type === GroupMessage && told.payload.id === next.payload.id

export const groupNotices$ = merge(noticeOfFirstGroup, noticesOfMessages, noticesOfNewGroups).pipe(
  distinctUntilChanged(isToldAlready),
)
