import type { Zodiac } from '@/core/utilities/zodiac'
import { palette, screenColors } from '@/resources/theme'

/** The two colours of each sign's name, by its element: fire, earth, air and water. */
export const ZodiacColors: Record<Zodiac, readonly [string, string]> = {
  aries: [palette.pomegranate, palette.orange],
  leo: [palette.orange, palette.pomegranate],
  sagittarius: [palette.neonPink, palette.orange],
  taurus: [screenColors.salem, palette.green],
  virgo: [palette.green, palette.darkBlue],
  capricorn: [palette.darkBlue, screenColors.salem],
  gemini: [palette.purple, palette.neonPink],
  libra: [palette.neonPink, palette.electricViolet],
  aquarius: [palette.electricViolet, palette.softBlue],
  cancer: [palette.softBlue, palette.purple],
  scorpio: [palette.darkBlue, palette.neonPink],
  pisces: [palette.blue, palette.electricViolet],
}
