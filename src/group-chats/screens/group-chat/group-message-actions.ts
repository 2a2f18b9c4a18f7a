import type { RefObject } from 'react'
import { closeKeyboard } from '@/chat/components/composer/close-keyboard'
import type { MessageComposition } from '@/chat/components/composer/message-composition'
import type { KeyboardSpaceHandle } from '@/chat/components/keyboard-space'
import type { MessageActions } from '@/chat/components/message-row-props'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { Navigator } from '@/navigation/navigator'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'
import { getLoadedGroupMessage } from '../../messages/get-loaded-group-message'
import { reportGroupMessage } from './report-group-message'

interface Chat {
  groupId: string
  composition: MessageComposition
  room: RefObject<KeyboardSpaceHandle | null>
}

/** What the user can do with a message of a group, such as replying or reporting. */
export const createGroupMessageActions = ({ groupId, composition, room }: Chat): MessageActions => ({
  reply: composition.reply,
  edit: (key) => {
    const message = getLoadedGroupMessage(groupId, key)
    if (message) composition.edit(key, message.text)
  },
  remove: async (key, { isForMe } = { isForMe: false }) => {
    const removal = { groupId, messageIds: [key], removeForMe: isForMe }
    const outcome = await outcomeOf(context.groupChats.actions.removeMessages, removal)
    if (outcome === 'failed') showAlert(strings.error, strings['default-error-message'])
  },
  report: (key) => {
    const message = getLoadedGroupMessage(groupId, key)
    if (message) reportGroupMessage(message)
  },
  openSender: (key) => {
    const { externalId } = getLoadedGroupMessage(groupId, key)?.sender ?? {}
    if (externalId) Navigator.goToProfile(externalId)
  },
  closeKeyboard: () => closeKeyboard(composition, room),
})
