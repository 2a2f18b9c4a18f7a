import { StyleSheet } from 'react-native'
import { getMediaSource } from '@/api/media'
import { FastPhoto } from '@/components/photo/fast-photo'
import { images } from '@/resources/images'
import { colors } from '@/resources/theme'
import { SENDER_PHOTO_SIZE } from './sizes'

/** The round photo of a sender in groups. `picture` is its URL. */
export const SenderPhoto = ({ picture }: { picture?: string }) => (
  <FastPhoto
    source={picture ? getMediaSource(picture) : undefined}
    defaultSource={images.defaultAvatarRound}
    style={styles.face}
  />
)

const styles = StyleSheet.create({
  face: {
    backgroundColor: colors.photoGround,
    borderRadius: SENDER_PHOTO_SIZE / 2,
    height: SENDER_PHOTO_SIZE,
    width: SENDER_PHOTO_SIZE,
  },
})
