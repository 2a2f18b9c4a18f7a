import { Inter_400Regular } from '@expo-google-fonts/inter/400Regular'
import { Inter_500Medium } from '@expo-google-fonts/inter/500Medium'
import { Inter_600SemiBold } from '@expo-google-fonts/inter/600SemiBold'
import { Inter_700Bold } from '@expo-google-fonts/inter/700Bold'
import { Inter_800ExtraBold } from '@expo-google-fonts/inter/800ExtraBold'
import { Inter_800ExtraBold_Italic } from '@expo-google-fonts/inter/800ExtraBold_Italic'
import { useApplicationFonts } from '@/platform/screen/fonts'
import {
  brandFontFamily,
  brandFontFamilyBold,
  brandFontFamilyHeavy,
  brandFontFamilyItalicHeavy,
  brandFontFamilyMedium,
  brandFontFamilySemibold,
} from '@/resources/theme/fonts'

/** Inter under the theme's own names. Each weight is imported by itself: the package's index would pack all 18. */
const brandFonts = {
  [brandFontFamily]: Inter_400Regular,
  [brandFontFamilyMedium]: Inter_500Medium,
  [brandFontFamilySemibold]: Inter_600SemiBold,
  [brandFontFamilyBold]: Inter_700Bold,
  [brandFontFamilyHeavy]: Inter_800ExtraBold,
  [brandFontFamilyItalicHeavy]: Inter_800ExtraBold_Italic,
}

/** True once texts may be drawn. */
export const useBrandFonts = () => useApplicationFonts(brandFonts)
