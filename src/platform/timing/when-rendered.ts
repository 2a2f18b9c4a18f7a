/** A page in the background draws nothing, so nobody can wait for it there. */
const LONGEST_WAIT = 1000

/** Waits until the newest change is on the screen. The returned function ends that. */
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
    frame = requestAnimationFrame(endAndAct) // while something moves, a slow browser lets timers wait
  })
  return end
}
