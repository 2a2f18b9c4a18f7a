import { type ActionOptions, createUseCase } from '@/core/framework'
import { isRecord } from '@/core/utilities/is-record'
import { latest, type Work } from '@/core/work'
import { joinableGroupAdapter } from '../chat-group'
import { fetchGroups } from '../fetching'
import type { GroupChatsDeps } from '../group-chats-deps'
import { getGroupMembersAction } from './get-group-members'

/** Fetches the groups that the user may join. Resolves with a function that updates the state with these groups. */
const readAvailableGroups = async ({ deps, label, request }: Work<GroupChatsDeps>) => {
  const before = deps.getState()
  const records = await request((me) => deps.apiGetAvailableGroups(me))
  return () => deps.setAvailableGroups(label, { groups: records.filter(isRecord).map(joinableGroupAdapter), before })
}

/** Fetches the user's groups, and the groups that the user may join. */
export const { action: getMyGroupAction } = createUseCase(
  'group-chats.get-my-group',
  latest(async (_: ActionOptions | void, work: Work<GroupChatsDeps>) => {
    const { deps, label, hasFailed } = work
    if (!deps.getState().user.id) return
    const available = readAvailableGroups(work).catch((error) => {
      deps.setError(label, { error })
      hasFailed()
    })
    await fetchGroups(work)
    for (const groupId of deps.getState().groupsIds) deps.fetchGroupChatNotificationStatus({ groupId })
    const setAvailable = await available
    setAvailable?.()
    for (const groupId of deps.getState().availableGroupsIds) getGroupMembersAction({ groupId })
  }),
)
