/** The screens can be built anew; what launched the application has been dealt with by then. */
export const once = (act: () => Promise<void>) => {
  let isDone = false
  return () => {
    if (!isDone) void act()
    isDone = true
  }
}
