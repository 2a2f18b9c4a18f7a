import { platformName } from '@/platform/device/platform-name'
import { bottomInset, deviceWidth, scaleSizeByHeight, topInset } from '@/resources/theme'

export const progressBarWidth = deviceWidth - 125 - 20
export const progressBarHeight = 30
export const barPaddingLeft = 25

const isAndroid = platformName() === 'android'

export const backButtonTop = isAndroid
  ? Math.max(scaleSizeByHeight(50), topInset + 8)
  : topInset + scaleSizeByHeight(20)
export const progressBarTop = backButtonTop + scaleSizeByHeight(40)

/** Where a question begins: clear of the back arrow and the progress bar, which lie over all of them. */
export const questionMarginTop = progressBarTop + progressBarHeight + scaleSizeByHeight(20)
export const questionMarginBottom = bottomInset + scaleSizeByHeight(24)
/** What has to stay free below a list, for the button that stands over it. */
export const nextButtonSpace = questionMarginBottom + 56 + 16

const LARGEST_TITLE = 28

/** Bold letters, in parts of the font size. */
const widthOfLetter = (letter: string) => {
  if (/[ .,:'’!Iijl]/.test(letter)) return 0.31
  if (/[a-z]/.test(letter) && letter !== 'm' && letter !== 'w') return 0.62
  return /[MWmw\u1100-\uffff]/.test(letter) ? 1.04 : 0.72
}
const widthOf = (line: string) => [...line].reduce((width, letter) => width + widthOfLetter(letter), 0)

/** The largest size, up to the given one, at which a line goes from edge to edge at most. */
export const fitFontSizeToScreen = (line: string, largest: number) =>
  Math.min(largest, Math.floor((deviceWidth - 40) / widthOf(line)))

/** As large as it can be with the lines that its writer meant. */
export const getQuestionTitleSize = (text: string) => {
  const sizes = text
    .toUpperCase()
    .split('\n')
    .map((line) => fitFontSizeToScreen(line, LARGEST_TITLE))
  const fontSize = Math.min(...sizes)
  return { fontSize, lineHeight: Math.round(fontSize * 1.2) }
}
