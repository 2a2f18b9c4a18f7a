import { keepPlaces } from '../fingers/keep-places'
import { findFaults, reportOnce } from '../strict'
import { isElsewhere } from '../views/portals'
import { isInline } from '../views/text'
import { views } from '../views/views'
import { drawView } from './draw'
import { Family, families, type Props, roots, type ShadowNode, withoutEmpty } from './family'
import { layOut, layOutAll } from './layout'
import { createYogaNode, styleYogaNode } from './yoga-style'

export const createFamily = (tag: number, name: string, handle?: unknown) => {
  const view = views[name]
  if (!view) reportOnce(`The phone for tests has no view ${name} yet: say in host/views/views.ts how it looks`)
  return new Family(tag, name, view ?? {}, createYogaNode(), handle)
}

/** As large as the screen. */
export const createRoot = (tag: number) => {
  const root = createFamily(tag, 'Root')
  root.layout = { left: 0, top: 0, width: innerWidth, height: innerHeight }
  roots.get(tag)?.element.remove()
  document.body.append(root.element)
  roots.set(tag, root)
}

/** Puts React's new version of everything onto the screen. */
export const commit = (root: Family, children: ShadowNode[]) => {
  const restorePlaces = keepPlaces()
  const before = root.current.children
  root.current = { family: root, props: {}, children }
  updateChildren(before, children, root)
  layOut(root)
  restorePlaces()
}

const update = (before: ShadowNode | undefined, now: ShadowNode) => {
  const { family } = now
  const { view } = family
  if (before === now && families.has(family.tag)) return
  families.set(family.tag, family)
  family.current = now
  if (!family.isAttached) view.attach?.(family)
  family.isAttached = true
  applyProps(family)
  if (view.drawInside) view.drawInside(now)
  else updateChildren(before?.children ?? [], now.children, family)
}

const updateChildren = (before: ShadowNode[], now: ShadowNode[], parent: Family) => {
  findFaults(now, parent)
  const old = new Map(before.map((node) => [node.family, node]))
  const boxes = now.filter(({ family }) => !isInline(family.name))
  const kept = new Set(boxes.map(({ family }) => family))
  for (const family of old.keys()) if (!kept.has(family)) remove(family, parent)
  for (const node of boxes) {
    node.family.parent = parent
    update(old.get(node.family), node)
  }
  const isSame = boxes.length === before.length && boxes.every(({ family }, index) => before[index]?.family === family)
  if (!isSame) arrange(boxes, parent)
}

/** Its place in Yoga's memory stays taken: a page lives for one test. */
const remove = (family: Family, parent: Family) => {
  if (family.parent !== parent) return
  parent.yoga.removeChild(family.yoga)
  family.element.remove()
  forget(family)
}

const forget = (family: Family) => {
  for (const child of family.current.children) forget(child.family)
  if (isElsewhere(family)) family.element.remove() // it doesn't go with its parent's
  families.delete(family.tag)
  family.parent = undefined
  family.element.style.width = '' // if it ever comes back, it hears of its place anew
}

const arrange = (boxes: ShadowNode[], { yoga, element }: Family) => {
  while (yoga.getChildCount() > 0) yoga.removeChild(yoga.getChild(0))
  let next = element.firstChild
  boxes.forEach(({ family }, index) => {
    yoga.insertChild(family.yoga, index)
    if (isElsewhere(family)) return
    if (family.element === next) next = next.nextSibling
    else element.insertBefore(family.element, next)
  })
}

const asIs = (props: Props) => props

const applyProps = (family: Family) => {
  const { current, nativeProps, overrides, props: before, view } = family
  const isReacts = !nativeProps && !overrides
  const props = isReacts ? current.props : withoutEmpty({ ...current.props, ...nativeProps, ...overrides })
  if (props === before) return
  family.props = props
  const { layout = asIs } = view
  styleYogaNode(family.yoga, layout(before), layout(props))
  drawView(family, before)
}

/** Past React, as animations do. */
export const setViewProps = (family: Family, changes: Props, place: 'nativeProps' | 'overrides' = 'overrides') => {
  family[place] = { ...family[place], ...changes }
  if (!family.isAttached) return
  applyProps(family)
  if (family.yoga.isDirty()) layOutAll()
}
