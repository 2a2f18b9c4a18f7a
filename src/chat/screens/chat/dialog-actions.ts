import type { RefObject } from 'react'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import type { Composition } from '../../components/composer/composition'
import { holdStill } from '../../components/composer/hold-still'
import type { KeyboardRoomHandle } from '../../components/keyboard-room'
import type { MessageActions } from '../../components/message-row-props'
import { heldMessage } from '../../dialog/held-message'
import type { useFailures } from './use-failures'

interface Chat {
  userId: string
  composition: Composition
  room: RefObject<KeyboardRoomHandle | null>
  follow: ReturnType<typeof useFailures>
}

/** What the messages of two people can ask for. */
export const dialogActions = ({ userId, composition, room, follow }: Chat): MessageActions => {
  const { actions } = context.messages

  return {
    reply: composition.reply,
    edit: (tag) => {
      const message = heldMessage(userId, tag)
      if (message) composition.edit(tag, message.content)
    },
    resend: (tag) => void follow(outcomeOf(actions.resendMessage, { userId, message: { tag } })),
    remove: (tag, { isForMe } = { isForMe: false }) => {
      const hasFailed = context.messages.selectors.errorsByMessageTag(userId)[tag] !== undefined
      actions.removeMessage({ userId, tag, removeForMe: isForMe || hasFailed, localRemove: hasFailed })
    },
    react: (tag, reaction) =>
      actions.addMessageReaction({ userId, tag, reactionTypes: reaction === undefined ? [] : [reaction] }),
    holdStill: () => holdStill(composition, room),
  }
}
