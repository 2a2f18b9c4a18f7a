import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { useNewStarsTimer } from '@/hooks'
import { brandFontFamilyBold, palette, scaleSize } from '@/resources/theme'

export const NewStarsTimer = () => (
  <View role="timer" style={styles.pill}>
    <Text style={styles.time}>{useNewStarsTimer().timeLeftFormatted}</Text>
  </View>
)

const styles = StyleSheet.create({
  pill: { backgroundColor: palette.green, borderRadius: scaleSize(14), paddingHorizontal: scaleSize(12) },
  time: {
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(15),
    fontVariant: ['tabular-nums'],
    lineHeight: scaleSize(26),
  },
})
