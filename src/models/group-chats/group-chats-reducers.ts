import type { BehaviorSubject } from 'rxjs'
import { createReducer, LoadState } from '@/core/framework'
import { createMutatingReducer } from '@/models/chat/create-mutating-reducer'
import { toErrorRecord } from './group-chats-error'
import type { GroupChatsState, GroupChatUser } from './group-chats-state'
import * as state from './group-chats-state'
import * as history from './group-history-changes'
import type { GroupMembersRecord } from './group-members'
import { emptyGroupMembers } from './group-members'

const setUser = (before: GroupChatsState, signedIn: { user: GroupChatUser; jwt: string }): GroupChatsState => ({
  ...before,
  ...signedIn,
})

/** Sets the user's tags. If `userTags` is undefined, the request has failed, and the previous tags stay. */
const setUserTags = (before: GroupChatsState, { userTags }: { userTags?: readonly string[] }): GroupChatsState => ({
  ...before,
  userTags: userTags ?? before.userTags,
  userTagsLoadState: userTags ? LoadState.Fulfilled : LoadState.Rejected,
})

const setGroupMembers = (
  before: GroupChatsState,
  { groupId, ...members }: { groupId: string } & Partial<GroupMembersRecord>,
): GroupChatsState => ({
  ...before,
  groupMembers: {
    ...before.groupMembers,
    [groupId]: { ...(before.groupMembers[groupId] ?? emptyGroupMembers), ...members },
  },
})

const addGroupMate = (before: GroupChatsState, { groupId, userId }: { groupId: string; userId: string }) => ({
  ...before,
  groupMates: { ...before.groupMates, [userId]: groupId },
})

const setOpenGroup = (before: GroupChatsState, { groupId }: { groupId: string }): GroupChatsState => ({
  ...before,
  openGroupId: groupId,
})

const setError = (before: GroupChatsState, { error }: { error: unknown }): GroupChatsState => ({
  ...before,
  error: toErrorRecord(error),
})
const resetError = ({ error: _, ...before }: GroupChatsState): GroupChatsState => before

export const createGroupChatsReducers = (subject: BehaviorSubject<GroupChatsState>) => ({
  setUser: createReducer('group-chats.set-user', setUser, subject),
  setUserTags: createReducer('group-chats.set-user-tags', setUserTags, subject),

  setGroups: createReducer('group-chats.set-groups', state.setGroups, subject),
  setAvailableGroups: createReducer('group-chats.set-available-groups', state.setAvailableGroups, subject),
  addGroup: createReducer('group-chats.add-group', state.joinGroup, subject),
  removeGroup: createReducer('group-chats.remove-group', state.removeGroupFromState, subject),
  leaveGroup: createReducer('group-chats.add-available-group', state.leaveGroup, subject),
  setSeenMessageNumber: createReducer('group-chats.set-seen-message-number', state.setSeenMessageNumber, subject),
  setLastMessage: createReducer('group-chats.set-last-message', state.setLastMessage, subject),
  replaceLastMessage: createReducer('group-chats.replace-last-message', state.replaceLastMessage, subject),
  setGroupMembers: createReducer('group-chats.set-group-members', setGroupMembers, subject),
  addGroupMate: createReducer('group-chats.add-group-mate', addGroupMate, subject),
  setOpenGroup: createReducer('group-chats.set-open-group', setOpenGroup, subject),

  addMessage: createMutatingReducer('group-chats.add-message', history.addMessage, subject),
  confirmMessage: createMutatingReducer('group-chats.update-local-message', history.replaceUnsentMessage, subject),
  mergePage: createMutatingReducer('group-chats.set-messages', history.mergeGroupMessagesPage, subject),
  updateMessage: createMutatingReducer('group-chats.set-message-local-data', history.updateMessage, subject),
  updateProgress: createMutatingReducer('group-chats.update-progress', history.updateProgress, subject),
  editMessage: createMutatingReducer('group-chats.edit-message', history.editMessage, subject),
  removeMessage: createMutatingReducer('group-chats.remove-message', history.removeMessage, subject),
  setLoads: createMutatingReducer('group-chats.set-group-messages-load-state', history.setMessagesLoadStates, subject),
  settleNewest: createMutatingReducer(
    'group-chats.settle-newest-messages',
    history.setNewestMessagesLoadState,
    subject,
  ),
  markOutdated: createMutatingReducer('group-chats.doubt-messages', history.markMessagesOutdated, subject),

  setError: createReducer('group-chats.set-error', setError, subject),
  resetError: createReducer<GroupChatsState>('group-chats.reset-error', resetError, subject),
  /** Emits the state after messages were loaded from storage, or removed. */
  tell: createReducer<GroupChatsState>('group-chats.tell', (before) => ({ ...before }), subject),
  reset: createReducer<GroupChatsState>(
    'group-chats.reset',
    ({ groupMessages }) => ({ ...state.initialGroupChats, groupMessages }),
    subject,
  ),
})
