import { palette, scaleSize, screenColors } from '@/resources/theme'
import type { useGiftImage } from './use-gift-image'

export const itemWidth = scaleSize(120)
export const itemFullHeight = scaleSize(210)
export const itemMarginRight = scaleSize(13)
export const giftCardHeight = scaleSize(150)

const DAYS = 7

/** Returns the position of a day in its week, from 1 to 7. Day 8 begins the second week. */
export const getDayInWeek = (day: number) => ((((day - 1) % DAYS) + DAYS) % DAYS) + 1

const { green, blue, purple, red, violet, yellow } = {
  green: [screenColors.mint, palette.green],
  blue: [screenColors.malibu, palette.blue],
  purple: [screenColors.lilac, palette.electricPurple],
  red: [screenColors.mango, palette.crimson],
  violet: [palette.lavenderRose, palette.electricViolet],
  yellow: [palette.lemon, palette.orange],
} as const

/** The background gradients of the gifts' cards. Each row is for about a week, each column for a day of the week. */
const backgrounds = [
  [red, violet, yellow, blue, green, purple, blue],
  [green, purple, blue, yellow, violet, red, blue],
  [purple, blue, yellow, red, green, violet, yellow],
  [green, blue, purple, yellow, red, violet, blue],
]

export const getGiftGradient = (day: number) => {
  const week = Math.max(1, Math.round(day / DAYS))
  const row = backgrounds[(week - 1) % backgrounds.length] ?? []
  return row[getDayInWeek(day) - 1] ?? violet
}

const box = (width: number, height: number, top: number) => ({
  height: scaleSize(height),
  left: (itemWidth - scaleSize(width)) / 2,
  top: scaleSize(top),
  width: scaleSize(width),
})

type Flags = Omit<ReturnType<typeof useGiftImage>, 'giftImage'>

/** Returns the size and position of the picture on a gift's card. */
export const getGiftImageStyles = (isMissed: boolean, { isTotemImage, isEyeImage, isAccessoryImage }: Flags) => {
  if (isMissed && isEyeImage) return box(107, 107, 10)
  if (isMissed && isAccessoryImage) return box(140, 140, 0)
  if (isMissed) return box(175, 150, -7)
  if (isTotemImage) return box(190, 150, -50)
  if (isEyeImage) return box(84, 84, -10)
  if (isAccessoryImage) return box(110, 110, -20)
  return box(145, 120, -15)
}
