/** In ms. After this time without a scroll event, scrolling counts as ended. */
const REST = 200

/**
 * Calls `tell` with true while a list scrolls, and with false when scrolling has ended. While the list scrolls, the
 * invisible element `cover` is in front of the rows. Without `cover`, browsers would search all rows for the element
 * below the pointer, which is slow.
 */
export const watchScrolling = (list: HTMLElement, cover: HTMLElement, tell: (moves: boolean) => void) => {
  let resting: ReturnType<typeof setTimeout> | undefined
  const uncover = () => cover.style.setProperty('pointer-events', 'none')
  /**
   * Whether the user is pressing something in the list. During a press, `cover` mustn't change. Otherwise another
   * element would get the end of the press, and the pressed row would get no click.
   */
  const isPressed = () => list.matches(':active')
  const awaitRest = () => {
    clearTimeout(resting)
    resting = setTimeout(rest, REST)
  }
  const rest = () => {
    if (isPressed()) return awaitRest()
    uncover()
    tell(false)
  }
  const move = () => {
    awaitRest()
    if (!isPressed()) cover.style.setProperty('pointer-events', 'auto')
    tell(true)
  }
  /** Passes a press on `cover` to the row behind it. */
  const pressBeneath = (event: MouseEvent) => {
    event.stopPropagation()
    uncover()
    const beneath = document.elementFromPoint(event.clientX, event.clientY)
    if (beneath instanceof HTMLElement) beneath.click()
  }

  list.addEventListener('scroll', move, { passive: true })
  cover.addEventListener('click', pressBeneath)
  return () => {
    clearTimeout(resting)
    list.removeEventListener('scroll', move)
    cover.removeEventListener('click', pressBeneath)
  }
}
