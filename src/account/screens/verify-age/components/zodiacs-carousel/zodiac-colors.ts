import type { Zodiac } from '@/core/utilities/zodiac'
import { palette, screenColors } from '@/resources/theme'

type Colors = readonly [string, string]

/** The colours of the zodiac pictures. They are darker here, so that text is readable. */
const fire: Colors = [palette.neonPink, palette.crimson]
const earth: Colors = [palette.green, screenColors.salem]
const air: Colors = [palette.orange, palette.pomegranate]
const water: Colors = [palette.softBlue, palette.darkBlue]

/** The gradient for the name of each zodiac sign. */
export const ZodiacColors: Record<Zodiac, Colors> = {
  aries: fire,
  leo: fire,
  sagittarius: fire,
  taurus: earth,
  virgo: earth,
  capricorn: earth,
  gemini: air,
  libra: air,
  aquarius: air,
  cancer: water,
  scorpio: water,
  pisces: water,
}
