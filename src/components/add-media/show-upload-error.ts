import { context } from '@/core/context'
import { showAlert } from '@/platform/alert'
import { strings } from '@/resources/strings'

/** Says that a photo or video got lost on the way. No other screen has to say it again. */
export const showUploadError = () => {
  context.currentUser.actions.resetError()
  showAlert(strings['upload-media-error'], strings['try-again'])
}
