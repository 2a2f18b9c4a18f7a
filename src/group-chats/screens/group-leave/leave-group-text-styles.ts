import { StyleSheet } from 'react-native'
import { brandFontFamilyBold, colors, paragraph, scaleSize, scaleSizeByHeight, smallCapitals } from '@/resources/theme'

export const leaveGroupTextStyles = StyleSheet.create({
  title: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    lineHeight: scaleSize(46),
    marginBottom: scaleSizeByHeight(14),
    ...smallCapitals(scaleSize(54)),
  },
  description: {
    color: colors.onColor,
    ...paragraph,
    marginBottom: scaleSizeByHeight(10),
    opacity: 0.8,
  },
  last: { marginBottom: scaleSizeByHeight(24) },
})
