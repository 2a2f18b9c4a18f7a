import type { TextStyle } from 'react-native'
import { brandFontFamilyBold, colors, scaleSize } from '@/resources/theme'

export const sectionTitleStyle: TextStyle = {
  color: colors.secondaryText,
  fontFamily: brandFontFamilyBold,
  fontSize: scaleSize(18),
  lineHeight: scaleSize(24),
  marginLeft: scaleSize(14),
}
