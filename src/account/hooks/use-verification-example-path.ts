import { useEffect } from 'react'
import { userPhotoPath } from '@/api/media'
import { context } from '@/context'
import { useCurrentUserId } from '@/hooks/current-user'
import { useStream } from '@/hooks/use-stream'

/** Where the selfie lies that shows the pose to take; nothing until it is known. */
export const useVerificationExamplePath = () => {
  const userId = useCurrentUserId()
  const { basename } = useStream(context.currentUser.selectors.verificationExample$)

  useEffect(() => {
    if (!basename) context.currentUser.actions.fetchVerificationExample()
  }, [basename])

  return basename ? userPhotoPath(userId, basename) : null
}
