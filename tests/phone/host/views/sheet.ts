import { toCssColor } from '../drawing/css'
import { queueViewEvent } from '../drawing/events'
import type { NativeView, ViewRenderer } from '../drawing/native-view'

/** Returns the height of the sheet's content. The sheet library adds a marker at the end of the content. */
const contentEnd = ({ element }: NativeView) =>
  element.querySelector<HTMLElement>('[id="swm-bottom-sheet-content-height-marker"]')?.offsetTop ?? 0

const heightOf = (family: NativeView) => {
  const { index = 0, detents = [] } = family.props
  const detent = detents[index]
  if (!detent || index === 0) return 0
  return detent.kind === 'content' ? contentEnd(family) + detent.insetBottom : detent.value
}

/**
 * Called when the user touches the area outside of the sheet. If the application handles requests to close the sheet,
 * sends a request. Otherwise, closes the sheet if this is allowed.
 */
const askToClose = (family: NativeView) => {
  const { hasCloseRequestHandler, detents } = family.props
  if (hasCloseRequestHandler) queueViewEvent(family, 'topCloseRequest', {})
  else if (!detents[0].programmatic) queueViewEvent(family, 'topIndexChange', { index: 0 })
}

/** A sheet at the lower edge of the screen. Its height is fixed, or depends on the content. */
export const sheetView: ViewRenderer = {
  attach: (family) =>
    family.element.addEventListener('click', ({ target }) => target === family.element && askToClose(family)),
  place: (family) => {
    const { element, layout, props } = family
    const { index = 0, scrimColor, surfaceCornerRadii: [topLeft = 0, topRight = 0] = [] } = props
    const height = heightOf(family)
    for (const part of element.children) (part as HTMLElement).style.translate = `0 ${layout.height - height}px`
    const surface = element.querySelector<HTMLElement>(':scope > .BottomSheetSurfaceView')
    if (surface) Object.assign(surface.style, { borderRadius: `${topLeft}px ${topRight}px 0 0`, overflow: 'clip' })
    element.style.visibility = height > 0 ? '' : 'hidden'
    element.style.pointerEvents = 'auto' // receives touches outside of the sheet, as on phones
    element.style.backgroundColor = height > 0 && scrimColor != null ? toCssColor(scrimColor) : ''
    if (element.dataset.index === String(index)) return
    element.dataset.index = String(index)
    queueViewEvent(family, 'topSettle', { index })
  },
}
