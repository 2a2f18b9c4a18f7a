import { defer, map, timeout } from 'rxjs'
import { GCConnection, JSONRPCMethods, JSONRPCVersion } from '@/api/group-chat'
import { api } from '@/api/rest'
import { path } from '@/api/rest/path'
import type {
  GroupChatPerson,
  GroupMember,
  GroupMessageRecord,
  GroupMessageReport,
  GroupRecord,
  JoinableGroup,
  UploadedGroupFile,
} from '@/api/rest/records'
import type { UploadRequest } from '@/api/rest/send-request'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { getCurrentHost } from '@/core/configuration'
import { addHttpScheme } from '@/core/hosts'
import { SECOND } from '@/core/utilities/duration'
import { randomUUID } from '@/platform/device/random-uuid'
import { GroupChatsError, GroupChatsFailure } from './group-chats-error'
import type { GroupMessageReference } from './group-message'

export const GET_MY_GROUP_REQUEST_PAGE_SIZE = 20

/** The maximum number of messages on a page. */
export const MESSAGES_PAGE_SIZE = 50

const partsOfGroups = [
  'seenMessageNumber',
  'mentions',
  'lastMessage',
  'lastMessage.sender',
  'lastMessage.reactions',
  'lastMessage.reactions.user',
  'lastMessage.meta.addedMember',
  'lastMessage.meta.replyMessage',
]

const groupsIn = <T>({ groups }: { groups?: T[] }) => {
  if (!Array.isArray(groups)) throw new Error('The answer has no groups')
  return groups
}

const GATEWAY_ERRORS = new Set([502, 504])
const LONGEST_WRITE = 15 * SECOND

/** Sends a change to the server. Fails if the response has no result, or takes too long. */
const write = <Result>(method: JSONRPCMethods, params: object) =>
  defer(() => api.groupmessages.post$({ jsonrpc: JSONRPCVersion, id: randomUUID(), method, params })).pipe(
    map(({ status, response }) => {
      if (status === 406) throw new GroupChatsFailure(GroupChatsError.ExplicitContent)
      // The request may have succeeded. So this isn't a `GroupChatsFailure`, which means that nothing has changed.
      if (GATEWAY_ERRORS.has(status)) throw new Error(`Status ${status}`)
      if (status !== 200 || !response?.result) {
        throw new GroupChatsFailure(GroupChatsError.Unknown, response?.error ?? `Status ${status}`)
      }
      return response.result as Result
    }),
    timeout(LONGEST_WRITE),
  )

/** Removes the paths on this phone from the files of a message, to send them to the server. */
const asSent = (references: readonly GroupMessageReference[]) =>
  references.map(({ mimeType, reference }) => ({ mimeType, reference }))

const mediaAddress = (groupId: string, { hash }: Partial<UploadedGroupFile> = {}) => {
  if (!hash) throw new Error('The upload has no name')
  return addHttpScheme(getCurrentHost('groupChatsMedia')) + path`/groups/${groupId}/${hash}`
}

interface Sent {
  groupId: string
  senderId: string
  text: string
  references: readonly GroupMessageReference[]
  meta?: object
}

export const groupChatsApi = {
  apiGetJWT: () => api.identity().common.get$().pipe(withNetworkTimeout()),
  apiSignIn: (jwt: string) =>
    GCConnection.authorize<Partial<GroupChatPerson> & { roles?: string[] }>(JSONRPCMethods.Authorize, { jwt }),
  apiGetTags: (me: string) => api.user(me).tags.groupmessages.get$().pipe(withNetworkTimeout()),

  /** Fetches a page of the user's groups, sorted by newest message. The first page is 1. */
  apiGetMyGroups: async (userId: string, page: number) => {
    const params = { userId, page, pageSize: GET_MY_GROUP_REQUEST_PAGE_SIZE, enrich: partsOfGroups }
    return groupsIn(await GCConnection.request<{ groups?: GroupRecord[] }>(JSONRPCMethods.GetMyGroups, params))
  },
  apiGetAvailableGroups: (me: string) =>
    api.groupmessages
      .users(me)
      .availableGroups.get$()
      .pipe(withNetworkTimeout(), map(groupsIn<JoinableGroup>)),
  apiGetMessages: async (groupId: string, numberFrom: number, pageSize: number) => {
    const params = { groupId, numberFrom, pageSize, enrich: ['user', 'meta.addedMember', 'meta.replyMessage'] }
    const answer = await GCConnection.request<{ list?: GroupMessageRecord[] }>(JSONRPCMethods.GetMessages, params)
    return answer.list
  },
  apiSetSeenMessageNumber: (userId: string, groupId: string, messageNumber: number) =>
    GCConnection.request<object>(JSONRPCMethods.SetSeenMessage, { userId, groupId, messageNumber }),

  apiGetGroupMembersCount: (groupId: string) =>
    api.groupmessages
      .group(groupId)
      .members.count.get$()
      .pipe(
        withNetworkTimeout(),
        map(({ count }) => count ?? 0),
      ),
  apiGetGroupMembers: (
    groupId: string,
    query: Parameters<ReturnType<typeof api.groupmessages.group>['members']['get$']>[0],
  ) =>
    api.groupmessages
      .group(groupId)
      .members.get$(query)
      .pipe(
        withNetworkTimeout(),
        map(({ users }: { users?: GroupMember[] }) => users ?? []),
      ),

  apiCreateMessage: ({ groupId, senderId, text, references, meta }: Sent) =>
    write<GroupMessageRecord>(JSONRPCMethods.SendMessage, {
      groupId,
      text,
      type: 'default',
      senderId,
      recipientId: null,
      quotingMessageId: null,
      references: asSent(references),
      meta,
    }),
  apiUpdateMessage: ({
    references,
    ...edit
  }: {
    messageId: string
    senderId: string
    text: string
    references: readonly GroupMessageReference[]
  }) => write<GroupMessageRecord>(JSONRPCMethods.UpdateMessages, { ...edit, references: asSent(references) }),
  apiRemoveMessages: (params: { senderId: string; messageIds: readonly string[]; removedFor: string }) =>
    write<true>(JSONRPCMethods.RemoveMessages, params),
  apiReportMessage: ({ references, ...report }: GroupMessageReport) =>
    api.common.groupmessages.message.report.post$({ ...report, references: asSent(references) }),
  apiAddMember: (groupId: string, memberId: string, greetingMessage: string) =>
    write<true>(JSONRPCMethods.AddMembers, { groups: [{ groupId, memberIds: [memberId], greetingMessage }] }),
  apiRemoveMember: (groupId: string, memberId: string) =>
    write<true>(JSONRPCMethods.RemoveMember, { memberId, groupIds: [groupId] }),

  apiPostMedia: (jwt: string, groupId: string, upload: UploadRequest) =>
    api
      .groupMedia(jwt)
      .group(groupId)
      .post$(upload)
      .pipe(map(({ response }) => mediaAddress(groupId, response))),
}

export type GroupChatsApi = typeof groupChatsApi
