import { combineLatest, forkJoin, map } from 'rxjs'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { makeSure } from '@/core/make-sure'
import { oneAtATime, perKey, type Work } from '@/core/work'
import { actionPayloadKeyOf } from '../action-payload-key'
import { waitForServerId } from '../delivery'
import { fetchMessage } from '../fetching'
import type { GroupChatsDeps } from '../group-chats-deps'
import { isGroupChatsFailure } from '../group-chats-error'
import { findMessage } from '../group-history'
import { messageKeyOf } from '../group-message'
import { removeLocalMessages } from '../remove-local-messages'
import { getMyGroupAction } from './get-my-group'

interface Payload extends ActionOptions {
  groupId: string
  messageIds: readonly string[]
  /** Whether to remove the messages only for the user, not for the other members. */
  removeForMe?: boolean
  /** Whether to remove the messages only on this phone. */
  localRemove?: boolean
}

const areGone = (messages: readonly unknown[]) => messages.every((message) => message === undefined)

export const { action: removeMessagesAction } = createUseCase(
  'group-chats.remove-messages',
  perKey(
    actionPayloadKeyOf,
    oneAtATime,
  )(async ({ groupId, messageIds, removeForMe, localRemove }: Payload, work: Work<GroupChatsDeps>) => {
    const { deps, label, request } = work
    const history = await request(() => deps.openHistory(groupId))
    const sent = await Promise.all(messageIds.map((id) => waitForServerId(history, id, work)))
    const ids = sent.flatMap((id) => id ?? []) // leaves out failed messages, which are already removed
    if (!localRemove && ids.length > 0) {
      const removal = {
        senderId: deps.getState().user.id,
        messageIds: ids,
        removedFor: removeForMe ? 'me' : 'everyone',
      }
      const held = ids.flatMap((id) => findMessage(history, id) ?? [])
      await makeSure(work, {
        write: () => deps.apiRemoveMessages(removal),
        check: () => forkJoin(held.map((message) => fetchMessage(message, deps))).pipe(map(areGone)),
        confirmed$: combineLatest(held.map((message) => history.messages.message$(messageKeyOf(message)))).pipe(
          map(areGone),
        ),
        isClear: isGroupChatsFailure,
      })
    }
    if (!removeLocalMessages(deps, ids, label)) getMyGroupAction()
  }),
)
