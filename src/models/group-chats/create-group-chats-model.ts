import isEqual from 'fast-deep-equal'
import { type Observable, of } from 'rxjs'
import { createSelectors, LoadState, startActions } from '@/core/framework'
import { isRecord } from '@/core/utilities/is-record'
import { signedOut$ } from '@/models/auth/auth-news'
import { createGroupChatsDeps } from './create-group-chats-deps'
import { hasOldestMessage } from './fetching'
import { type GroupChatsApi, groupChatsApi } from './group-chats-api'
import type { GroupChatsModelOptions } from './group-chats-deps'
import { countUnreadMessages, type GroupChatsState, isGroupMate } from './group-chats-state'
import type { GroupFetchKind } from './group-history'
import type { GroupChatMessage } from './group-message'
import { keepGroupChatsUpToDate } from './keep-group-chats-up-to-date'
import { editMessageAction } from './use-cases/edit-message'
import { findGroupMateAction } from './use-cases/find-group-mate'
import {
  getGroupMembersAction,
  getGroupMembersFilteredAction,
  getRandomGroupMembersAction,
} from './use-cases/get-group-members'
import { getNewMessagesAction, getPreviousMessagesAction } from './use-cases/get-messages'
import { getMyGroupAction } from './use-cases/get-my-group'
import { joinGroupFromLinkAction } from './use-cases/join-group-from-link'
import { joinGroupAction, leaveGroupAction } from './use-cases/membership'
import { removeMessagesAction } from './use-cases/remove-messages'
import { reportMessageAction } from './use-cases/report-message'
import { sendPhotoAction, sendVideoAction } from './use-cases/send-media'
import { sendGifAction, sendMessageAction } from './use-cases/send-message'
import { setMessageLinkPreviewDataAction } from './use-cases/set-message-link-preview-data'
import { setSeenMessageNumberAction } from './use-cases/set-seen-message-number'
import { authorizeAction, getMyTagsAction, resetAction } from './use-cases/sign-in'

const noMessages: readonly string[] = []
const noMessage$ = of(undefined)

const loadOf =
  (read: GroupFetchKind) =>
  ({ groupMessages }: GroupChatsState, groupId: string) =>
    groupMessages.get(groupId)?.loads[read] ?? LoadState.Initial

/** Creates the model of the group chats, which have their own server. */
export const createGroupChatsModel = (partners: GroupChatsModelOptions, api: GroupChatsApi = groupChatsApi) => {
  const { subject, stream, current, deps, storing } = createGroupChatsDeps(partners, api)
  const actions = {
    authorize: authorizeAction,
    getMyTags: getMyTagsAction,
    getMyGroup: getMyGroupAction,
    getGroupMembers: getGroupMembersAction,
    getGroupMembersFiltered: getGroupMembersFilteredAction,
    getRandomGroupMembers: getRandomGroupMembersAction,
    findGroupMate: findGroupMateAction,
    getNewMessages: getNewMessagesAction,
    getPreviousMessages: getPreviousMessagesAction,
    sendMessage: sendMessageAction,
    sendGif: sendGifAction,
    sendPhoto: sendPhotoAction,
    sendVideo: sendVideoAction,
    editMessage: editMessageAction,
    removeMessages: removeMessagesAction,
    reportMessage: reportMessageAction,
    setSeenMessageNumber: setSeenMessageNumberAction,
    setMessageLinkPreviewData: setMessageLinkPreviewDataAction,
    joinGroup: joinGroupAction,
    enterGroup: joinGroupFromLinkAction,
    leaveGroup: leaveGroupAction,
    reset: resetAction,
  }
  const running = startActions(deps, actions)
  running.add(storing)
  running.add(keepGroupChatsUpToDate(deps))
  running.add(signedOut$.subscribe(() => deps.reset('auth.logout')))

  const selectors = createSelectors(
    subject,
    {
      user: ({ user }) => user,
      userTags: ({ userTags }) => userTags,
      /** The groups that the user is in. */
      groups: ({ groups }) => groups,
      groupsIds: ({ groupsIds }) => groupsIds,
      getGroupById: ({ groups }, groupId) => groups[groupId],
      /** A group without its newest message, so that the stream `groupDetails$` doesn't emit for each new message. */
      groupDetails: ({ groups, availableGroups }, groupId) => {
        const group = groups[groupId] ?? availableGroups[groupId]
        if (!group) return
        const { lastMessage: _, seenMessageNumber: __, knownNumber: ___, ...details } = group
        return details
      },
      hasLeftGroup: ({ hasLeftGroup }) => hasLeftGroup,
      availableGroups: ({ availableGroups }) => availableGroups,
      availableGroupsIds: ({ availableGroupsIds }) => availableGroupsIds,
      availableGroupsWithIds: ({ availableGroups, availableGroupsIds }) => ({ availableGroups, availableGroupsIds }),
      getAvailableGroupById: ({ availableGroups }, groupId) => availableGroups[groupId],
      groupsRequestFromNumber: ({ groupsRequestFromNumber }) => groupsRequestFromNumber,
      unreadMessages: countUnreadMessages,
      groupMembers: ({ groupMembers }) => groupMembers,
      isGroupMate,
      membersOfGroup: ({ groupMembers }, groupId) => groupMembers[groupId],

      /** The keys of a group's messages, newest first. */
      messagesIds: ({ groupMessages }, groupId) => groupMessages.get(groupId)?.messages.keys ?? noMessages,
      groupMessagesInitialLoadState: loadOf('initial'),
      groupMessagesRefreshState: loadOf('refresh'),
      groupPreviousMessagesLoadState: loadOf('previous'),
      allMessagesLoaded: ({ groupMessages, groupsRequestFromNumber }, groupId) => {
        const history = groupMessages.get(groupId)
        return history !== undefined && hasOldestMessage(history, groupsRequestFromNumber[groupId])
      },
      error: ({ error }) => error,
    },
    { isEqual: (before, after) => before === after || (isRecord(before) && isEqual(before, after)) },
  )

  return {
    store: { groupChats: current, groupChats$: stream },
    selectors: Object.assign(selectors, {
      /**
       * Emits the message now and after each change, or undefined if the message isn't loaded. If the chat isn't in
       * memory, emits undefined and completes.
       */
      message$: (groupId: string, key: string): Observable<GroupChatMessage | undefined> =>
        subject.value.groupMessages.get(groupId)?.messages.message$(key) ?? noMessage$,
    }),
    actions: { ...actions, resetError: () => deps.resetError('group-chats.reset-error') },
    dispose: () => running.unsubscribe(),
  }
}
