import { sendViewEvent } from './drawing/events'
import { findClosestView, type NativeView } from './drawing/native-view'
import { isIos } from './system'

const spoken = document.createElement('output')

/** Announces a text through the screen reader. */
export const announceText = (text: string) => {
  spoken.ariaLabel = text
  document.body.append(spoken)
}

/** Returns the nearest views inside an HTML element. */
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

/** Whether a screen reader can focus the view. */
const isFound = (view: NativeView) => isField(view) || view.props.accessible || (!isIos && view.props.focusable)

/**
 * Returns the view's label. Without a label, returns the placeholder of a text field, or the texts inside another view.
 * On Android, parts that can have the focus themselves are left out.
 */
const nameOf = (view: NativeView): string => {
  const { accessibilityLabel, placeholder } = view.props
  if (accessibilityLabel) return accessibilityLabel
  if (isField(view)) return placeholder ?? ''
  if (isText(view)) return view.element.textContent?.trim() ?? ''
  const parts = shownIn(view.element).filter((part) => isIos || !isFound(part))
  return parts.map(nameOf).filter(Boolean).join(', ')
}

/** All views that a screen reader can focus, except texts. */
const found = (element: Element = document.body): NativeView[] =>
  shownIn(element).flatMap((view) => {
    if (isText(view)) return []
    if (!isFound(view)) return found(view.element)
    return isIos ? [view] : [view, ...found(view.element)]
  })

/** Finds a view by its name, ignoring case. The last match counts, because the previous screen may still be closing. */
const find = (name: string) => {
  const view = found().findLast((one) => nameOf(one).toLowerCase() === name.toLowerCase())
  if (!view) throw new Error(`A screen reader finds no "${name}"`)
  return view
}

const controls = /button|switch|slider|adjustable|checkbox|radio$|tab$|link|menuitem|combobox|spinbutton|search/

/** Whether a screen reader user can reach this control through the view around it. */
const isOfferedBy = (whole: NativeView, name: string) =>
  roleOf(whole) === 'adjustable' ||
  (name !== '' && whole.props.accessibilityActions?.some(({ label }: { label?: string }) => label?.includes(name)))

/**
 * Whether another control covers the centre of the view. iPhones would press that control. Controls that fill the
 * screen don't count.
 */
const isCovered = (view: NativeView) => {
  const { x, y, width, height } = view.element.getBoundingClientRect()
  const touched = document.elementFromPoint(x + width / 2, y + height / 2)
  if (!isIos || view.props.onAccessibilityTap || view.element.contains(touched)) return false
  let above = findClosestView(touched)
  while (above && !controls.test(roleOf(above))) above = findClosestView(above.element.parentElement)
  if (!above || above.element.contains(view.element)) return false
  return above.element.clientHeight < innerHeight && nameOf(above) !== nameOf(view)
}

/** Lists the controls that have no name, or that a screen reader can't reach. */
const lost = (element: Element, whole?: NativeView): string[] =>
  shownIn(element).flatMap((view) => {
    const inside = lost(view.element, whole ?? (isIos && isFound(view) ? view : undefined))
    if (!isField(view) && !controls.test(roleOf(view))) return inside
    const name = nameOf(view)
    const isThere = whole ? isOfferedBy(whole, name) : isFound(view) && name !== '' && !isCovered(view)
    return isThere ? inside : [`${roleOf(view)} "${name}"`, ...inside]
  })

/** Presses a control as a screen reader does. If only a touch can press the control, returns the point to touch. */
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

/** Calls an accessibility action. "increment" and "decrement" are swipes up and down. */
const act = (name: string, actionName: string) => {
  const view = find(name)
  const isTurn = ['increment', 'decrement'].includes(actionName)
  if (isIos && isTurn && roleOf(view) !== 'adjustable') throw new Error(`iPhones don't turn "${name}"`)
  sendViewEvent(view, 'topAccessibilityAction', { actionName })
}

/**
 * Simulates the gesture to go back on iPhones: a Z with two fingers. The nearest view that handles this gesture
 * receives the event.
 */
const drawZ = (name: string) => {
  let view: NativeView | undefined = find(name)
  while (view && !view.props.onAccessibilityEscape) view = findClosestView(view.element.parentElement)
  if (view) sendViewEvent(view, 'topAccessibilityEscape', {})
}

/** A simple screen reader for tests and for the browser's console. A real one says more, and may use another order. */
const screenReader = { names: () => found().map(nameOf), lost: () => lost(document.body), press, act, drawZ }
Object.assign(window, { screenReader })
