import { StyleSheet } from 'react-native'
import { getMediaSource } from '@/api/media'
import { RetryingImage } from '@/components/photo/retrying-image'
import { deviceWidth, palette } from '@/resources/theme'

export const GifMessage = ({ address }: { address: string }) => (
  <RetryingImage source={getMediaSource(address)} accessibilityLabel="Gif" contentFit="cover" style={styles.place} />
)

const SIDE = Math.ceil(0.7 * deviceWidth)

const styles = StyleSheet.create({ place: { backgroundColor: palette.paperWhite, height: SIDE, width: SIDE } })
