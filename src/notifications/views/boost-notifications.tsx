import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { type NoticeProps, NoticeRow } from './notice-row'

export const ProfileBoostedNotification = ({ onReady }: NoticeProps) => (
  <NoticeRow
    isTitlePlain
    picture={images.boostInappIcon}
    title={strings['boost-profile-notification']}
    onReady={onReady}
  />
)

export const ProfileBoostEndedNotification = ({ onReady }: NoticeProps) => (
  <NoticeRow
    isTitlePlain
    picture={images.boostInappIcon}
    title={strings['boost-profile-ended-notification']}
    onReady={onReady}
  />
)
