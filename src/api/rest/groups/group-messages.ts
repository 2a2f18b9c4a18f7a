import { get, post, remove } from '../leaves'
import { path } from '../path'
import type { GroupMember, GroupMessageReport, JoinableGroup, RpcAnswer, RpcRequest } from '../records'

type MembersQuery = {
  omit: number
  select: number
  orderName: 'name' | 'random'
  nameSubstring?: string
  hasThumbnail?: boolean
  byGender?: boolean
}

export const groupmessages = {
  /** Moderation refuses a message with a status of its own, so callers judge the status. */
  ...post<RpcAnswer, [body: RpcRequest]>((body) => ({ to: '/groupmessages', body, anyStatus: true })),
  users: (userId: string) => ({
    availableGroups: get<{ groups: JoinableGroup[] }>(() => path`/groupmessages/users/${userId}/available-groups`),
  }),
  group: (groupId: string) => ({
    members: {
      ...get<{ users: GroupMember[] }, [query: MembersQuery]>((query) => ({
        to: path`/groupmessages/groups/${groupId}/members`,
        query,
      })),
      count: get<{ count: number }>(() => path`/groupmessages/groups/${groupId}/members/count`),
    },
  }),
}

export const common = {
  groupmessages: {
    message: {
      report: post((body: GroupMessageReport) => ({ to: '/common/groupmessages/message/report', body })),
    },
    group: (userId: string, groupId: string) => {
      const mute = () => path`/common/groupmessages/${userId}/${groupId}/notifications/mute`
      return {
        notifications: {
          mute: {
            ...get<{ isMuted: boolean }>(mute),
            ...post((body: { ttl: string | null }) => ({ to: mute(), body })),
            ...remove(mute),
          },
        },
      }
    },
  },
}
