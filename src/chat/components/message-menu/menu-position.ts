/** A position and size on the screen, in points. */
export interface MessageBounds {
  x: number
  y: number
  width: number
  height: number
}

/** The part of the screen between the system's bars, in points. */
interface Area {
  top: number
  bottom: number
}

interface Reactions {
  height: number
  /** The space above and below the picture of each reaction. */
  padding: number
}

/**
 * Returns the upper edge of the bar with reactions. The bar begins at the top of the message's visible part. If there
 * is too little space below, the bar ends at the bottom of this part.
 */
export const getReactionsTop = ({ y, height }: MessageBounds, reactions: Reactions, { top, bottom }: Area) => {
  if (y < top) return top
  if (y + reactions.height <= bottom) return y - reactions.padding
  return Math.max(top, Math.min(y + height, bottom) + reactions.padding - reactions.height)
}

const GAP = 10

/** Returns the menu's position: below the message, above it, or at the bottom of the screen if neither fits. */
export const getMenuPosition = ({ y, height }: MessageBounds, menuHeight: number, { top, bottom }: Area) => {
  const below = y + height + GAP
  if (below + menuHeight <= bottom) return { top: Math.max(top, below) }
  if (y - GAP - menuHeight >= top) return { top: y - GAP - menuHeight }
  return { top: bottom - menuHeight }
}
