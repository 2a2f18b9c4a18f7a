import { from, map, type Observable, timeout } from 'rxjs'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { makeSure } from '@/core/make-sure'
import { oneAtATime, perKey, type Work } from '@/core/work'
import { fetchGroups, SUCCESS_CHECK_TIMEOUT } from '../fetching'
import { getGroupGreetingMessage } from '../greeting'
import type { GroupChatsDeps } from '../group-chats-deps'
import type { GroupChatsState } from '../group-chats-state'
import { getMyGroupAction } from './get-my-group'

interface Payload extends ActionOptions {
  groupId: string
}

const onceAtATime = perKey(({ groupId }: Payload) => groupId, oneAtATime)

/** Joins or leaves a group. If the response is lost, fetches the user's groups to check the result. */
const change = (groupId: string, isMember: boolean, write: () => Observable<true>, work: Work<GroupChatsDeps>) => {
  const { getState, state$ } = work.deps
  const isSo = ({ groups }: GroupChatsState) => groupId in groups === isMember
  return makeSure(work, {
    write,
    confirmed$: state$.pipe(map(isSo)),
    check: () =>
      from(fetchGroups(work, groupId)).pipe(
        timeout(SUCCESS_CHECK_TIMEOUT),
        map(() => isSo(getState())),
      ),
  })
}

export const { action: joinGroupAction } = createUseCase(
  'group-chats.join-group',
  onceAtATime(async ({ groupId }: Payload, work: Work<GroupChatsDeps>) => {
    const { deps, hasFailed } = work
    const { user, groups } = deps.getState()
    if (groupId in groups) return
    if (!user.id) return hasFailed()
    const greeting = getGroupGreetingMessage(groupId, user.name)
    await change(groupId, true, () => deps.apiAddMember(groupId, user.id, greeting), work)
    getMyGroupAction() // the server event about the new group may be lost
  }),
)

export const { action: leaveGroupAction } = createUseCase(
  'group-chats.leave-group',
  onceAtATime(async ({ groupId }: Payload, work: Work<GroupChatsDeps>) => {
    const { deps, label, hasFailed } = work
    const { user, groups } = deps.getState()
    if (!(groupId in groups)) return
    if (!user.id) return hasFailed()
    await change(groupId, false, () => deps.apiRemoveMember(groupId, user.id), work)
    deps.leaveGroup(label, { groupId, userId: deps.getCurrentUserId() })
  }),
)
