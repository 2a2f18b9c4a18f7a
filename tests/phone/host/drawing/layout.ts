import { Direction, Edge } from 'yoga-layout'
import { isInPortal } from '../views/portals'
import { queueViewEvent } from './events'
import { type NativeView, rootViews } from './native-view'

export const updateLayout = (root: NativeView) => {
  root.yoga.calculateLayout(root.layout.width, root.layout.height, Direction.LTR)
  for (const { family } of root.current.children) place(family)
}
export const updateAllLayouts = () => rootViews.forEach(updateLayout)

/**
 * Returns the position for CSS. CSS measures from the inner edge of the parent's border, and Yoga from the outer edge.
 */
const offsetOf = ({ layout, parent }: NativeView, side: 'left' | 'top') =>
  layout[side] - (parent?.yoga.getComputedBorder(side === 'left' ? Edge.Left : Edge.Top) ?? 0)

const place = (family: NativeView) => {
  const { yoga, element, layout, view, props } = family
  const { left, top, width, height } = yoga.getComputedLayout()
  const isMoved = left !== layout.left || top !== layout.top || width !== layout.width || height !== layout.height
  if (isMoved || !element.style.width) {
    family.layout = { left, top, width, height }
    Object.assign(element.style, {
      left: `${isInPortal(family) ? 0 : offsetOf(family, 'left')}px`,
      top: `${isInPortal(family) ? 0 : offsetOf(family, 'top')}px`,
      width: `${width}px`,
      height: `${height}px`,
    })
    if (view.drawInside) {
      const edges = [Edge.Top, Edge.Right, Edge.Bottom, Edge.Left]
      element.style.padding = edges.map((edge) => `${yoga.getComputedPadding(edge)}px`).join(' ')
    }
    if (props.onLayout) queueViewEvent(family, 'topLayout', { layout: { x: left, y: top, width, height } })
  }
  if (props.display === 'none' || view.drawInside) return // the children have no positions of their own
  for (const child of family.current.children) place(child.family)
  view.place?.(family)
}
