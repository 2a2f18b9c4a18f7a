import { Dimensions } from 'react-native'
import type * as native from './application-area'

const LARGEST = { width: 430, height: 932 }

// `contain`: keeps elements with `position: fixed` inside the frame.
// `interactivity`: makes the Tab key skip most elements that are hidden from screen readers.
// `overflow: clip`: prevents old browsers from scrolling to a hidden element.
// `overscroll-behavior`: prevents a swipe at the end of a list from going back in the browser's history.
const css = `
html { align-items: center; background: #e7e1f4; display: flex; justify-content: center; overflow: auto; overscroll-behavior: none }
body { contain: layout paint; height: min(100%, ${LARGEST.height}px); overflow: clip; width: min(100%, ${LARGEST.width}px) }
[aria-hidden=true]:not([tabindex]) { interactivity: inert }
dialog { inset-block: max(0px, (100vh - ${LARGEST.height}px) / 2) }
@media (width > ${LARGEST.width}px) { body { box-shadow: 0 0 60px rgb(60 20 140 / 0.15) } }`

const drawFrame = () => {
  document.head.append(Object.assign(document.createElement('style'), { id: 'phone-frame', textContent: css }))
  // Switches off the browser's drag and drop. Otherwise the mouse would drag selected text instead of the list.
  document.addEventListener('dragstart', (event) => event.preventDefault())
}

/** Returns at most the size of a large phone. In a larger browser window, the application is in the middle. */
export const getApplicationSize: typeof native.getApplicationSize = () => {
  if (!document.getElementById('phone-frame')) drawFrame()
  const { width, height } = Dimensions.get('window')
  return { width: Math.min(width, LARGEST.width), height: Math.min(height, LARGEST.height) }
}

/** Never calls the listener. In browsers, the application keeps its first width until the page is loaded again. */
export const onApplicationWidthChange: typeof native.onApplicationWidthChange = () => () => {}

export const getApplicationOffset: typeof native.getApplicationOffset = () => document.body.getBoundingClientRect()
