import { DefaultTheme, type Theme } from '@react-navigation/native'
import {
  brandFontFamily,
  brandFontFamilyBold,
  brandFontFamilyHeavy,
  brandFontFamilyMedium,
  colors,
} from '@/resources/theme'

const weight = (fontFamily: string) => ({ fontFamily, fontWeight: 'normal' as const })

/** The default colours and fonts of headers and tabs. */
export const navigationTheme: Theme = {
  ...DefaultTheme,
  colors: {
    ...DefaultTheme.colors,
    background: colors.background,
    card: colors.background,
    text: colors.text,
    primary: colors.headerTitle,
    notification: colors.unread,
  },
  fonts: {
    regular: weight(brandFontFamily),
    medium: weight(brandFontFamilyMedium),
    bold: weight(brandFontFamilyBold),
    heavy: weight(brandFontFamilyHeavy),
  },
}
