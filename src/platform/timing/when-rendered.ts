/**
 * In ms. After this time, the action runs even without a new frame. Browsers render no frames for a page in the
 * background.
 */
const LONGEST_WAIT = 1000

/** Calls `act` when the newest changes are visible. Returns a function to cancel the call. */
export const whenRendered = (act: () => void) => {
  const end = () => {
    cancelAnimationFrame(frame)
    clearTimeout(timer)
  }
  const endAndAct = () => {
    end()
    act()
  }
  let timer = setTimeout(endAndAct, LONGEST_WAIT)
  let frame = requestAnimationFrame(() => {
    clearTimeout(timer)
    timer = setTimeout(endAndAct)
    // Slow browsers delay timers. If the timer is late, `act` is called in the next frame.
    frame = requestAnimationFrame(endAndAct)
  })
  return end
}
