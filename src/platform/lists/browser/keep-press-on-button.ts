const SLACK = 10 // px that a finger may move in a press

const buttonAt = ({ target }: Event) =>
  target instanceof Element ? target.closest<HTMLElement>('button, [role=button]') : undefined

/** Rows make way for others while a finger is down. Whoever was beneath it at first gets the press, nobody else. */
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
    pressed.button?.dispatchEvent(new PointerEvent('pointercancel', { bubbles: true })) // it looks pressed until then
    pressed.button?.click()
  }
  list.addEventListener('pointerdown', press, options)
  list.addEventListener('click', lift, options)
  // No click follows when the mouse goes up over another row.
  list.addEventListener('pointerup', (event) => event.pointerType === 'mouse' && lift(event), options)
  return () => end.abort()
}
