import { StyleSheet } from 'react-native'
import { Text } from '@/components/text/text'
import { brandFontFamilyBold, colors, palette, scaleSize } from '@/resources/theme'

/** A small label in the header with a fact about the group, such as its number of members. */
export const HeaderChip = ({ text }: { text: string }) => <Text style={styles.chip}>{text}</Text>

const styles = StyleSheet.create({
  chip: {
    backgroundColor: palette.black2,
    borderRadius: scaleSize(8),
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(10),
    lineHeight: scaleSize(16),
    overflow: 'hidden',
    paddingHorizontal: scaleSize(7),
    textTransform: 'uppercase',
  },
})
