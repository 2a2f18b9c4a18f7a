const QUIET = 150 // ms without the wheel after which it is turned anew
const NOTCH = 100 // px that a mouse wheel sends at once; the after-run of a touch pad gets smaller and smaller
const SLACK = 8 // px that the mouse may move in a press
const REST = 1000 // ms without a turn until the list holds on to its page by itself
/** A finger would throw a list that holds on to nothing over several pages. */
const mayBeFlicked = navigator.maxTouchPoints > 0
const ENOUGH = 0.1 // of a page, to turn it by letting go

interface Way {
  x: number
  y: number
}

/** A list seen along its own direction, page by page. */
const pagesOf = (view: HTMLElement, isHorizontal: boolean, pageSize?: number) => {
  const along = ({ x, y }: Way) => (isHorizontal ? x : y)
  const size = () => pageSize ?? (isHorizontal ? view.clientWidth : view.clientHeight)
  const offset = () => (isHorizontal ? view.scrollLeft : view.scrollTop)
  const last = () => Math.round(along({ x: view.scrollWidth, y: view.scrollHeight }) / size()) - 1
  // `scrollTo` of this element is the list's own, with other arguments
  const put = (place: number, behavior: ScrollBehavior = 'instant') =>
    view.scroll({ [isHorizontal ? 'left' : 'top']: place, behavior })

  let goal: number | undefined
  let settling: ReturnType<typeof setTimeout> | undefined
  /** A movement that was ended may still go on for a frame: then the page is put in its place once more. */
  let isPut = false
  /** While it is loose it stays wherever it is put, else it moves on to the nearest page. */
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
  /** Down stand people, who are judged as they are passed: nobody passes one who hasn't come yet. */
  const start = () => (isHorizontal ? goal : undefined) ?? nearest()
  const turn = (by: number, from = start()) => {
    const page = Math.min(Math.max(from + by, 0), last())
    if (page * size() === offset()) return settle()
    loosen() // pages on the way may not be drawn yet
    goal = page
    isPut = false
    glide(page)
  }
  /** A movement has ended: this one, or one that it broke off. */
  const rest = () => {
    if (goal !== undefined && Math.abs(goal * size() - offset()) >= 1) return isPut ? put(goal * size()) : glide(goal)
    if (goal === undefined || mayBeFlicked) return settle()
    goal = undefined
    settling = setTimeout(settle, REST) // each change takes a frame, and the next turn would take it back
  }
  /** Ends a movement at once, if more than half of the page that comes is in sight. */
  const arrive = () => {
    if (goal === undefined) return true
    isPut = Math.abs(goal * size() - offset()) < size() / 2
    if (isPut) put(goal * size())
    return isPut
  }
  const isAlong = ({ x, y }: Way) => Math.abs(x) > Math.abs(y) === isHorizontal
  /** One that was put in its place has come: the next one may, too. */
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

/** Who has moved something didn't press it. */
const swallowClick = (view: HTMLElement) => {
  const end = new AbortController()
  view.addEventListener('click', (event) => event.stopPropagation(), { capture: true, signal: end.signal })
  setTimeout(() => end.abort())
}

/** The mouse holds the list as a finger would. */
const mouseOf = (view: HTMLElement, { along, isAlong, ...pages }: Pages) => {
  let start: (Way & { offset: number }) | undefined
  let isHeld = false

  const down = (event: PointerEvent) => {
    if (event.pointerType !== 'mouse') return pages.settle() // the finger leads
    if (event.button !== 0) return
    start = { x: event.clientX, y: event.clientY, offset: pages.offset() }
  }
  const move = (event: PointerEvent) => {
    if (!start) return
    const way = { x: start.x - event.clientX, y: start.y - event.clientY }
    if (!isHeld) {
      if (Math.hypot(way.x, way.y) < SLACK) return
      if (!isAlong(way)) {
        start = undefined // it belongs to the list across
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

/** Also finds one on a page that is hidden until it has been drawn as the one in front. */
const buttonAt = (view: HTMLElement, { x, y }: Way) => {
  const pages = [...(view.firstElementChild?.children ?? [])].filter((page) => page instanceof HTMLElement)
  for (const { style } of pages) style.setProperty('interactivity', 'auto')
  const button = document.elementFromPoint(x, y)?.closest('button')
  for (const { style } of pages) style.removeProperty('interactivity')
  return view.contains(button ?? null) ? button : undefined
}

/**
 * Somebody was quicker than the pages: the button that comes to rest beneath their press gets it. An earlier press may have
 * been meant for the page before, and counts for none.
 */
const pressAhead =
  (view: HTMLElement, { arrive }: Pages) =>
  (event: MouseEvent) => {
    if (event.target !== view.firstElementChild) return
    if (arrive()) buttonAt(view, event)?.click()
  }

/** The keyboard would go on pressing a button that has moved out of sight. */
const dropFocus = (view: HTMLElement) => {
  const { activeElement } = document
  if (!activeElement || !view.contains(activeElement)) return
  view.tabIndex = -1
  view.focus({ preventScroll: true }) // from here on the Tab key looks for the next button, wherever the new page stands
  view.blur()
}

/**
 * React takes as long for each event as a slow browser has for a frame. It hears those that bring another page, and the first
 * one after a press, which ends that.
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

/** Wheel, mouse and arrow keys turn exactly one page, as a finger does, until the function that it gives is called. */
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
