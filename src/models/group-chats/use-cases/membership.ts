import { first, race } from 'rxjs'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { oneAtATime, perKey, type Work } from '@/core/work'
import { getGroupGreetingMessage } from '../greeting'
import type { GroupChatsDeps } from '../group-chats-deps'
import type { GroupChatsState } from '../group-chats-state'
import { getMyGroupAction } from './get-my-group'

interface Payload extends ActionOptions {
  groupId: string
}

const onceAtATime = perKey(({ groupId }: Payload) => groupId, oneAtATime)

/** The service's own events tell of a change, too, and sooner where its answer gets lost. */
const until = ({ state$ }: GroupChatsDeps, isSo: (groups: GroupChatsState['groups']) => boolean) =>
  state$.pipe(first(({ groups }) => isSo(groups)))

/** The service's own events move the group to those of the user. */
export const { action: joinGroupAction } = createUseCase(
  'group-chats.join-group',
  onceAtATime(async ({ groupId }: Payload, { deps, request, hasFailed }: Work<GroupChatsDeps>) => {
    const { user, groups } = deps.getState()
    if (groupId in groups) return
    if (!user.id) return hasFailed()
    const greeting = getGroupGreetingMessage(groupId, user.name)
    await request(() =>
      race(
        deps.apiAddMember(groupId, user.id, greeting),
        until(deps, (held) => groupId in held),
      ),
    )
    getMyGroupAction() // they may have been missed
  }),
)

export const { action: leaveGroupAction } = createUseCase(
  'group-chats.leave-group',
  onceAtATime(async ({ groupId }: Payload, { deps, label, request, hasFailed }: Work<GroupChatsDeps>) => {
    const { user, groups } = deps.getState()
    if (!(groupId in groups)) return
    if (!user.id) return hasFailed()
    await request(() =>
      race(
        deps.apiRemoveMember(groupId, user.id),
        until(deps, (held) => !(groupId in held)),
      ),
    )
    deps.leaveGroup(label, { groupId, userId: deps.getCurrentUserId() })
  }),
)
