import { listOf, listOrEmpty, parseBoolean, parseNumber, responseParser, withDefault } from '@/core/utilities/parsing'
import { createDeleteEndpoint, createGetEndpoint, createPostEndpoint } from '../endpoints'
import { path } from '../path'
import {
  type GroupMessageReport,
  parseGroupMember,
  parseJoinableGroup,
  type RpcRequest,
  type RpcResponse,
} from '../records'

type MembersQuery = {
  omit: number
  select: number
  orderName: 'name' | 'random'
  nameSubstring?: string
  hasThumbnail?: boolean
  byGender?: boolean
}

export const groupmessages = {
  /**
   * Sends a JSON-RPC request. An error status doesn't throw, so callers have to check the status. Status 406 means that
   * moderation has refused the message.
   */
  ...createPostEndpoint<RpcResponse, [body: RpcRequest]>((body) => ({ to: '/groupmessages', body, anyStatus: true })),
  users: (userId: string) => ({
    availableGroups: createGetEndpoint(
      () => path`/groupmessages/users/${userId}/available-groups`,
      responseParser({ groups: listOf(parseJoinableGroup) }),
    ),
  }),
  group: (groupId: string) => ({
    members: {
      ...createGetEndpoint(
        (query: MembersQuery) => ({ to: path`/groupmessages/groups/${groupId}/members`, query }),
        responseParser({ users: listOrEmpty(parseGroupMember) }),
      ),
      count: createGetEndpoint(
        () => path`/groupmessages/groups/${groupId}/members/count`,
        responseParser({ count: withDefault(0, parseNumber) }),
      ),
    },
  }),
}

export const common = {
  groupmessages: {
    message: {
      report: createPostEndpoint((body: GroupMessageReport) => ({ to: '/common/groupmessages/message/report', body })),
    },
    group: (userId: string, groupId: string) => {
      const mute = () => path`/common/groupmessages/${userId}/${groupId}/notifications/mute`
      return {
        notifications: {
          mute: {
            ...createGetEndpoint(mute, responseParser({ isMuted: withDefault(false, parseBoolean) })),
            ...createPostEndpoint((body: { ttl: string | null }) => ({ to: mute(), body })),
            ...createDeleteEndpoint(mute),
          },
        },
      }
    },
  },
}
