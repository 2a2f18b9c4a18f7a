/** In ms. An estimate of how far the server's clock is ahead of the phone's clock. */
let lead = 0

/** Returns the server's estimated time in ms. Until a response shows a difference, this is the phone's time. */
export const getServerDate = () => Date.now() + lead

/** In ms. The largest expected difference between `getServerDate` and the server's clock. */
export const SERVER_TIME_TOLERANCE = 5000

/**
 * Corrects `getServerDate` with the Date header of a response. The correction is as small as possible, so that the
 * times of new messages stay in order.
 */
export const updateServerDate = (header: string | null, sentAt: number) => {
  const second = Date.parse(header ?? '')
  if (Number.isNaN(second)) return
  lead = Math.max(second - Date.now(), Math.min(lead, second + 1000 - sentAt))
}
