/**
 * Small screens are less than 350 points wide. Of the others, tall screens are more than 1.9 times as high as wide. All
 * other screens are medium if they are less than 400 points wide, or else large.
 */
export type ScreenSizeClass = 'small' | 'medium' | 'large' | 'tall'

const TALL = 1.9

export const getScreenSizeClass = ({ width, height }: { width: number; height: number }): ScreenSizeClass => {
  if (width < 350) return 'small'
  if (height / width > TALL) return 'tall'
  return width < 400 ? 'medium' : 'large'
}
