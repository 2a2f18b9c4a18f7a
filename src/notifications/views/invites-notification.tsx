import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import type { NotificationType } from '../local-notification'
import { type NoticeProps, NoticeRow } from './notice-row'

/** How many are left when one was taken. */
export const InvitesNotification = ({ payload, onReady }: NoticeProps<NotificationType.InvitesChanged>) => (
  <NoticeRow
    isTitlePlain
    picture={images.invitesInappIcon}
    title={strings['invites-notification'] + payload.balance}
    onReady={onReady}
  />
)
