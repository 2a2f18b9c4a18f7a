/** A list rests when it hasn't moved for so long, in ms. */
const REST = 200

/**
 * Tells when a list moves and when it rests. While it moves a cover lies over its rows: browsers keep looking for what is
 * beneath the pointer, which takes longer than a frame among hundreds of rows.
 */
export const watchScrolling = (list: HTMLElement, cover: HTMLElement, tell: (moves: boolean) => void) => {
  let resting: ReturnType<typeof setTimeout> | undefined
  const uncover = () => cover.style.setProperty('pointer-events', 'none')
  /** To browsers it's a press only if the same element lies beneath it from its beginning to its end. */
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
  /** Somebody was quicker than the rest: their row gets it. */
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
