/** The zodiac signs in the order of the year, with their displayed names. */
export const ZodiacSigns = {
  capricorn: 'Capricorn',
  aquarius: 'Aquarius',
  pisces: 'Pisces',
  aries: 'Aries',
  taurus: 'Taurus',
  gemini: 'Gemini',
  cancer: 'Cancer',
  leo: 'Leo',
  virgo: 'Virgo',
  libra: 'Libra',
  scorpio: 'Scorpio',
  sagittarius: 'Sagittarius',
} as const

export type Zodiac = keyof typeof ZodiacSigns

/** The final day of each zodiac sign. The days after 21 December belong to Capricorn again. */
const lastDays: [Zodiac, string][] = [
  ['capricorn', '01-19'],
  ['aquarius', '02-18'],
  ['pisces', '03-20'],
  ['aries', '04-19'],
  ['taurus', '05-20'],
  ['gemini', '06-20'],
  ['cancer', '07-22'],
  ['leo', '08-22'],
  ['virgo', '09-22'],
  ['libra', '10-22'],
  ['scorpio', '11-21'],
  ['sagittarius', '12-21'],
]

/** Returns the zodiac sign for a birthday such as "1998-07-21", or undefined for a text in another format. */
export const getZodiacForBirthday = (birthday?: string): Zodiac | undefined => {
  const [, day] = /^\d{4}-(\d\d-\d\d)/.exec(birthday ?? '') ?? []
  if (!day) return undefined
  return lastDays.find(([, lastDay]) => day <= lastDay)?.[0] ?? 'capricorn'
}
