import { StyleSheet } from 'react-native'
import { brandFontFamilyBold, colors, palette, scaleSize } from '@/resources/theme'

/** The styles of the small, round labels below a person's name. */
export const chipStyles = StyleSheet.create({
  chip: {
    alignItems: 'center',
    backgroundColor: palette.black2,
    borderRadius: scaleSize(12),
    flexDirection: 'row',
    height: scaleSize(20),
    paddingHorizontal: scaleSize(10),
  },
  text: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: scaleSize(10), lineHeight: scaleSize(13) },
  capitals: { textTransform: 'uppercase' },
})
