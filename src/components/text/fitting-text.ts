/** The approximate width of a capital letter in the bold font, as a fraction of the font size. */
const WIDTH = 0.68
const SMALLEST = 0.68

const lengthOf = (text: string) => Math.max(...text.split('\n').map((line) => line.length))

/**
 * Returns a font size at which a text in capital letters fits into the width `room`. The maximum is `size`. The minimum
 * is `SMALLEST * size`, so a very long text may not fit.
 */
export const getFittingFontSize = (text: string, size: number, room: number) =>
  Math.min(size, Math.max(room / (lengthOf(text) * WIDTH), size * SMALLEST))

/** Like `getFittingFontSize`, but for text with line breaks between words. Only the longest word has to fit. */
export const getFontSizeForLongestWord = (text: string, size: number, room: number) =>
  getFittingFontSize(text.replaceAll(' ', '\n'), size, room)

/** Breaks a text into at most two lines whose lengths are as similar as possible. */
export const breakIntoTwoLines = (text: string) => {
  const parts = text.match(/[^ -]*[ -]?/g) ?? []
  const broken = parts.map((_, index) =>
    [parts.slice(0, index), parts.slice(index)]
      .map((line) => line.join('').trim())
      .join('\n')
      .trim(),
  )
  return broken.reduce((best, next) => (lengthOf(next) < lengthOf(best) ? next : best))
}
