import { memo, useState } from 'react'
import { handleLike } from '@/components/likes/handle-like'
import { CardButton } from '@/contacts/components/grid/card-button'
import { PersonCard } from '@/contacts/components/grid/person-card'
import { useLike } from '@/contacts/hooks/lists'
import { context } from '@/context'
import { LoggerServices } from '@/core/logger'
import { useIsLikedByMe } from '@/hooks'
import type { UserDetails } from '@/models/people/user-details'
import { isSuperlike } from '@/models/people/user-event'
import { Navigator } from '@/navigation/navigator'
import { ContactRoutes } from '@/navigation/routes'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import type { PressGuard } from './press-guard'

interface LikesListItemProps {
  userId: string
  guard: PressGuard
}

/** Returns a person's like. After a match, returns the previous like, because the card may be visible for a moment. */
const useLastLike = (userId: string) => {
  const like = useLike(userId)
  const [last, setLast] = useState({ userId, like })
  if (last.userId !== userId || (like && like !== last.like)) setLast({ userId, like })
  return like ?? (last.userId === userId ? last.like : undefined)
}

/** The card of a person who likes the user. */
export const LikesListItem = memo(({ userId, guard }: LikesListItemProps) => {
  const like = useLastLike(userId)
  const isLiked = useIsLikedByMe(userId)
  const user = like?.['user-details']
  if (!user) return null

  return (
    <PersonCard
      user={user}
      service={LoggerServices.LikesScreen}
      label={isSuperlike(like) ? strings['super-liked-hint-in-list'] : like.stale ? undefined : strings.new}
      onPress={() => openProfile(userId)}
    >
      <CardButton
        label={strings.like}
        name={user.name}
        icon={isLiked ? images.pinkHeartFilled : images.heartOutline}
        disabled={isLiked}
        onPress={() => guard.press() && likeBack(user)}
      />
    </PersonCard>
  )
})

const openProfile = (userId: string) => {
  context.likes.actions.markAsRead({ userId })
  Navigator.goToProfile(userId)
}

const likeBack = ({ id: userId, thumbnailType }: UserDetails) => {
  context.likes.actions.markAsRead({ userId })
  handleLike({ attendeeId: userId, screen: ContactRoutes.Likes, thumbnailType })
}
