import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import type { NotificationType } from '../local-notification'
import { type NoticeProps, NoticeRow } from './notice-row'

/** Shows how many invites are left after the user has sent one. */
export const InvitesNotification = ({ payload, onReady }: NoticeProps<NotificationType.InvitesChanged>) => (
  <NoticeRow
    isTitlePlain
    picture={images.invitesInappIcon}
    title={strings['invites-notification'] + payload.balance}
    onReady={onReady}
  />
)
