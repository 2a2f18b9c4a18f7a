import { Image, StyleSheet } from 'react-native'
import { images } from '@/resources/images'
import { scaleSize, scaleSizeByHeight, topInset } from '@/resources/theme'

/** Shows that a press closes what fills the screen. The press itself may fall anywhere. */
export const CloseCross = () => <Image source={images.plusIconWhite} style={styles.cross} />

const styles = StyleSheet.create({
  cross: {
    height: scaleSize(14),
    pointerEvents: 'none',
    position: 'absolute',
    right: scaleSize(27),
    top: Math.max(scaleSizeByHeight(50), topInset),
    transform: [{ rotate: '45deg' }],
    width: scaleSize(14),
  },
})
