import { cssColor } from '../drawing/css'
import { queueEvent } from '../drawing/events'
import type { Family, View } from '../drawing/family'

/** The library marks where the content ends. */
const contentEnd = ({ element }: Family) =>
  element.querySelector<HTMLElement>('[id="swm-bottom-sheet-content-height-marker"]')?.offsetTop ?? 0

const heightOf = (family: Family) => {
  const { index = 0, detents = [] } = family.props
  const detent = detents[index]
  if (!detent || index === 0) return 0
  return detent.kind === 'content' ? contentEnd(family) + detent.insetBottom : detent.value
}

/** It comes from below, and stands as high as it is told or as its content is. */
export const sheet: View = {
  place: (family) => {
    const { element, layout, props } = family
    const { index = 0, scrimColor, surfaceCornerRadii: [topLeft = 0, topRight = 0] = [] } = props
    const height = heightOf(family)
    for (const part of element.children) (part as HTMLElement).style.translate = `0 ${layout.height - height}px`
    const surface = element.querySelector<HTMLElement>(':scope > .BottomSheetSurfaceView')
    if (surface) Object.assign(surface.style, { borderRadius: `${topLeft}px ${topRight}px 0 0`, overflow: 'clip' })
    element.style.visibility = height > 0 ? '' : 'hidden'
    element.style.backgroundColor = height > 0 && scrimColor != null ? cssColor(scrimColor) : ''
    if (element.dataset.index === String(index)) return
    element.dataset.index = String(index)
    queueEvent(family, 'topSettle', { index })
  },
}
