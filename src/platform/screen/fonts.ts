import { type FontSource, useFonts } from 'expo-font'

/**
 * Loads the application's fonts. Returns true when texts can be rendered. If a font fails to load, the system's font is
 * used.
 */
export const useApplicationFonts = (fonts: Record<string, FontSource>) => {
  const [areLoaded, error] = useFonts(fonts)
  return areLoaded || error !== null
}
