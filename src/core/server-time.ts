/** How far the server's clock is ahead of the phone's. */
let lead = 0

/** The current time as the back end sees it, in milliseconds; the phone's own until an answer shows another one. */
export const getServerDate = () => Date.now() + lead

/** How far the phone's idea of it may be from the server's own. */
export const SERVER_TIME_TOLERANCE = 5000

/**
 * Learns from an answer's Date header. It names a whole second, which lay between sending and receiving; the clock is
 * put right only as far as that demands, so that what is sent in a row keeps its order.
 */
export const updateServerDate = (header: string | null, sentAt: number) => {
  const second = Date.parse(header ?? '')
  if (Number.isNaN(second)) return
  lead = Math.max(second - Date.now(), Math.min(lead, second + 1000 - sentAt))
}
