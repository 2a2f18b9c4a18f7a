import { type ActionOptions, createUseCase } from '@/core/framework'
import { oneAtATime, perKey, sideBySide, type Work } from '@/core/work'
import { actionPayloadKeyOf } from '../action-payload-key'
import { sendNewMessage, waitForServerId } from '../delivery'
import type { GroupChatsDeps } from '../group-chats-deps'
import { findMessage } from '../group-history'
import type { GroupMessageMeta, GroupMessageReference } from '../group-message'
import { createOutgoingMessage } from '../outgoing-message'

interface Payload extends ActionOptions {
  groupId: string
  text: string
  /** `replyMessageId` is the id of the quoted message. This message may be unsent. */
  meta?: Pick<GroupMessageMeta, 'replyMessageId' | 'icebreaker' | 'sticker'>
}

/** Sends a text. If sending fails, removes the message from the chat. */
export const { action: sendMessageAction } = createUseCase(
  'group-chats.send-message',
  sideBySide(({ groupId, text, meta = {} }: Payload, work: Work<GroupChatsDeps>) => {
    const { deps } = work
    const { replyMessageId, ...others } = meta
    return sendNewMessage(
      {
        groupId,
        write: (history) => {
          const replyMessage = replyMessageId ? findMessage(history, replyMessageId) : undefined
          return createOutgoingMessage(deps, { groupId, text, meta: replyMessage ? { ...meta, replyMessage } : meta })
        },
        prepare: async ({ meta: written }, history) => {
          const answeredId = replyMessageId && (await waitForServerId(history, replyMessageId, work))
          return { meta: answeredId ? { ...written, replyMessageId: answeredId } : others }
        },
      },
      work,
    )
  }),
)

interface GifPayload extends ActionOptions {
  groupId: string
  /** The GIF's caption. */
  text: string
  references: GroupMessageReference[]
}

export const { action: sendGifAction } = createUseCase(
  'group-chats.send-gif',
  perKey(
    actionPayloadKeyOf,
    oneAtATime,
  )(({ groupId, ...written }: GifPayload, work: Work<GroupChatsDeps>) =>
    sendNewMessage({ groupId, write: () => createOutgoingMessage(work.deps, { groupId, ...written }) }, work),
  ),
)
