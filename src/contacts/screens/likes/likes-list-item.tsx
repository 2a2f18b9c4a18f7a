import { memo, useState } from 'react'
import { handleLike } from '@/components/likes/handle-like'
import { GridCard } from '@/contacts/components/grid/grid-card'
import { RoundButton } from '@/contacts/components/grid/round-button'
import { useLike } from '@/contacts/hooks/lists'
import { context } from '@/context'
import { LoggerServices } from '@/core/logger'
import { useIsLikedByMe } from '@/hooks'
import type { UserDetails } from '@/models/people/user-details'
import { isSuper } from '@/models/people/user-event'
import { Navigator } from '@/navigation/navigator'
import { ContactRoutes } from '@/navigation/routes'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import type { Aim } from './aim'

interface LikesListItemProps {
  userId: string
  aim: Aim
}

/** Also of somebody who has become a match by now: their card may still stand there. */
const useLastLike = (userId: string) => {
  const like = useLike(userId)
  const [last, setLast] = useState({ userId, like })
  if (last.userId !== userId || (like && like !== last.like)) setLast({ userId, like })
  return like ?? (last.userId === userId ? last.like : undefined)
}

/** Somebody who likes the user, to be liked back. */
export const LikesListItem = memo(({ userId, aim }: LikesListItemProps) => {
  const like = useLastLike(userId)
  const isLiked = useIsLikedByMe(userId)
  const user = like?.['user-details']
  if (!user) return null

  return (
    <GridCard
      user={user}
      service={LoggerServices.LikesScreen}
      label={isSuper(like) ? strings['super-liked-hint-in-list'] : like.stale ? undefined : strings.new}
      onPress={() => openProfile(userId)}
    >
      <RoundButton
        label={strings.like}
        name={user.name}
        icon={isLiked ? images.pinkHeartFilled : images.heartOutline}
        disabled={isLiked}
        onPress={() => aim.press() && likeBack(user)}
      />
    </GridCard>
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
