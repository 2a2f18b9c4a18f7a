import { MediaPager } from '@/components/media-viewer/media-pager'
import { useCurrentUserId, useUser } from '@/hooks'
import type { UserMediaFile } from '@/models/people/user-details'
import { useParams } from '@/navigation/use-params'
import { ProfileActionButtons } from '@/user/components/profile-action-buttons'

const noMedia: UserMediaFile[] = []

export const ViewMediaScreen = () => {
  const { userMedia = noMedia, media, userId } = useParams<'ViewMedia'>()
  const isMine = userId === useCurrentUserId()
  const { user } = useUser(userId, { skipFetch: isMine })

  return (
    <MediaPager
      userId={userId}
      media={userMedia}
      first={media.basename}
      renderButtons={() => !isMine && <ProfileActionButtons attendee={{ ...user, id: userId }} />}
    />
  )
}
