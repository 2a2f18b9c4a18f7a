import { useEffect } from 'react'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { CurrentUserErrors } from '@/models/current-user/current-user-state'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'

/** Shows an alert if an upload has failed. Further calls don't show the same alert again. */
export const showUploadError = () => {
  const { selectors, actions } = context.currentUser
  if (selectors.error !== CurrentUserErrors.UploadFailed) return
  actions.resetError()
  showAlert(strings['upload-media-error'], strings['try-again'])
}

/** Shows an alert if an upload fails while the component is mounted, or has failed before. */
export const useUploadErrorAlert = () => {
  const error = useStream(context.currentUser.selectors.error$)
  // biome-ignore lint/correctness/useExhaustiveDependencies: has to run when `error` changes
  useEffect(showUploadError, [error])
}
