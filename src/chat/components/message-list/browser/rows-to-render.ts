/** How far beyond the screen rows are drawn, in heights of the list. */
const READY = 2
/** Rows further away than this go, when there are some beyond `FAR`. */
const KEPT = 3
const FAR = 6
/** Rows between two drawings. More at once would be felt while scrolling. */
const STEP = 12
/** It takes about so long until rows can be seen, in ms. */
const DRAWING = 80

interface Rows {
  from: number
  to: number
  /** For the messages newer than these, in points. */
  roomBelow: number
}

interface Shown extends Rows {
  /** All that the chat holds. */
  count: number
}

/** In heights of the list: how much is drawn above its upper edge. */
export const getDistanceToOldestRow = (list: Element, rows: Element) =>
  (list.getBoundingClientRect().top - rows.getBoundingClientRect().top) / list.clientHeight

/**
 * Keeps room for all messages that aren't drawn, so that the list gets no longer or shorter as they come. Has to be called
 * while the browser makes a frame: at any other time it loses the place in a list that moves and changes its length.
 */
export const reserveSpaceForRows = (shown: Shown, list: Element, rows: Element, speed: number) => {
  const { from, to, count, roomBelow } = shown
  const whole = rows.parentElement
  const drawn = rows.getBoundingClientRect().height
  if (!whole || !drawn) return
  const above = to < count ? ((count - to) * drawn) / (to - from) : 0
  const held = Number.parseFloat(whole.style.minHeight) || 0
  // Whoever was faster than the oldest message stays where they are until they rest.
  const inUse = speed === 0 ? 0 : whole.getBoundingClientRect().bottom - list.getBoundingClientRect().top
  const needed = Math.max(roomBelow + drawn + above, Math.min(held, inUse))
  // Each time the browser looks at all of the list.
  if (Math.abs(held - needed) > above / 5) whole.style.minHeight = `${needed}px`
}

/** The rows to draw next, if there are any. The speed is in points a ms, upwards. */
export const getRowsToRender = (shown: Shown, list: Element, rows: Element, speed: number): Rows | undefined => {
  const { from, to, count, roomBelow } = shown
  const height = list.clientHeight
  const view = list.getBoundingClientRect()
  const drawn = rows.getBoundingClientRect()
  if (!height || !drawn.height) return // behind another screen
  const above = view.top - drawn.top
  const below = drawn.bottom - view.bottom
  const ahead = Math.min(Math.max(-height, speed * DRAWING), height)

  if (above <= -height || below <= -height) {
    const rowHeight = drawn.height / (to - from)
    const place = Math.max(0, roomBelow + below + Math.min(0, ahead)) // of the lowest row needed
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
