import { context } from '@/context'
import type { outcomeOf } from '@/core/framework'
import { MessagesError } from '@/models/messages/messages-error'
import { strings } from '@/resources/strings'
import { useSendFailureAlert } from '../../components/composer/use-send-failure-alert'

/**
 * Returns a function that shows an alert if a message couldn't be sent. While the chat is focused, only failed uploads
 * cause an alert.
 */
export const useFailedMessageAlerts = (username?: string) => {
  const alertFor = useSendFailureAlert(username)

  return async (sending: ReturnType<typeof outcomeOf>) => {
    const tell = alertFor()
    if ((await sending) !== 'failed') return
    const isUpload = context.messages.selectors.error === MessagesError.UploadFailed
    if (isUpload) context.messages.actions.resetError()
    tell(strings[isUpload ? 'chat-upload-media-error' : 'default-error-message'], { isSaidInChat: !isUpload })
  }
}
