import { keepScrollPositions } from '../fingers/keep-scroll-positions'
import { reportFaultOnce, reportUnwrappedTexts } from '../strict'
import { isInPortal } from '../views/portals'
import { isInlineText } from '../views/text'
import { viewRenderers } from '../views/views'
import { drawView } from './draw'
import { updateAllLayouts, updateLayout } from './layout'
import { NativeView, nativeViews, type Props, removeEmptyProps, rootViews, type ShadowNode } from './native-view'
import { createYogaNode, styleYogaNode } from './yoga-style'

export const createNativeView = (tag: number, name: string, handle?: unknown) => {
  const view = viewRenderers[name]
  if (!view) reportFaultOnce(`The phone for tests has no view ${name} yet: say in host/views/views.ts how it looks`)
  return new NativeView(tag, name, view ?? {}, createYogaNode(), handle)
}

/** Creates a root view that is as large as the screen. It replaces an older one with the same tag. */
export const createRootView = (tag: number) => {
  const root = createNativeView(tag, 'Root')
  root.layout = { left: 0, top: 0, width: innerWidth, height: innerHeight }
  rootViews.get(tag)?.element.remove()
  document.body.append(root.element)
  rootViews.set(tag, root)
}

/** Renders a new version of the whole view tree. */
export const renderViewTree = (root: NativeView, children: ShadowNode[]) => {
  const restorePlaces = keepScrollPositions()
  const before = root.current.children
  root.current = { family: root, props: {}, children }
  updateChildren(before, children, root)
  updateLayout(root)
  restorePlaces()
}

const update = (before: ShadowNode | undefined, now: ShadowNode) => {
  const { family } = now
  const { view } = family
  if (before === now && nativeViews.has(family.tag)) return
  nativeViews.set(family.tag, family)
  family.current = now
  if (!family.isAttached) view.attach?.(family)
  family.isAttached = true
  applyProps(family)
  if (view.drawInside) view.drawInside(now)
  else updateChildren(before?.children ?? [], now.children, family)
}

const updateChildren = (before: ShadowNode[], now: ShadowNode[], parent: NativeView) => {
  reportUnwrappedTexts(now, parent)
  const old = new Map(before.map((node) => [node.family, node]))
  const boxes = now.filter(({ family }) => !isInlineText(family.name))
  const kept = new Set(boxes.map(({ family }) => family))
  for (const family of old.keys()) if (!kept.has(family)) remove(family, parent)
  for (const node of boxes) {
    node.family.parent = parent
    update(old.get(node.family), node)
  }
  const isSame = boxes.length === before.length && boxes.every(({ family }, index) => before[index]?.family === family)
  if (!isSame) arrange(boxes, parent)
}

/** Removes a view from the screen. Its Yoga node stays in memory. */
const remove = (family: NativeView, parent: NativeView) => {
  if (family.parent !== parent) return
  parent.yoga.removeChild(family.yoga)
  family.element.remove()
  forget(family)
}

const forget = (family: NativeView) => {
  for (const child of family.current.children) forget(child.family)
  if (isInPortal(family)) family.element.remove() // necessary, because a portal isn't inside its parent's element
  nativeViews.delete(family.tag)
  family.parent = undefined
  family.element.style.width = '' // resets the width, so that `onLayout` is called again if React adds the view again
}

const arrange = (boxes: ShadowNode[], { yoga, element }: NativeView) => {
  while (yoga.getChildCount() > 0) yoga.removeChild(yoga.getChild(0))
  let next = element.firstChild
  boxes.forEach(({ family }, index) => {
    yoga.insertChild(family.yoga, index)
    if (isInPortal(family)) return
    if (family.element === next) next = next.nextSibling
    else element.insertBefore(family.element, next)
  })
}

const asIs = (props: Props) => props

const applyProps = (family: NativeView) => {
  const { current, nativeProps, overrides, props: before, view } = family
  const isReacts = !nativeProps && !overrides
  const props = isReacts ? current.props : removeEmptyProps({ ...current.props, ...nativeProps, ...overrides })
  if (props === before) return
  family.props = props
  const { layout = asIs } = view
  styleYogaNode(family.yoga, layout(before), layout(props))
  drawView(family, before)
}

/** Changes a view's props without React, as animations do. */
export const setViewProps = (family: NativeView, changes: Props, place: 'nativeProps' | 'overrides' = 'overrides') => {
  family[place] = { ...family[place], ...changes }
  if (!family.isAttached) return
  applyProps(family)
  if (family.yoga.isDirty()) updateAllLayouts()
}
