import { StyleSheet } from 'react-native'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { palette, screenColors } from '@/resources/theme'
import type { NotificationType } from '../local-notification'
import { type NoticeProps, NoticeRow } from './notice-row'

export const PasswordChangedNotification = ({ onReady }: NoticeProps) => (
  <NoticeRow
    picture={images.checkIcon}
    pictureStyle={styles.check}
    title={strings['password-changed-notification']}
    onReady={onReady}
  />
)

export const EmailChangedNotification = ({ onReady }: NoticeProps) => (
  <NoticeRow
    picture={images.checkIcon}
    pictureStyle={styles.check}
    title={strings['email-changed-notification']}
    onReady={onReady}
  />
)

export const EmailVerificationNotification = ({
  payload: { verified },
  onReady,
}: NoticeProps<NotificationType.EmailVerification>) => (
  <NoticeRow
    picture={verified ? images.emailOkInappIcon : images.emailErrorInappIcon}
    title={strings[verified ? 'email-verified-notification' : 'email-not-verified-notification']}
    onReady={onReady}
  />
)

export const PhotoSentNotification = ({ onReady }: NoticeProps) => (
  <NoticeRow
    picture={images.sendIcon}
    pictureStyle={styles.send}
    title={strings['photo-sent-notification']}
    subtitle={strings['thank-you']}
    onReady={onReady}
  />
)

export const PhotoVerifiedNotification = ({ onReady }: NoticeProps) => (
  <NoticeRow
    picture={images.checkIcon}
    pictureStyle={styles.check}
    title={strings['photo-verified-notification']}
    subtitle={strings['thank-you']}
    onReady={onReady}
  />
)

const styles = StyleSheet.create({
  check: { tintColor: palette.lightGreen },
  send: { tintColor: screenColors.polo, transform: [{ rotate: '-45deg' }] },
})
