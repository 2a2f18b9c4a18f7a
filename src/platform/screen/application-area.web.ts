import { Dimensions } from 'react-native'
import type * as native from './application-area'

const LARGEST = { width: 430, height: 932 }

// With containment, what is fixed to the window is fixed to the frame. Only dialogs stand above it, so they need a line.
// What screen readers skip, such as a tab or a screen further back, the Tab key skips too. What has a tabindex sees to
// that itself, and takes touches. In browsers that can't do it, the clipped page at least doesn't scroll there.
// A finger that finds nothing left to scroll would lead back to the page before. Only one that may scroll can refuse that.
const css = `
html { align-items: center; background: #e7e1f4; display: flex; justify-content: center; overflow: auto; overscroll-behavior: none }
body { contain: layout paint; height: min(100%, ${LARGEST.height}px); overflow: clip; width: min(100%, ${LARGEST.width}px) }
[aria-hidden=true]:not([tabindex]) { interactivity: inert }
dialog { inset-block: max(0px, (100vh - ${LARGEST.height}px) / 2) }
@media (width > ${LARGEST.width}px) { body { box-shadow: 0 0 60px rgb(60 20 140 / 0.15) } }`

const drawFrame = () => {
  document.head.append(Object.assign(document.createElement('style'), { id: 'phone-frame', textContent: css }))
  // A double click may select the whole page. The browser would drag that, and nothing would follow the mouse any more.
  document.addEventListener('dragstart', (event) => event.preventDefault())
}

/** In a large window the page stays as large as a phone, in the middle. */
export const getApplicationSize: typeof native.getApplicationSize = () => {
  if (!document.getElementById('phone-frame')) drawFrame()
  const { width, height } = Dimensions.get('window')
  return { width: Math.min(width, LARGEST.width), height: Math.min(height, LARGEST.height) }
}

/** A page keeps the width that it was loaded with. */
export const onApplicationWidthChange: typeof native.onApplicationWidthChange = () => () => {}

export const getApplicationOffset: typeof native.getApplicationOffset = () => document.body.getBoundingClientRect()
