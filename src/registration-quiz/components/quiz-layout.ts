import { platformName } from '@/platform/platform-name'
import { bottomInset, deviceWidth, scaleSizeByHeight, topInset } from '@/resources/theme'

export const progressBarWidth = deviceWidth - 125 - 20
export const progressBarHeight = 30
export const barPaddingLeft = 25

const isAndroid = platformName() === 'android'

export const progressBarTop = isAndroid ? scaleSizeByHeight(90) : topInset + scaleSizeByHeight(60)
export const backButtonTop = isAndroid ? scaleSizeByHeight(50) : topInset + scaleSizeByHeight(20)

/** Where a question begins: clear of the back arrow and the progress bar, which lie over all of them. */
export const questionTop = progressBarTop + progressBarHeight + scaleSizeByHeight(20)
export const questionBottom = bottomInset + scaleSizeByHeight(24)
/** What has to stay free below a list, for the button that stands over it. */
export const nextButtonRoom = questionBottom + 56 + 16

const LARGEST_TITLE = 35

/** Of small capitals, in parts of the font size. */
const widthOf = (line: string) =>
  [...line].reduce((width, letter) => width + (" itl.,:'’".includes(letter) ? 0.28 : 0.53), 0)

/** As large as it can be with the lines that its writer meant. */
export const titleSizeOf = (text: string) => {
  const longestLine = Math.max(...text.split('\n').map(widthOf))
  const fontSize = Math.min(LARGEST_TITLE, Math.floor((deviceWidth - 40) / longestLine))
  return { fontSize, lineHeight: Math.round(fontSize * 1.1) }
}
