import { first, last } from 'rxjs'
import { createUseCase, outcomeOf } from '@/core/framework'
import { repeatUntilDone } from '@/core/retries'
import { latest, type Work } from '@/core/work'
import type { GroupChatsDeps } from '../group-chats-deps'
import { getMyGroupAction } from './get-my-group'
import { joinGroupAction } from './membership'

/** Handles a link to a group. If the user isn't in the group, joins it first. */
export const { action: joinGroupFromLinkAction } = createUseCase(
  'group-chats.enter-group',
  latest(async ({ groupId }: { groupId: string }, { deps, request, hasFailed }: Work<GroupChatsDeps>) => {
    const isMember = () => groupId in deps.getState().groups
    await request(() => deps.state$.pipe(first(({ user }) => user.id !== '')))
    if (!isMember()) await request(() => repeatUntilDone(getMyGroupAction, undefined).pipe(last()))
    if (!isMember() && (await request(() => outcomeOf(joinGroupAction, { groupId }))) === 'failed') return hasFailed()
    await request(() => deps.state$.pipe(first(isMember)))
  }),
)
