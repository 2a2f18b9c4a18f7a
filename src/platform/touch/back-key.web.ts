import type * as native from './back-key'

/**
 * The browser's back button is the back key. Each press uses up an entry of the page's history, and browsers skip
 * entries that were laid without a touch: so each touch fills up a stock that lasts for several presses.
 */
const STOCK = 8

const listeners: (() => boolean)[] = []

const storedLevel = () => (typeof history.state?.backKey === 'number' ? history.state.backKey : 0)
let level = 0

const fillUp = () => {
  while (level < STOCK) history.pushState({ backKey: ++level }, '')
}

const follow = () => {
  const wasPressed = storedLevel() < level // else it was the forward button
  level = storedLevel()
  if (!wasPressed) return
  const isDealtWith = listeners.toReversed().some((listener) => listener())
  if (!isDealtWith)
    history.go(-level - 1) // leaves the page, as the back key leaves an application
  else if (level === 0) fillUp()
}

const watchBrowser = () => {
  level = storedLevel()
  fillUp()
  window.addEventListener('popstate', follow)
  window.addEventListener('pointerdown', fillUp, true)
}

let isWatching = false

export const onBackKey: typeof native.onBackKey = (listener) => {
  if (!isWatching && globalThis.history) watchBrowser()
  isWatching = true
  listeners.push(listener)
  return () => void listeners.splice(listeners.indexOf(listener), 1)
}
