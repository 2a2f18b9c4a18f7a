/** Capitals of the bold face are about this wide, as a share of their size. */
const WIDTH = 0.68
const SMALLEST = 0.68

const lengthOf = (text: string) => Math.max(...text.split('\n').map((line) => line.length))

/** The size at which lines in capitals fit their place: the one designed, or somewhat smaller. */
export const getFittingFontSize = (text: string, size: number, room: number) =>
  Math.min(size, Math.max(room / (lengthOf(text) * WIDTH), size * SMALLEST))

/** For a text that breaks between its words: so that none of them breaks in itself. */
export const getFontSizeForLongestWord = (text: string, size: number, room: number) =>
  getFittingFontSize(text.replaceAll(' ', '\n'), size, room)

/** Broken where both lines come out most alike. */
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
