/** A page in the background draws nothing, so nobody can wait for it there. */
const LONGEST_WAIT = 1000

/** Waits until the newest change is on the screen. The returned function ends that. */
export const whenDrawn = (act: () => void) => {
  let timer = setTimeout(act, LONGEST_WAIT)
  const frame = requestAnimationFrame(() => {
    clearTimeout(timer)
    timer = setTimeout(act)
  })
  return () => {
    cancelAnimationFrame(frame)
    clearTimeout(timer)
  }
}
