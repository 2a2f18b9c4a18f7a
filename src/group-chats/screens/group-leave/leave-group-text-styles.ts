import { StyleSheet } from 'react-native'
import {
  brandFontFamilyBold,
  colors,
  paragraphStyle,
  scaleSize,
  scaleSizeByHeight,
  smallCapitalsStyle,
} from '@/resources/theme'

export const leaveGroupTextStyles = StyleSheet.create({
  title: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    lineHeight: scaleSize(46),
    marginBottom: scaleSizeByHeight(14),
    ...smallCapitalsStyle(scaleSize(54)),
  },
  description: {
    color: colors.onColor,
    ...paragraphStyle,
    marginBottom: scaleSizeByHeight(10),
    opacity: 0.8,
  },
  last: { marginBottom: scaleSizeByHeight(24) },
})
