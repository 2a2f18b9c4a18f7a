import { Image, StyleSheet, View } from 'react-native'
import { images } from '@/resources/images'
import { palette, screenColors } from '@/resources/theme'

/** The arrow at the right end of a row. The disc behind the pale arrow makes it easier to see. */
export const RowArrow = ({ color = screenColors.platinum }: { color?: string }) => (
  <View style={styles.disc}>
    <Image source={images.rightChevron} resizeMode="contain" style={[styles.arrow, { tintColor: color }]} />
  </View>
)

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    backgroundColor: palette.wistful,
    borderRadius: 12,
    height: 24,
    justifyContent: 'center',
    width: 24,
  },
  arrow: { height: 9, width: 6 },
})
