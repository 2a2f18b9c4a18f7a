import { StyleSheet } from 'react-native'
import { images } from '@/resources/images'
import { palette } from '@/resources/theme'
import type { NotificationType } from '../local-notification'
import { type NoticeProps, NoticeRow } from './notice-row'

export const NameValidationNotification = ({ payload, onReady }: NoticeProps<NotificationType.NameValidationError>) => (
  <NoticeRow {...payload} picture={images.closeIconWhite} pictureStyle={styles.cross} onReady={onReady} />
)

const styles = StyleSheet.create({
  cross: { height: 27, tintColor: palette.orangeSecondary, transform: [{ rotate: '-5deg' }], width: 27 },
})
