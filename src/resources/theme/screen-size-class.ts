/** Small is 320 points wide, medium 375, large 414; tall ones have a notch and more than twice their width. */
export type ScreenSizeClass = 'small' | 'medium' | 'large' | 'tall'

const TALL = 1.9

export const getScreenSizeClass = ({ width, height }: { width: number; height: number }): ScreenSizeClass => {
  if (width < 350) return 'small'
  if (height / width > TALL) return 'tall'
  return width < 400 ? 'medium' : 'large'
}
