import { useEffect } from 'react'
import { userPhotoPath } from '@/api/media'
import { context } from '@/context'
import { useCurrentUserId } from '@/hooks/current-user'
import { useStream } from '@/hooks/use-stream'

/** Returns the path of an example selfie, which shows the pose for the verification. Null until the path is fetched. */
export const useVerificationExamplePath = () => {
  const userId = useCurrentUserId()
  const { basename } = useStream(context.currentUser.selectors.verificationExample$)

  useEffect(() => {
    if (!basename) context.currentUser.actions.fetchVerificationExample()
  }, [basename])

  return basename ? userPhotoPath(userId, basename) : null
}
