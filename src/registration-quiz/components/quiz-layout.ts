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

/** In points. The top of a question's content, below the back arrow and the progress bar. */
export const questionMarginTop = progressBarTop + progressBarHeight + scaleSizeByHeight(20)
export const questionMarginBottom = bottomInset + scaleSizeByHeight(24)
/** In points. The empty space below a list of answers, where the next button is. */
export const nextButtonSpace = questionMarginBottom + 56 + 16

const LARGEST_TITLE = 28

/** Returns the approximate width of a bold letter. The font size counts as 1. */
const widthOfLetter = (letter: string) => {
  if (/[ .,:'’!Iijl]/.test(letter)) return 0.31
  if (/[a-z]/.test(letter) && letter !== 'm' && letter !== 'w') return 0.62
  return /[MWmw\u1100-\uffff]/.test(letter) ? 1.04 : 0.72
}
const widthOf = (line: string) => [...line].reduce((width, letter) => width + widthOfLetter(letter), 0)

/** Returns the font size at which the line fits the width of the screen. The result is never larger than `largest`. */
export const fitFontSizeToScreen = (line: string, largest: number) =>
  Math.min(largest, Math.floor((deviceWidth - 40) / widthOf(line)))

/** Returns the font size of a title. The title then needs no line breaks besides those in its text. */
export const getQuestionTitleSize = (text: string) => {
  const sizes = text
    .toUpperCase()
    .split('\n')
    .map((line) => fitFontSizeToScreen(line, LARGEST_TITLE))
  const fontSize = Math.min(...sizes)
  return { fontSize, lineHeight: Math.round(fontSize * 1.2) }
}
