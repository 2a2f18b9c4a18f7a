/** Where something stands. */
export interface MessageBounds {
  x: number
  y: number
  width: number
  height: number
}

/** The part of the screen that no bar of the system covers. */
interface Area {
  top: number
  bottom: number
}

interface Reactions {
  height: number
  /** Above and below each picture. */
  padding: number
}

/** Where the reactions begin, beside the message: with it as long as they fit, else as low as they do. */
export const getReactionsTop = ({ y, height }: MessageBounds, reactions: Reactions, { top, bottom }: Area) => {
  if (y < top) return top
  if (y + reactions.height <= bottom) return y - reactions.padding
  return Math.max(top, Math.min(y + height, bottom) + reactions.padding - reactions.height)
}

const GAP = 10

/** Where a menu stands: below the message, above it, or over the end of one that leaves no room. */
export const getMenuPosition = ({ y, height }: MessageBounds, menuHeight: number, { top, bottom }: Area) => {
  const below = y + height + GAP
  if (below + menuHeight <= bottom) return { top: Math.max(top, below) }
  if (y - GAP - menuHeight >= top) return { top: y - GAP - menuHeight }
  return { top: bottom - menuHeight }
}
