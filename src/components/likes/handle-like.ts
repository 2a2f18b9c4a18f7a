import { requirePhotoOrVideo } from '@/components/add-media/require-photo-or-video'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import type { MediaType } from '@/core/enums'

interface Like {
  attendeeId: string
  /** The name of the screen on which the user pressed "Like". */
  screen: string
  thumbnailType?: MediaType
}

const sendLike = (like: Like) => {
  context.myLikes.actions.likeUser({ userId: like.attendeeId })
  Annals.trackEvent(AnnalsEvents.SendLike, like)
}

/** Likes a person. Users without a photo or video have to add one first. */
export const handleLike = (like: Like) => {
  const { attendeeId, screen } = like
  if (!attendeeId) return false
  return requirePhotoOrVideo(
    () => sendLike(like),
    () => Annals.trackEvent(AnnalsEvents.LikeWithoutMediaPressed, { attendeeId, screen }),
  )
}
