import { type ActionOptions, createUseCase } from '@/core/framework'
import { oneAtATime, perKey, type Work } from '@/core/work'
import { getGroupGreetingMessage } from '../greeting'
import type { GroupChatsDeps } from '../group-chats-deps'
import { getMyGroupAction } from './get-my-group'

interface Payload extends ActionOptions {
  groupId: string
}

const onceAtATime = perKey(({ groupId }: Payload) => groupId, oneAtATime)

/** The service's own events move the group to those of the user. */
export const { action: joinGroupAction } = createUseCase(
  'group-chats.join-group',
  onceAtATime(async ({ groupId }: Payload, { deps, request, hasFailed }: Work<GroupChatsDeps>) => {
    const { user, groups } = deps.getState()
    if (groupId in groups) return
    if (!user.id) return hasFailed()
    await request(() => deps.apiAddMember(groupId, user.id, getGroupGreetingMessage(groupId, user.name)))
    getMyGroupAction() // they may have been missed
  }),
)

export const { action: leaveGroupAction } = createUseCase(
  'group-chats.leave-group',
  onceAtATime(async ({ groupId }: Payload, { deps, label, request, hasFailed }: Work<GroupChatsDeps>) => {
    const { user, groups } = deps.getState()
    if (!(groupId in groups)) return
    if (!user.id) return hasFailed()
    await request(() => deps.apiRemoveMember(groupId, user.id))
    deps.leaveGroup(label, { groupId, userId: deps.getCurrentUserId() })
  }),
)
