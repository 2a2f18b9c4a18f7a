import { LoadState } from '@/core/framework'
import { type ChatGroup, toJoinableGroup } from './chat-group'
import type { GroupChatsError } from './group-chats-error'
import type { GroupHistory } from './group-history'
import { emptyGroupMembers, type GroupMembersRecord, removeGroupMember } from './group-members'
import { type GroupChatMessage, GroupMessageType } from './group-message'

type ById<T> = Readonly<Record<string, T>>

/** The user's profile on the server of the group chats. */
export interface GroupChatUser {
  /** The user's id in the group chats. Empty until the user signs in to the group chats for the first time. */
  id: string
  name: string
  picture: string
  roles: readonly string[]
}

export interface GroupChatsState {
  user: GroupChatUser
  /** The token for uploads. Empty until the user is signed in to the group chats. */
  jwt: string
  userTags: readonly string[]
  /** The state of the request for the user's tags since the launch. */
  userTagsLoadState: LoadState
  /** The groups that the user is in, by id. */
  groups: ById<ChatGroup>
  groupsIds: readonly string[]
  /** Whether the user has left a group since the sign-in, or a group of the user has ended. */
  hasLeftGroup: boolean
  /** The groups that the user may join, by id. */
  availableGroups: ById<ChatGroup>
  availableGroupsIds: readonly string[]
  /** The number of the first message that the user may read, by group id. */
  groupsRequestFromNumber: ById<number>
  groupMembers: ById<GroupMembersRecord>
  /**
   * People whom `findGroupMate` has found in one of the user's groups. The key is the person's id, the value is the
   * group's id.
   */
  groupMates: ById<string>
  groupMessages: ReadonlyMap<string, GroupHistory>
  /** The id of the group whose chat was opened most recently. */
  openGroupId?: string
  /** The newest error. `resetError` removes it. */
  error?: { type: GroupChatsError; message?: string }
}

export const initialGroupChats: Omit<GroupChatsState, 'groupMessages'> = {
  user: { id: '', name: '', picture: '', roles: [] },
  jwt: '',
  userTags: [],
  userTagsLoadState: LoadState.Initial,
  groups: {},
  groupsIds: [],
  hasLeftGroup: false,
  availableGroups: {},
  availableGroupsIds: [],
  groupsRequestFromNumber: {},
  groupMembers: {},
  groupMates: {},
}

const without = <T>(records: ById<T>, id: string): ById<T> => {
  const { [id]: _, ...others } = records
  return others
}
const byId = (groups: readonly ChatGroup[]) => Object.fromEntries(groups.map((group) => [group.groupId, group]))
const numberOf = (message?: GroupChatMessage) => message?.number ?? 0

/** Whether the phone knows that a person is in one of the user's groups. */
export const isGroupMate = ({ groups, groupsIds, groupMembers, groupMates }: GroupChatsState, userId: string) =>
  (groupMates[userId] ?? '') in groups || groupsIds.some((groupId) => userId in (groupMembers[groupId]?.members ?? {}))

/** Whether the message is about the user's joining, or is the greeting after it. */
const tellsOfJoining = (message: GroupChatMessage | undefined, { user }: GroupChatsState) =>
  message?.type === GroupMessageType.systemPersonal || message?.meta.addedMemberId === user.id

/**
 * Returns the number of the message if it never counts as unread, for example because the user wrote it. Otherwise
 * returns 0.
 */
const knownNumberOf = (message: GroupChatMessage | undefined, state: GroupChatsState) =>
  tellsOfJoining(message, state) || message?.senderId === state.user.id ? numberOf(message) : 0

/** Returns the number of unread messages since the user joined. */
export const countUnreadMessages = ({ groups, groupsRequestFromNumber }: GroupChatsState, groupId: string) => {
  const { lastMessage, seenMessageNumber = 0, knownNumber = 0 } = groups[groupId] ?? {}
  const beforeJoining = (groupsRequestFromNumber[groupId] ?? 1) - 1
  return Math.max(0, numberOf(lastMessage) - Math.max(seenMessageNumber, knownNumber, beforeJoining))
}

export interface FetchedGroups {
  groups: readonly ChatGroup[]
  /** Whether these are all of the user's groups. */
  isAll: boolean
  /** The state when the groups were requested. It shows which groups have changed since then. */
  before: GroupChatsState
}

/** Returns a group's newest message: the fetched one, or the one on this phone if that is more up to date. */
const lastMessageOf = (listed: ChatGroup, held?: ChatGroup, former?: ChatGroup) => {
  const isNews = held !== undefined && held.lastMessage !== former?.lastMessage
  const lastKnown = Math.max(numberOf(held?.lastMessage), numberOf(former?.lastMessage))
  return isNews && numberOf(listed.lastMessage) <= lastKnown ? held.lastMessage : listed.lastMessage
}

/** After the user has joined a group, returns the number of the first message that the user may read. */
const firstReadable = ({ lastMessage }: ChatGroup) =>
  numberOf(lastMessage) + (lastMessage?.type === GroupMessageType.systemPersonal ? 0 : 1)

/** Merges the server's list of the user's groups into the state. */
export const setGroups = (
  state: GroupChatsState,
  { groups: listed, isAll, before }: FetchedGroups,
): GroupChatsState => {
  const merged = listed.flatMap((group) => {
    const { groupId } = group
    const held = state.groups[groupId]
    const former = before.groups[groupId]
    if (former && !held) return [] // the user is no longer in this group
    const seenMessageNumber = Math.max(group.seenMessageNumber ?? 0, held?.seenMessageNumber ?? 0)
    const knownNumber = Math.max(held?.knownNumber ?? 0, knownNumberOf(group.lastMessage, state))
    return [{ ...group, seenMessageNumber, knownNumber, lastMessage: lastMessageOf(group, held, former) }]
  })
  const groups = byId(merged)
  const others = state.groupsIds.filter((id) => !(id in groups) && !(isAll && id in before.groups))
  const justJoined = merged.filter(
    ({ groupId, lastMessage }) =>
      groupId in before.availableGroups &&
      !(groupId in state.groupsRequestFromNumber) &&
      // Only such a message shows the number of the first message that the user may read.
      tellsOfJoining(lastMessage, state),
  )
  const groupsIds = [...merged.map(({ groupId }) => groupId), ...others]
  return {
    ...state,
    hasLeftGroup: state.hasLeftGroup || state.groupsIds.some((id) => !groupsIds.includes(id)),
    groups: { ...groups, ...Object.fromEntries(others.map((id) => [id, state.groups[id] as ChatGroup])) },
    groupsIds,
    availableGroups: Object.fromEntries(Object.entries(state.availableGroups).filter(([id]) => !(id in groups))),
    availableGroupsIds: state.availableGroupsIds.filter((id) => !(id in groups)),
    groupsRequestFromNumber: {
      ...state.groupsRequestFromNumber,
      ...Object.fromEntries(justJoined.map((group) => [group.groupId, firstReadable(group)])),
    },
  }
}

/** Sets the groups that the user may join. `before` is the state when the request was sent. */
export const setAvailableGroups = (
  state: GroupChatsState,
  { groups, before }: { groups: readonly ChatGroup[]; before: GroupChatsState },
): GroupChatsState => {
  const joinable = groups.filter(({ groupId }) => !(groupId in state.groups))
  const leftSince = state.availableGroupsIds.filter((id) => !(id in before.availableGroups))
  const all = [...joinable, ...leftSince.flatMap((id) => state.availableGroups[id] ?? [])]
  const availableGroups = byId(all)
  const isThere = ([groupId]: [string, unknown]) => groupId in state.groups || groupId in availableGroups
  return {
    ...state,
    availableGroups,
    availableGroupsIds: [...new Set(all.map(({ groupId }) => groupId))],
    groupMembers: Object.fromEntries(Object.entries(state.groupMembers).filter(isThere)),
  }
}

/** Adds a group to the user's groups. The group's `lastMessage` was written before the user joined. */
export const joinGroup = (state: GroupChatsState, { group }: { group: ChatGroup }): GroupChatsState => {
  const { groupId } = group
  return {
    ...state,
    groups: { ...state.groups, [groupId]: group },
    groupsIds: [groupId, ...state.groupsIds.filter((id) => id !== groupId)],
    availableGroups: without(state.availableGroups, groupId),
    availableGroupsIds: state.availableGroupsIds.filter((id) => id !== groupId),
    groupsRequestFromNumber: { ...state.groupsRequestFromNumber, [groupId]: numberOf(group.lastMessage) + 1 },
  }
}

/** Removes a group from the user's groups. */
export const removeGroupFromState = (state: GroupChatsState, { groupId }: { groupId: string }): GroupChatsState => ({
  ...state,
  hasLeftGroup: state.hasLeftGroup || groupId in state.groups,
  groups: without(state.groups, groupId),
  groupsIds: state.groupsIds.filter((id) => id !== groupId),
  groupsRequestFromNumber: without(state.groupsRequestFromNumber, groupId),
})

/** Moves a group from the user's groups to the groups that the user may join. */
export const leaveGroup = (state: GroupChatsState, { groupId, userId }: { groupId: string; userId: string }) => {
  const group = state.groups[groupId]
  if (!group) return state
  return {
    ...removeGroupFromState(state, { groupId }),
    availableGroups: { ...state.availableGroups, [groupId]: toJoinableGroup(group) },
    availableGroupsIds: [...state.availableGroupsIds.filter((id) => id !== groupId), groupId],
    groupMembers: {
      ...state.groupMembers,
      [groupId]: removeGroupMember(state.groupMembers[groupId] ?? emptyGroupMembers, userId),
    },
  }
}

const changeGroup = (state: GroupChatsState, groupId: string, fields: Partial<ChatGroup>): GroupChatsState => {
  const group = state.groups[groupId]
  return group ? { ...state, groups: { ...state.groups, [groupId]: { ...group, ...fields } } } : state
}

/** Sets the number of the newest message that the user has read. This number never goes down. */
export const setSeenMessageNumber = (
  state: GroupChatsState,
  { groupId, number }: { groupId: string; number: number },
) =>
  number > (state.groups[groupId]?.seenMessageNumber ?? 0)
    ? changeGroup(state, groupId, { seenMessageNumber: number })
    : state

/** Sets a group's newest message. Ignores messages that are older than the current one. */
export const setLastMessage = (state: GroupChatsState, { message }: { message: GroupChatMessage }) => {
  const { groupId, number } = message
  const { lastMessage, knownNumber = 0 } = state.groups[groupId] ?? {}
  if (number < numberOf(lastMessage)) return state
  return changeGroup(state, groupId, {
    lastMessage: message,
    knownNumber: Math.max(knownNumber, knownNumberOf(message, state)),
  })
}

/** Sets a group's newest message after the previous one was removed. */
export const replaceLastMessage = (
  state: GroupChatsState,
  { groupId, lastMessage }: { groupId: string; lastMessage: GroupChatMessage },
) => changeGroup(state, groupId, { lastMessage })
