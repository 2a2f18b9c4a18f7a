const TIME = 300

/** Animates the scroll to the newest message. The browser's own animation ends elsewhere if rows are added. */
export const scrollToNewest = (list: HTMLElement) => {
  const distance = list.scrollTop
  const begun = performance.now()
  const move = (now: number) => {
    const left = Math.min(Math.max(0, 1 - (now - begun) / TIME), 1)
    list.scrollTop = distance * left ** 3
    if (left > 0) requestAnimationFrame(move)
  }
  requestAnimationFrame(move)
}
