import type { RefObject } from 'react'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { closeKeyboard } from '../../components/composer/close-keyboard'
import type { MessageComposition } from '../../components/composer/message-composition'
import type { KeyboardSpaceHandle } from '../../components/keyboard-space'
import type { MessageActions } from '../../components/message-row-props'
import { getLoadedMessage } from '../../dialog/get-loaded-message'
import type { useFailedMessageAlerts } from './use-failed-message-alerts'

interface Chat {
  userId: string
  composition: MessageComposition
  room: RefObject<KeyboardSpaceHandle | null>
  follow: ReturnType<typeof useFailedMessageAlerts>
}

/** The actions for messages of a one-to-one chat. */
export const createDialogMessageActions = ({ userId, composition, room, follow }: Chat): MessageActions => {
  const { actions } = context.messages

  return {
    reply: composition.reply,
    edit: (tag) => {
      const message = getLoadedMessage(userId, tag)
      if (message) composition.edit(tag, message.content)
    },
    resend: (tag) => void follow(outcomeOf(actions.resendMessage, { userId, message: { tag } })),
    remove: (tag, { isForMe } = { isForMe: false }) => {
      const hasFailed = context.messages.selectors.errorsByMessageTag(userId)[tag] !== undefined
      actions.removeMessage({ userId, tag, removeForMe: isForMe || hasFailed, localRemove: hasFailed })
    },
    react: (tag, reaction) =>
      actions.addMessageReaction({ userId, tag, reactionTypes: reaction === undefined ? [] : [reaction] }),
    closeKeyboard: () => closeKeyboard(composition, room),
  }
}
