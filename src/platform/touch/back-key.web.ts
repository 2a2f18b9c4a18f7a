import type * as native from './back-key'

/**
 * The number of entries that are added to the browser's history. Each press of the browser's back button uses up one
 * entry. Each press on the page adds the missing entries again.
 */
const STOCK = 8

const listeners: (() => boolean)[] = []

const storedLevel = () => (typeof history.state?.backKey === 'number' ? history.state.backKey : 0)
let level = 0

const fillUp = () => {
  while (level < STOCK) history.pushState({ backKey: ++level }, '')
}

const follow = () => {
  const wasPressed = storedLevel() < level // false if the user has pressed the forward button
  level = storedLevel()
  if (!wasPressed) return
  const isDealtWith = listeners.toReversed().some((listener) => listener())
  if (!isDealtWith)
    history.go(-level - 1) // leaves the page, just as the back key closes the application on a phone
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
