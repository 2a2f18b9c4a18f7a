import { sendViewEvent } from './drawing/events'
import { findClosestView, type NativeView } from './drawing/native-view'
import { isIos } from './system'

const spoken = document.createElement('output')

/** What a screen reader says although nobody has touched it. */
export const announceText = (text: string) => {
  spoken.ariaLabel = text
  document.body.append(spoken)
}

/** The next views inside, as the system has them: what React has elsewhere stands in its layer. */
const viewsIn = (element: Element): NativeView[] =>
  [...element.children].flatMap((child) => {
    const view = findClosestView(child)
    return view?.element === child ? view : viewsIn(child)
  })

const isHidden = ({ element, props }: NativeView) => {
  const { display, opacity, visibility } = getComputedStyle(element)
  if (display === 'none' || visibility === 'hidden' || opacity === '0') return true
  return isIos ? props.accessibilityElementsHidden : props.importantForAccessibility === 'no-hide-descendants'
}

const shownIn = (element: Element) => viewsIn(element).filter((view) => !isHidden(view))

const isField = ({ name }: NativeView) => name.includes('TextInput')
const isText = ({ name }: NativeView) => name === 'RCTText' || name === 'RCTSelectableText'
const roleOf = ({ props }: NativeView): string => props.role ?? props.accessibilityRole ?? ''

/** Whether it is found by itself. iPhones find nothing that is in such a view. */
const isFound = (view: NativeView) => isField(view) || view.props.accessible || (!isIos && view.props.focusable)

/** Without a label it is called after what is in it; Android leaves out what is found by itself. */
const nameOf = (view: NativeView): string => {
  const { accessibilityLabel, placeholder } = view.props
  if (accessibilityLabel) return accessibilityLabel
  if (isField(view)) return placeholder ?? ''
  if (isText(view)) return view.element.textContent?.trim() ?? ''
  const parts = shownIn(view.element).filter((part) => isIos || !isFound(part))
  return parts.map(nameOf).filter(Boolean).join(', ')
}

/** What can be pressed or turned. */
const found = (element: Element = document.body): NativeView[] =>
  shownIn(element).flatMap((view) => {
    if (isText(view)) return []
    if (!isFound(view)) return found(view.element)
    return isIos ? [view] : [view, ...found(view.element)]
  })

/** By the newest screen, while another one still goes. Nobody hears capitals. */
const find = (name: string) => {
  const view = found().findLast((one) => nameOf(one).toLowerCase() === name.toLowerCase())
  if (!view) throw new Error(`A screen reader finds no "${name}"`)
  return view
}

const controls = /button|switch|slider|adjustable|checkbox|radio$|tab$|link|menuitem|combobox|spinbutton|search/

/** Whether what it is in offers it: as an action, or one after the other, as a wheel does. */
const isOfferedBy = (whole: NativeView, name: string) =>
  roleOf(whole) === 'adjustable' ||
  (name !== '' && whole.props.accessibilityActions?.some(({ label }: { label?: string }) => label?.includes(name)))

/** iPhones touch its middle, where another button may lie; one that fills the screen is meant to take all touches. */
const isCovered = (view: NativeView) => {
  const { x, y, width, height } = view.element.getBoundingClientRect()
  const touched = document.elementFromPoint(x + width / 2, y + height / 2)
  if (!isIos || view.props.onAccessibilityTap || view.element.contains(touched)) return false
  let above = findClosestView(touched)
  while (above && !controls.test(roleOf(above))) above = findClosestView(above.element.parentElement)
  if (!above || above.element.contains(view.element)) return false
  return above.element.clientHeight < innerHeight && nameOf(above) !== nameOf(view)
}

/** Buttons, switches and fields that nobody finds, neither by themselves nor as an action, or that don't say what they are. */
const lost = (element: Element, whole?: NativeView): string[] =>
  shownIn(element).flatMap((view) => {
    const inside = lost(view.element, whole ?? (isIos && isFound(view) ? view : undefined))
    if (!isField(view) && !controls.test(roleOf(view))) return inside
    const name = nameOf(view)
    const isThere = whole ? isOfferedBy(whole, name) : isFound(view) && name !== '' && !isCovered(view)
    return isThere ? inside : [`${roleOf(view)} "${name}"`, ...inside]
  })

/** The system's own press, or the place that it touches for want of one. */
const press = (name: string) => {
  const view = find(name)
  const { accessibilityActions, accessibilityState, focusable, onAccessibilityTap } = view.props
  if (accessibilityState?.disabled) throw new Error(`"${name}" is dimmed`)
  const isActivated = accessibilityActions?.some((action: { name: string }) => action.name === 'activate')
  if (isIos && onAccessibilityTap) return sendViewEvent(view, 'topAccessibilityTap', {})
  if (!isIos && isActivated) return sendViewEvent(view, 'topAccessibilityAction', { actionName: 'activate' })
  if (!isIos && focusable) return sendViewEvent(view, 'topClick', {})
  const { x, y, width, height } = view.element.getBoundingClientRect()
  return { x: x + width / 2, y: y + height / 2 }
}

/** Takes an action from its list, or turns it by a stroke up or down. */
const act = (name: string, actionName: string) => {
  const view = find(name)
  const isTurn = ['increment', 'decrement'].includes(actionName)
  if (isIos && isTurn && roleOf(view) !== 'adjustable') throw new Error(`iPhones don't turn "${name}"`)
  sendViewEvent(view, 'topAccessibilityAction', { actionName })
}

/** Two fingers draw a Z, which iPhones tell whatever listens next around what was read. */
const drawZ = (name: string) => {
  let view: NativeView | undefined = find(name)
  while (view && !view.props.onAccessibilityEscape) view = findClosestView(view.element.parentElement)
  if (view) sendViewEvent(view, 'topAccessibilityEscape', {})
}

/** For tests, and for whoever listens in the browser's console. A real reader says more, and in an order of its own. */
const screenReader = { names: () => found().map(nameOf), lost: () => lost(document.body), press, act, drawZ }
Object.assign(window, { screenReader })
