/** Capitals of the bold face are about this wide, as a share of their size. */
const WIDTH = 0.68
const SMALLEST = 0.68

/** The size at which a line in capitals fits its place: the one designed, or somewhat smaller. */
export const sizeToFit = (text: string, size: number, room: number) =>
  Math.min(size, Math.max(room / (text.length * WIDTH), size * SMALLEST))
