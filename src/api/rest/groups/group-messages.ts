import { answerOf, flag, listOf, number, or, someOf } from '@/core/utilities/reading'
import { get, post, remove } from '../leaves'
import { path } from '../path'
import { type GroupMessageReport, groupMember, joinableGroup, type RpcAnswer, type RpcRequest } from '../records'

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
    availableGroups: get(
      () => path`/groupmessages/users/${userId}/available-groups`,
      answerOf({ groups: listOf(joinableGroup) }),
    ),
  }),
  group: (groupId: string) => ({
    members: {
      ...get(
        (query: MembersQuery) => ({ to: path`/groupmessages/groups/${groupId}/members`, query }),
        answerOf({ users: someOf(groupMember) }),
      ),
      count: get(() => path`/groupmessages/groups/${groupId}/members/count`, answerOf({ count: or(0, number) })),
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
            ...get(mute, answerOf({ isMuted: or(false, flag) })),
            ...post((body: { ttl: string | null }) => ({ to: mute(), body })),
            ...remove(mute),
          },
        },
      }
    },
  },
}
