import { LoadState } from '@/core/framework'
import { type ChatGroup, toJoinableGroup } from './chat-group'
import type { GroupChatsError } from './group-chats-error'
import type { GroupHistory } from './group-history'
import { emptyGroupMembers, type GroupMembersRecord, removeGroupMember } from './group-members'
import { type GroupChatMessage, GroupMessageType } from './group-message'

type ById<T> = Readonly<Record<string, T>>

/** The signed-in user as the group chats know them. */
export interface GroupChatUser {
  /** Empty until the first sign-in there. */
  id: string
  name: string
  picture: string
  roles: readonly string[]
}

export interface GroupChatsState {
  user: GroupChatUser
  /** For uploads. Empty until this run's sign-in. */
  jwt: string
  userTags: readonly string[]
  /** Whether the tags have been read in this run. */
  userTagsLoadState: LoadState
  /** The user's own groups. */
  groups: ById<ChatGroup>
  groupsIds: readonly string[]
  /** The user has been in one of which they are no member any more. */
  hasLeftGroup: boolean
  /** Those that may be joined. */
  availableGroups: ById<ChatGroup>
  availableGroupsIds: readonly string[]
  /** The number of the first message that the user may read. */
  groupsRequestFromNumber: ById<number>
  groupMembers: ById<GroupMembersRecord>
  /** In which group somebody was found of whom no page of members has told. */
  groupMates: ById<string>
  groupMessages: ReadonlyMap<string, GroupHistory>
  /** The chat that was looked at last. */
  openGroupId?: string
  /** The last failure, until somebody has dealt with it. */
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

/** Whether somebody is in one of the user's groups, as far as that is known. */
export const isGroupMate = ({ groups, groupsIds, groupMembers, groupMates }: GroupChatsState, userId: string) =>
  (groupMates[userId] ?? '') in groups || groupsIds.some((groupId) => userId in (groupMembers[groupId]?.members ?? {}))

/** The notice that the user has joined, or the greeting after it. */
const tellsOfJoining = (message: GroupChatMessage | undefined, { user }: GroupChatsState) =>
  message?.type === GroupMessageType.systemPersonal || message?.meta.addedMemberId === user.id

/** Whoever writes has read what stands above, and knows of the own joining. */
const knownNumberOf = (message: GroupChatMessage | undefined, state: GroupChatsState) =>
  tellsOfJoining(message, state) || message?.senderId === state.user.id ? numberOf(message) : 0

/** Messages that the user hasn't read. Those from before the joining aren't for them. */
export const countUnreadMessages = ({ groups, groupsRequestFromNumber }: GroupChatsState, groupId: string) => {
  const { lastMessage, seenMessageNumber = 0, knownNumber = 0 } = groups[groupId] ?? {}
  const beforeJoining = (groupsRequestFromNumber[groupId] ?? 1) - 1
  return Math.max(0, numberOf(lastMessage) - Math.max(seenMessageNumber, knownNumber, beforeJoining))
}

export interface FetchedGroups {
  groups: readonly ChatGroup[]
  /** Whether the user has no others. */
  isAll: boolean
  /** The state when they were asked for: what has changed since is newer. */
  before: GroupChatsState
}

/** What was heard since the list was asked for is newer, unless the list ends with a later message still. */
const lastMessageOf = (listed: ChatGroup, held?: ChatGroup, former?: ChatGroup) => {
  const isNews = held !== undefined && held.lastMessage !== former?.lastMessage
  const lastKnown = Math.max(numberOf(held?.lastMessage), numberOf(former?.lastMessage))
  return isNews && numberOf(listed.lastMessage) <= lastKnown ? held.lastMessage : listed.lastMessage
}

/** The first number after the joining. The user's greeting may be the last message already. */
const firstReadable = ({ lastMessage }: ChatGroup) =>
  numberOf(lastMessage) + (lastMessage?.type === GroupMessageType.systemPersonal ? 0 : 1)

/** The user's groups as the service lists them. */
export const setGroups = (
  state: GroupChatsState,
  { groups: listed, isAll, before }: FetchedGroups,
): GroupChatsState => {
  const merged = listed.flatMap((group) => {
    const { groupId } = group
    const held = state.groups[groupId]
    const former = before.groups[groupId]
    if (former && !held) return [] // the user has left it since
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
      tellsOfJoining(lastMessage, state), // else others have written since, and nobody knows from where on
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

/** `before`: the state when they were asked for. */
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

/** The user is in the group from now on. `group`: as it was before. */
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

/** The group is no longer one of the user's. */
export const removeGroupFromState = (state: GroupChatsState, { groupId }: { groupId: string }): GroupChatsState => ({
  ...state,
  hasLeftGroup: state.hasLeftGroup || groupId in state.groups,
  groups: without(state.groups, groupId),
  groupsIds: state.groupsIds.filter((id) => id !== groupId),
  groupsRequestFromNumber: without(state.groupsRequestFromNumber, groupId),
})

/** The user may join it again. */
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

/** It never goes down. */
export const setSeenMessageNumber = (
  state: GroupChatsState,
  { groupId, number }: { groupId: string; number: number },
) =>
  number > (state.groups[groupId]?.seenMessageNumber ?? 0)
    ? changeGroup(state, groupId, { seenMessageNumber: number })
    : state

/** A newer message, or the same one changed. */
export const setLastMessage = (state: GroupChatsState, { message }: { message: GroupChatMessage }) => {
  const { groupId, number } = message
  const { lastMessage, knownNumber = 0 } = state.groups[groupId] ?? {}
  if (number < numberOf(lastMessage)) return state
  return changeGroup(state, groupId, {
    lastMessage: message,
    knownNumber: Math.max(knownNumber, knownNumberOf(message, state)),
  })
}

/** The last one is gone. */
export const replaceLastMessage = (
  state: GroupChatsState,
  { groupId, lastMessage }: { groupId: string; lastMessage: GroupChatMessage },
) => changeGroup(state, groupId, { lastMessage })
