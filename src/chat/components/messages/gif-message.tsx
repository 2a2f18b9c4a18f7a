import { StyleSheet } from 'react-native'
import { getMediaSource } from '@/api/media'
import { PersistentImage } from '@/components/photo/persistent-image'
import { deviceWidth, palette } from '@/resources/theme'

export const GifMessage = ({ address }: { address: string }) => (
  <PersistentImage source={getMediaSource(address)} accessibilityLabel="Gif" contentFit="cover" style={styles.place} />
)

const SIDE = Math.ceil(0.7 * deviceWidth)

const styles = StyleSheet.create({ place: { backgroundColor: palette.paperWhite, height: SIDE, width: SIDE } })
