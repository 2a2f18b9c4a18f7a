import { queueViewEvent } from '../drawing/events'
import type { ViewRenderer } from '../drawing/native-view'

/** A web page inside the application. */
export const webPageView: ViewRenderer = {
  attach: (family) => {
    const frame = document.createElement('iframe')
    frame.style.cssText = 'width:100%;height:100%;border:0'
    frame.onload = () => {
      if (!frame.src && !frame.srcdoc) return
      const page = {
        url: frame.src,
        title: '',
        loading: false,
        canGoBack: false,
        canGoForward: false,
        lockIdentifier: 0,
      }
      queueViewEvent(family, 'topLoadingStart', page)
      queueViewEvent(family, 'topLoadingFinish', page)
    }
    family.element.append(frame)
  },
  draw: ({ element }, { source, newSource }) => {
    const frame = element.firstElementChild as HTMLIFrameElement
    const { uri, html } = source ?? newSource ?? {}
    if (uri && frame.src !== uri) frame.src = uri
    if (html) frame.srcdoc = html
    return ''
  },
  drawInside: () => {},
}
