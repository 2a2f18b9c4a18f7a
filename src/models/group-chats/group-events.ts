import { groupListener, JSONRPCEvents } from '@/api/group-chat'
import type { GroupMessageRecord } from '@/api/rest/records'
import { groupAdapter } from './chat-group'
import type { GroupChatsDeps } from './group-chats-deps'
import { findMessage, type GroupHistory } from './group-history'
import { memberAdapter, memberWithChatId, noMembers, withMember, withoutMember } from './group-members'
import { type GroupChatMessage, GroupMessageType, messageAdapter } from './group-message'

const onEvent = groupListener('group-chats')

interface Reads {
  /** Reads the user's groups again. */
  readGroups: () => void
  /** Reads who is in the group again. */
  readMembers: (groupId: string) => void
}

/** What the service says to somebody about their joining is no news to them. */
const isAboutJoining = ({ type, meta }: GroupChatMessage, userId: string) =>
  type === GroupMessageType.systemPersonal || (type === GroupMessageType.system && meta.addedMemberId === userId)

export const receiveMessage = (deps: GroupChatsDeps) => (record: GroupMessageRecord, label: string) => {
  const message = messageAdapter(record)
  const { groupId, number } = message
  const { groups, user } = deps.getState()
  if (!(groupId in groups)) return
  deps.inHistory(groupId, (history) => {
    deps.addMessage(label, { history, message })
    deps.setLastMessage(label, { message })
    if (isAboutJoining(message, user.id)) deps.setSeenMessageNumber(label, { groupId, number })
    deps.persist(groupId)
  })
}

/** The newest message left; nothing when more may have come unheard. */
const newestLeft = ({ messages, span }: GroupHistory) => {
  const [key = ''] = messages.newest(messages.unsettled.size + 1).filter((key) => !messages.unsettled.has(key))
  return span.isUpToDate ? messages.get(key) : undefined
}

export const followGroups = (deps: GroupChatsDeps, { readGroups, readMembers }: Reads) => {
  /** An event about a message doesn't say in which group it is. */
  const withMessage = (messageId: string, change: (history: GroupHistory) => void) => {
    const { groups, groupMessages } = deps.getState()
    for (const history of groupMessages.values()) {
      const isHeld = findMessage(history, messageId) !== undefined
      change(history)
      if (isHeld) deps.persist(history.groupId)
    }
    return Object.values(groups).find(({ lastMessage }) => lastMessage?.id === messageId)
  }

  return [
    onEvent(JSONRPCEvents.MessageCreated, ({ message }, label) => receiveMessage(deps)(message, label)),

    onEvent(JSONRPCEvents.MessageUpdated, ({ updates }, label) => {
      for (const { messageId, changes } of updates) {
        const { text, references } = messageAdapter(changes)
        const fields = { ...(text && { text }), ...(changes.references && { references }) }
        const group = withMessage(messageId, (history) => deps.editMessage(label, { history, id: messageId, fields }))
        if (group?.lastMessage) deps.setLastMessage(label, { message: { ...group.lastMessage, ...fields } })
      }
    }),

    onEvent(JSONRPCEvents.MessageRemoved, ({ messageIds }, label) => {
      for (const messageId of messageIds) {
        const group = withMessage(messageId, (history) => deps.removeMessage(label, { history, id: messageId }))
        if (!group) continue
        const history = deps.getState().groupMessages.get(group.groupId)
        const lastMessage = history && newestLeft(history)
        if (lastMessage) deps.replaceLastMessage(label, { groupId: group.groupId, lastMessage })
        else readGroups()
      }
    }),

    onEvent(JSONRPCEvents.MemberAdded, ({ groupId, memberId, member, group }, label) => {
      const { groups, groupMembers, user } = deps.getState()
      if (!groupId) return
      if (memberId !== user.id) {
        const added = member && memberAdapter(member)
        if (added) deps.setGroupMembers(label, { groupId, ...withMember(groupMembers[groupId] ?? noMembers, added) })
        return
      }
      if (group && !(groupId in groups)) deps.addGroup(label, { group: groupAdapter(group) })
      readGroups()
    }),

    onEvent(JSONRPCEvents.MemberRemoved, ({ groupId, memberId }, label) => {
      const { groupMembers, user } = deps.getState()
      if (!groupId || !memberId) return
      if (memberId === user.id) {
        deps.leaveGroup(label, { groupId, userId: deps.getCurrentUserId() })
        return readGroups()
      }
      const members = groupMembers[groupId] ?? noMembers
      const known = memberWithChatId(members, memberId)
      if (known) deps.setGroupMembers(label, { groupId, ...withoutMember(members, known.userId) })
      else readMembers(groupId)
    }),

    onEvent(JSONRPCEvents.GroupRemoved, ({ groupId }, label) => {
      deps.removeGroup(label, { groupId })
      readGroups()
    }),
  ]
}
