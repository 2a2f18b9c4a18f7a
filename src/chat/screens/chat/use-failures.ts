import { context } from '@/context'
import type { outcomeOf } from '@/core/framework'
import { MessagesError } from '@/models/messages/messages-error'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'
import { useTitleWhenLeft } from '../../components/composer/use-title-when-left'

/**
 * Follows what is being sent, and says when that fails. What isn't sent has its mark in the chat; of an upload that is
 * told, too, and of everything whoever has left the chat.
 */
export const useFailures = (username?: string) => {
  const titleWhenLeft = useTitleWhenLeft(username)

  return async (sending: ReturnType<typeof outcomeOf>) => {
    if ((await sending) !== 'failed') return
    const isUpload = context.messages.selectors.error === MessagesError.UploadFailed
    if (isUpload) context.messages.actions.resetError()
    const title = titleWhenLeft() ?? (isUpload && strings.error)
    if (title) showAlert(title, strings[isUpload ? 'chat-upload-media-error' : 'default-error-message'])
  }
}
