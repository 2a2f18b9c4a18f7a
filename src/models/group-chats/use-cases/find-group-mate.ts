import { type ActionOptions, createUseCase } from '@/core/framework'
import { retryForHalfMinute } from '@/core/retries'
import { latest, perKey, type Work } from '@/core/work'
import type { GroupChatsDeps } from '../group-chats-deps'
import { emptyGroupMembers } from '../group-members'

interface Payload extends ActionOptions {
  userId: string
  name: string
}

/** The maximum number of members with a similar name that are fetched from each group. */
const NAMESAKES = 50

/** Searches the user's groups for a person. If the person is found, adds the group's id to the state. */
export const { action: findGroupMateAction } = createUseCase(
  'group-chats.find-group-mate',
  perKey(
    ({ userId }: Payload) => userId,
    latest,
  )(async ({ userId, name }: Payload, { deps, label, request }: Work<GroupChatsDeps>) => {
    const { groupsIds, groupMembers } = deps.getState()
    const query = { omit: 0, select: NAMESAKES, orderName: 'name', nameSubstring: name } as const
    for (const groupId of groupsIds) {
      const { membersIds, count } = groupMembers[groupId] ?? emptyGroupMembers
      if (count !== undefined && membersIds.length >= count) continue
      const found = await request(() => deps.apiGetGroupMembers(groupId, query), retryForHalfMinute)
      if (found.some((member) => member.userId === userId)) return deps.addGroupMate(label, { groupId, userId })
    }
  }),
)
