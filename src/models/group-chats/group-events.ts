import { createGroupEventListener, JSONRPCEvents } from '@/api/group-chat'
import type { GroupMessageRecord } from '@/api/rest/records'
import { isRecord } from '@/core/utilities/is-record'
import { groupAdapter } from './chat-group'
import type { GroupChatsDeps } from './group-chats-deps'
import {
  addGroupMember,
  emptyGroupMembers,
  findMemberByGroupChatId,
  memberAdapter,
  removeGroupMember,
} from './group-members'
import { messageAdapter, parseMessageEdit } from './group-message'
import { findGroupByLastMessage, forEachLoadedGroup, removeLocalMessages } from './remove-local-messages'

const onEvent = createGroupEventListener('group-chats')

interface Reads {
  /** Fetches the user's groups again. */
  readGroups: () => void
  /** Fetches the first page of the group's members again. */
  readMembers: (groupId: string) => void
}

export const receiveMessage = (deps: GroupChatsDeps) => (record: GroupMessageRecord, label: string) => {
  const message = messageAdapter(record)
  const { groupId } = message
  if (!(groupId in deps.getState().groups)) return
  deps.inHistory(groupId, (history) => {
    deps.addMessage(label, { history, message })
    deps.setLastMessage(label, { message })
    deps.persist(groupId)
  })
}

export const subscribeToGroupEvents = (deps: GroupChatsDeps, { readGroups, readMembers }: Reads) => {
  return [
    onEvent(JSONRPCEvents.MessageCreated, ({ message }, label) => receiveMessage(deps)(message, label)),

    onEvent(JSONRPCEvents.MessageUpdated, ({ updates }, label) => {
      for (const { messageId, changes = {} } of updates.filter(isRecord)) {
        const fields = parseMessageEdit(changes)
        forEachLoadedGroup(deps, messageId, (history) => deps.editMessage(label, { history, id: messageId, fields }))
        const { lastMessage } = findGroupByLastMessage(deps, messageId) ?? {}
        if (lastMessage) deps.setLastMessage(label, { message: { ...lastMessage, ...fields } })
      }
    }),

    onEvent(JSONRPCEvents.MessageRemoved, ({ messageIds }, label) => {
      if (!removeLocalMessages(deps, messageIds, label)) readGroups()
    }),

    onEvent(JSONRPCEvents.MemberAdded, ({ groupId, memberId, member, group }, label) => {
      const { groups, groupMembers, user } = deps.getState()
      if (!groupId) return
      const added = member && memberAdapter(member)
      if (added)
        deps.setGroupMembers(label, { groupId, ...addGroupMember(groupMembers[groupId] ?? emptyGroupMembers, added) })
      if (memberId !== user.id) return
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
      const members = groupMembers[groupId] ?? emptyGroupMembers
      const known = findMemberByGroupChatId(members, memberId)
      if (known) deps.setGroupMembers(label, { groupId, ...removeGroupMember(members, known.userId) })
      else readMembers(groupId)
    }),

    onEvent(JSONRPCEvents.GroupRemoved, ({ groupId }, label) => {
      deps.removeGroup(label, { groupId })
      readGroups()
    }),
  ]
}
