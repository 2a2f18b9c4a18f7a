/** In ms. After a pause of this length, the next wheel event counts as a new gesture, which can turn a page. */
const QUIET = 150
/** In px. A wheel event can only count as one step of a mouse wheel if it scrolls at least this far. */
const NOTCH = 100
/** In px. If the pressed mouse moves further than this, it drags the list. */
const SLACK = 8
/** In ms. Scroll snapping is off while a page is turned. It is switched on again after this time without movement. */
const REST = 1000
/**
 * Whether the device has a touch screen. If so, scroll snapping is switched on again at once after each turn. Without
 * snapping, a strong flick would skip pages.
 */
const mayBeFlicked = navigator.maxTouchPoints > 0
/** The part of a page, from 0 to 1, that the user has to drag with the mouse to turn the page. */
const ENOUGH = 0.1

interface Way {
  x: number
  y: number
}

/** Returns functions that measure a list in pages and scroll it from page to page. */
const pagesOf = (view: HTMLElement, isHorizontal: boolean, pageSize?: number) => {
  const along = ({ x, y }: Way) => (isHorizontal ? x : y)
  const size = () => pageSize ?? (isHorizontal ? view.clientWidth : view.clientHeight)
  const offset = () => (isHorizontal ? view.scrollLeft : view.scrollTop)
  const last = () => Math.round(along({ x: view.scrollWidth, y: view.scrollHeight }) / size()) - 1
  // Uses `scroll`, because the list component has replaced the element's `scrollTo` with a method of its own.
  const put = (place: number, behavior: ScrollBehavior = 'instant') =>
    view.scroll({ [isHorizontal ? 'left' : 'top']: place, behavior })

  let goal: number | undefined
  let settling: ReturnType<typeof setTimeout> | undefined
  /** Whether the list has jumped to the new page before the scroll animation ended. */
  let isPut = false
  /** Switches scroll snapping off, so that the list can stop between two pages. `settle` switches it on again. */
  const loosen = () => {
    clearTimeout(settling)
    goal = undefined
    view.style.scrollSnapType = 'none'
  }
  const settle = () => {
    clearTimeout(settling)
    goal = undefined
    view.style.scrollSnapType = ''
  }
  const glide = (page: number) =>
    put(page * size(), matchMedia('(prefers-reduced-motion: reduce)').matches ? 'instant' : 'smooth')
  const nearest = () => Math.round(offset() / size())
  /**
   * The page from which the next turn starts. In horizontal lists, two quick turns move the list by two pages. In
   * vertical lists, each turn starts from the nearest page, so that the user never skips a person.
   */
  const start = () => (isHorizontal ? goal : undefined) ?? nearest()
  const turn = (by: number, from = start()) => {
    const page = Math.min(Math.max(from + by, 0), last())
    if (page * size() === offset()) return settle()
    // Switches scroll snapping off. With snapping, the list could stop too early if the next pages aren't rendered yet.
    loosen()
    goal = page
    isPut = false
    glide(page)
  }
  /** Called when scrolling has ended. If the list hasn't reached the new page, this scrolls to the page. */
  const rest = () => {
    if (goal !== undefined && Math.abs(goal * size() - offset()) >= 1) return isPut ? put(goal * size()) : glide(goal)
    if (goal === undefined || mayBeFlicked) return settle()
    goal = undefined
    // Switching scroll snapping on takes a frame, so this waits until the user stops turning pages.
    settling = setTimeout(settle, REST)
  }
  /** Jumps to the new page if most of the page is visible. Returns true if the list now shows one whole page. */
  const arrive = () => {
    if (goal === undefined) return true
    isPut = Math.abs(goal * size() - offset()) < size() / 2
    if (isPut) put(goal * size())
    return isPut
  }
  const isAlong = ({ x, y }: Way) => Math.abs(x) > Math.abs(y) === isHorizontal
  /** Whether the list is moving to another page. */
  const isTurning = () => goal !== undefined && !isPut
  return { along, isAlong, size, offset, nearest, put, loosen, settle, rest, turn, arrive, isTurning }
}

type Pages = ReturnType<typeof pagesOf>

const wheelOf = ({ along, isAlong, isTurning, turn }: Pages) => {
  let last = { at: 0, by: 0 }
  return (event: WheelEvent) => {
    const way = { x: event.deltaX, y: event.deltaY }
    if (event.ctrlKey || !isAlong(way)) return
    event.preventDefault()
    const next = { at: event.timeStamp, by: along(way) }
    const isNotch = Math.abs(next.by) >= Math.max(NOTCH, Math.abs(last.by))
    const isNew = next.at - last.at > QUIET || isNotch
    last = next
    if (isNew && !isTurning()) turn(Math.sign(next.by))
  }
}

const keysOf = ({ isTurning, turn }: Pages, [back, forth]: readonly [string, string]) => {
  const steps: Partial<Record<string, number>> = { [back]: -1, [forth]: 1 }
  return (event: KeyboardEvent) => {
    const step = steps[event.key]
    const isTyping = event.target instanceof Element && event.target.closest('input, textarea, [contenteditable]')
    if (!step || isTyping) return
    event.preventDefault()
    if (!event.repeat || !isTurning()) turn(step)
  }
}

/** Blocks the click that browsers send at the end of a drag. */
const swallowClick = (view: HTMLElement) => {
  const end = new AbortController()
  view.addEventListener('click', (event) => event.stopPropagation(), { capture: true, signal: end.signal })
  setTimeout(() => end.abort())
}

/** Lets the user drag the list with the mouse. */
const mouseOf = (view: HTMLElement, { along, isAlong, ...pages }: Pages) => {
  let start: (Way & { offset: number }) | undefined
  let isHeld = false

  const down = (event: PointerEvent) => {
    // On a touch, the browser itself scrolls the list, so scroll snapping has to be on.
    if (event.pointerType !== 'mouse') return pages.settle()
    if (event.button !== 0) return
    start = { x: event.clientX, y: event.clientY, offset: pages.offset() }
  }
  const move = (event: PointerEvent) => {
    if (!start) return
    const way = { x: start.x - event.clientX, y: start.y - event.clientY }
    if (!isHeld) {
      if (Math.hypot(way.x, way.y) < SLACK) return
      if (!isAlong(way)) {
        start = undefined // ignores a drag that isn't in the list's scroll direction
        return
      }
      isHeld = true
      view.setPointerCapture(event.pointerId)
      pages.loosen()
    }
    pages.put(start.offset + Math.max(-pages.size(), Math.min(pages.size(), along(way))))
  }
  const up = () => {
    const from = start
    start = undefined
    if (!isHeld || !from) return
    isHeld = false
    swallowClick(view)
    const by = (pages.offset() - from.offset) / pages.size()
    pages.turn(Math.abs(by) > ENOUGH ? Math.sign(by) : 0, Math.round(from.offset / pages.size()))
  }
  return { down, move, up, isHeld: () => isHeld }
}

/**
 * Returns the button at this position, even if the button is inert. The buttons of a new page are inert until React
 * renders the page as the current one.
 */
const buttonAt = (view: HTMLElement, { x, y }: Way) => {
  const pages = [...(view.firstElementChild?.children ?? [])].filter((page) => page instanceof HTMLElement)
  for (const { style } of pages) style.setProperty('interactivity', 'auto')
  const button = document.elementFromPoint(x, y)?.closest('button')
  for (const { style } of pages) style.removeProperty('interactivity')
  return view.contains(button ?? null) ? button : undefined
}

/**
 * Handles a press while the list moves to another page. If most of the new page is visible, this presses the new page's
 * button at this position. Otherwise the press has no effect.
 */
const pressAhead =
  (view: HTMLElement, { arrive }: Pages) =>
  (event: MouseEvent) => {
    if (event.target !== view.firstElementChild) return
    if (arrive()) buttonAt(view, event)?.click()
  }

/** Removes the focus from a button on the previous page. Otherwise the Enter key would still press the button. */
const dropFocus = (view: HTMLElement) => {
  const { activeElement } = document
  if (!activeElement || !view.contains(activeElement)) return
  view.tabIndex = -1
  view.focus({ preventScroll: true }) // makes the Tab key continue from this list
  view.blur()
}

/**
 * Hides most scroll events from React, because a slow browser needs a whole frame to handle each event. React gets an
 * event only after a press, or when another page becomes the nearest one.
 */
const hush = (view: HTMLElement, pages: Pages, signal: AbortSignal) => {
  let page: number | undefined
  let isPressed = false
  const press = () => {
    isPressed = true
  }
  const hear = (event: Event) => {
    if (event.target !== view) return
    const nearest = pages.nearest()
    if (nearest === page && !isPressed) event.stopPropagation()
    if (nearest !== page && page !== undefined) dropFocus(view)
    page = nearest
    isPressed = false
  }
  view.addEventListener('pointerdown', press, { capture: true, signal })
  window.addEventListener('scroll', hear, { capture: true, passive: true, signal })
}

interface Turned {
  isHorizontal: boolean
  pageSize?: number
  onlyPages?: boolean
}

/** Makes the wheel, the mouse and the arrow keys turn one page at a time. Returns a function that switches this off. */
export const startPagedScrolling = (view: HTMLElement, { isHorizontal, pageSize, onlyPages }: Turned) => {
  const end = new AbortController()
  const { signal } = end
  const pages = pagesOf(view, isHorizontal, pageSize)
  const mouse = mouseOf(view, pages)

  if (onlyPages) hush(view, pages, signal)
  view.addEventListener('wheel', wheelOf(pages), { signal, passive: false })
  view.addEventListener('pointerdown', mouse.down, { signal })
  view.addEventListener('pointermove', mouse.move, { signal })
  view.addEventListener('pointerup', mouse.up, { signal })
  view.addEventListener('pointercancel', mouse.up, { signal })
  view.addEventListener('click', pressAhead(view, pages), { signal })
  view.addEventListener('scrollend', () => mouse.isHeld() || pages.rest(), { signal })
  const keys = isHorizontal ? (['ArrowLeft', 'ArrowRight'] as const) : (['ArrowUp', 'ArrowDown'] as const)
  window.addEventListener('keydown', keysOf(pages, keys), { signal })

  return () => {
    end.abort()
    pages.settle()
  }
}
