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

/**
 * The weights of the font Inter. Import each weight separately, so that the application contains only the weights that
 * it uses.
 */
const brandFonts = {
  [brandFontFamily]: Inter_400Regular,
  [brandFontFamilyMedium]: Inter_500Medium,
  [brandFontFamilySemibold]: Inter_600SemiBold,
  [brandFontFamilyBold]: Inter_700Bold,
  [brandFontFamilyHeavy]: Inter_800ExtraBold,
  [brandFontFamilyItalicHeavy]: Inter_800ExtraBold_Italic,
}

/**
 * Whether texts can be rendered. On phones, this is true when the fonts have loaded or failed to load. In browsers,
 * always.
 */
export const useBrandFonts = () => useApplicationFonts(brandFonts)
