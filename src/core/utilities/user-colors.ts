const listOf = (colors: string) => colors.trim().split(/\s+/)

const interestColors = listOf(`
  #FF8957 #FFA900 #3519E2 #19E269 #6457FF #FF8DA8 #000000 #C957FF #57C2FF
  #EC51CA #2599BE #F9573D #9757FF #364172 #E21919 #FFC726 #AEDEEB #DC0C86
`)

const messageColors = listOf(`
  #E5B3FE #E0C3FC #F7AEF8 #E9C3FF #EDD0FF #FFD6FF #F1DAFF #FDC5F5 #FFC6FF #FFCBF2
  #F3C4FB #F1C0E8 #FFAFCC #EFCFE3 #FFC2DE #FAD2E1 #FFCDDC #FFC8DD #FFF1E6 #FFE2DB
  #FDE2E4 #FFCBC7 #FFCFD2 #FFD7D7 #FCD5CE #FFCAAF #FFCEB5 #FFDAB9 #FDE4CF #FFE4A3
  #FFEE93 #FFEAB7 #FFFBDA #FFF6CB #FFF8B8 #FFFFBA #FDFFB6 #F5FFBD #E9EDC9 #CAFFAF
  #CAFFBF #DCFFCA #D3F8E2 #C1FFD9 #B9FBC0 #B9FBC0 #ADF7B6 #98F5E1 #A5FFD6 #BDF6F5
  #B2F7EF #BCF9FF #C0FDFF #8EECF5 #C8E7FF #BDE0FE #D1EDFF #D3F0FF #CCDCFF #E9E7FF
`)

type ColorPair = readonly [string, string]

export const defaultIncomingMessageColors: ColorPair = ['#BDE0FE', '#FFFBDA']

/**
 * Returns the number in the middle of a user id, or NaN if the id has no such number. This number decides the person's
 * colours.
 */
const numberIn = (userId: string) => Number(/^\d+/.exec(userId.slice(2, -2))?.[0] ?? Number.NaN)

/**
 * Returns the background colour of an interest on a profile. Undefined if the user id is invalid, or if there are more
 * interests than colours.
 */
export const getInterestColor = (userId: string, position: number) => {
  const start = numberIn(userId) % interestColors.length
  return Number.isNaN(start) ? undefined : (interestColors[start + position] ?? interestColors[position])
}

/** Returns the two colours of the gradient behind a group member's messages. */
export const getMessageColorsForUser = (userId: string): ColorPair => {
  const last = messageColors.length - 1
  const position = numberIn(userId) % last
  const [from, to] = [messageColors[position], messageColors[last - position]]
  return from && to ? [from, to] : defaultIncomingMessageColors
}
