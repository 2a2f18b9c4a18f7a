import { useEffect } from 'react'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { CurrentUserErrors } from '@/models/current-user/current-user-state'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'

/** Says that a photo or video got lost on the way: once, whoever is the first to notice. */
export const showUploadError = () => {
  const { selectors, actions } = context.currentUser
  if (selectors.error !== CurrentUserErrors.UploadFailed) return
  actions.resetError()
  showAlert(strings['upload-media-error'], strings['try-again'])
}

/** For screens from which people add photos and videos, and which are still there when an upload fails. */
export const useUploadErrorAlert = () => {
  const error = useStream(context.currentUser.selectors.error$)
  // biome-ignore lint/correctness/useExhaustiveDependencies: it reads the error itself
  useEffect(showUploadError, [error])
}
