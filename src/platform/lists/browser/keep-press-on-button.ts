/** In px. A finger or the mouse may move this far during a press. */
const SLACK = 10

const buttonAt = ({ target }: Event) =>
  target instanceof Element ? target.closest<HTMLElement>('button, [role=button]') : undefined

/** Makes a press act on the button where it began, even if the rows have moved under the finger. */
export const keepPressOnButton = (list: HTMLElement) => {
  const end = new AbortController()
  const options = { capture: true, signal: end.signal }
  let start: { button?: HTMLElement | null; x: number; y: number } | undefined

  const press = (event: PointerEvent) => {
    start = { button: buttonAt(event), x: event.clientX, y: event.clientY }
  }
  const lift = (event: MouseEvent) => {
    const pressed = start
    start = undefined
    if (!pressed || pressed.button === buttonAt(event)) return
    if (Math.hypot(event.clientX - pressed.x, event.clientY - pressed.y) > SLACK) return
    event.stopPropagation()
    // Removes the pressed style from the button.
    pressed.button?.dispatchEvent(new PointerEvent('pointercancel', { bubbles: true }))
    pressed.button?.click()
  }
  list.addEventListener('pointerdown', press, options)
  list.addEventListener('click', lift, options)
  // If the mouse button is released over another row, the pressed button gets no click. This sends the click instead.
  list.addEventListener('pointerup', (event) => event.pointerType === 'mouse' && lift(event), options)
  return () => end.abort()
}
