import { type FontSource, useFonts } from 'expo-font'

/** True once texts may be drawn. Fonts that fail to load don't hold them up: the system's own stand in. */
export const useApplicationFonts = (fonts: Record<string, FontSource>) => {
  const [areLoaded, error] = useFonts(fonts)
  return areLoaded || error !== null
}
