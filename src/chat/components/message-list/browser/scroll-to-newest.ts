const TIME = 300

/** Moves a list to its newest end. The browser's own way there ends elsewhere when rows come meanwhile. */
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
