import { DefaultTheme, type Theme } from '@react-navigation/native'
import {
  brandFontFamily,
  brandFontFamilyBold,
  brandFontFamilyHeavy,
  brandFontFamilyMedium,
  colors,
} from '@/resources/theme'

const weight = (fontFamily: string) => ({ fontFamily, fontWeight: 'normal' as const })

/** For the navigation container: what a screen's own options leave open still looks like the rest. */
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
