import { Image, StyleSheet, View } from 'react-native'
import { images } from '@/resources/images'
import { scaleSize, scaleSizeByHeight, topInset } from '@/resources/theme'

/** A cross which shows the user that a press closes the screen. The cross itself ignores presses. */
export const CloseIcon = () => (
  <View style={styles.place}>
    <Image source={images.plusIconWhite} style={styles.cross} />
  </View>
)

const styles = StyleSheet.create({
  place: {
    pointerEvents: 'none',
    position: 'absolute',
    right: scaleSize(27),
    top: Math.max(scaleSizeByHeight(50), topInset),
  },
  cross: { height: scaleSize(14), transform: [{ rotate: '45deg' }], width: scaleSize(14) },
})
