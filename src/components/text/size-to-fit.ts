/** Capitals of the bold face are about this wide, as a share of their size. */
const WIDTH = 0.7

/** The largest size up to the one designed at which a line fits its place. */
export const sizeToFit = (text: string, size: number, room: number) => Math.min(size, room / (text.length * WIDTH))
