/** Rows this close to the visible ones are rendered, too. A multiple of the list's height. */
const READY = 2
/**
 * Multiples of the list's height. If a row is further from the visible ones than `FAR`, the rows beyond `KEPT` on the
 * same side are removed.
 */
const KEPT = 3
const FAR = 6
/** How many rows are added to the rendered ones at a time. With more, scrolling would stutter. */
const STEP = 12
/** About how long it takes to render rows, in ms. */
const DRAWING = 80

interface Rows {
  from: number
  to: number
  /** The height of the empty space for newer messages that aren't rendered, in points. */
  roomBelow: number
}

interface Shown extends Rows {
  /** The number of loaded messages. */
  count: number
}

/** The height of the rendered rows above the visible ones, as a multiple of the list's height. */
export const getDistanceToOldestRow = (list: Element, rows: Element) =>
  (list.getBoundingClientRect().top - rows.getBoundingClientRect().top) / list.clientHeight

/**
 * Reserves space for the loaded messages that aren't rendered, so that the scroll height hardly changes. Call this only
 * in a scroll event or an animation frame. At other times, the list could jump.
 */
export const reserveSpaceForRows = (shown: Shown, list: Element, rows: Element, speed: number) => {
  const { from, to, count, roomBelow } = shown
  const whole = rows.parentElement
  const drawn = rows.getBoundingClientRect().height
  if (!whole || !drawn) return
  const above = to < count ? ((count - to) * drawn) / (to - from) : 0
  const held = Number.parseFloat(whole.style.minHeight) || 0
  // While the user scrolls beyond the oldest message, the list doesn't shrink.
  const inUse = speed === 0 ? 0 : whole.getBoundingClientRect().bottom - list.getBoundingClientRect().top
  const needed = Math.max(roomBelow + drawn + above, Math.min(held, inUse))
  // Each change makes the browser lay out the whole list, so small differences are ignored.
  if (Math.abs(held - needed) > above / 5) whole.style.minHeight = `${needed}px`
}

/** Returns the rows to render next. Undefined if nothing changes. `speed` is in points per ms, and positive upwards. */
export const getRowsToRender = (shown: Shown, list: Element, rows: Element, speed: number): Rows | undefined => {
  const { from, to, count, roomBelow } = shown
  const height = list.clientHeight
  const view = list.getBoundingClientRect()
  const drawn = rows.getBoundingClientRect()
  if (!height || !drawn.height) return // keeps the rendered rows while another screen hides the list
  const above = view.top - drawn.top
  const below = drawn.bottom - view.bottom
  const ahead = Math.min(Math.max(-height, speed * DRAWING), height)

  // The user has scrolled past all rendered rows, so estimate which messages belong to this scroll position.
  if (above <= -height || below <= -height) {
    const rowHeight = drawn.height / (to - from)
    // The distance from the bottom of the list to the lowest row that is needed.
    const place = Math.max(0, roomBelow + below + Math.min(0, ahead))
    const message = place < roomBelow ? (from * place) / roomBelow : to + (place - roomBelow - drawn.height) / rowHeight
    const length = Math.ceil((height + Math.abs(ahead)) / rowHeight) + STEP
    const first = Math.max(0, Math.min(Math.floor(message), count - length))
    const isPastOldest = first < Math.floor(message)
    return {
      from: first,
      to: Math.min(count, first + length),
      roomBelow: isPastOldest ? place - (message - first) * rowHeight : place,
    }
  }

  const blocks = [...rows.children].map((block) => ({
    box: block.getBoundingClientRect(),
    size: block.childElementCount,
  }))
  if (below > FAR * height) {
    const far = blocks.filter(({ box }) => box.top > view.bottom + KEPT * height)
    const gone = far.reduce((sum, { size }) => sum + size, 0)
    const goneHeight = far.reduce((sum, { box }) => sum + box.height, 0)
    return { from: from + gone, to, roomBelow: roomBelow + goneHeight }
  }
  if (above > FAR * height) {
    const far = blocks.filter(({ box }) => box.bottom < view.top - KEPT * height)
    return { from, to: to - far.reduce((sum, { size }) => sum + size, 0), roomBelow }
  }

  const readyAbove = to < count ? above - ahead : Infinity
  const readyBelow = from > 0 ? below + ahead : Infinity
  if (Math.min(readyAbove, readyBelow) > READY * height) return
  if (readyAbove < readyBelow) return { from, to: Math.min(count, to + STEP), roomBelow }
  const next = Math.max(0, from - STEP)
  return { from: next, to, roomBelow: (roomBelow * next) / from }
}
