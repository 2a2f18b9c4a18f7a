import { UserPhoto } from '@/components/photo/user-photo'
import { useUser } from '@/hooks'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { chatAvatarSize } from '@/resources/theme'
import type { NotificationType } from '../local-notification'
import { type NoticeProps, NoticeRow } from './notice-row'

export const MessageNotification = ({ payload, onReady }: NoticeProps<NotificationType.Message>) => {
  const { user } = useUser(payload.sender)

  return (
    <NoticeRow
      photo={<UserPhoto user={user} width={44} size={chatAvatarSize} />}
      title={user.name ?? ''}
      text={payload.text}
      onReady={onReady}
    />
  )
}

export const LikeNotification = ({ payload, onReady }: NoticeProps<NotificationType.Like>) => {
  const isSuper = payload.payload?.meta?.super === true

  return (
    <NoticeRow
      picture={isSuper ? images.superlikeInappIcon : images.likeInappIcon}
      title={strings[isSuper ? 'superlike-notification' : 'like-notification']}
      subtitle={strings['like-notification-subtitle']}
      onReady={onReady}
    />
  )
}

export const MatchNotification = ({ payload, onReady }: NoticeProps<NotificationType.Match>) => (
  <NoticeRow
    picture={images.superlikeInappIcon}
    title={strings[payload.payload?.meta?.super ? 'supermatch-notification' : 'match-notification']}
    subtitle={strings['like-notification-subtitle']}
    onReady={onReady}
  />
)
