import { sendViewEvent } from '../drawing/events'
import type { NativeView } from '../drawing/native-view'
import { sendPhoneEvent } from '../realm'
import { isIos, KEYBOARD_HEIGHT, systemBarInsets } from '../system'

const keyboard = document.createElement('div')
keyboard.id = 'keyboard'
keyboard.addEventListener('mousedown', (event) => event.preventDefault()) // keeps the focus in the text field

const watchers = new Set<NativeView>()
/** From now on, this view receives events when the keyboard opens or closes. */
export const subscribeToKeyboard = (family: NativeView) => {
  watchers.add(family)
}

let height = 0
let closing = 0

const move = (goal: number) => {
  if (goal === height) return
  height = goal
  keyboard.style.height = `${height}px`
  document.body.append(keyboard)
  const isOpen = height > 0
  // Android's height excludes the navigation bar.
  const counted = isIos ? height : Math.max(0, height - systemBarInsets.bottom)
  const endCoordinates = { screenX: 0, screenY: innerHeight - height, width: innerWidth, height: counted }
  for (const time of isIos ? ['Will', 'Did'] : ['Did']) {
    sendPhoneEvent(`keyboard${time}${isOpen ? 'Show' : 'Hide'}`, { duration: 250, easing: 'keyboard', endCoordinates })
  }
  for (const family of watchers) {
    const event = { height, progress: isOpen ? 1 : 0, duration: 250, target: family.tag }
    for (const step of ['Start', '', 'End']) sendViewEvent(family, `topKeyboardMove${step}`, event)
  }
}

export const openKeyboard = () => {
  clearTimeout(closing)
  move(KEYBOARD_HEIGHT)
}
export const closeKeyboard = () => {
  clearTimeout(closing)
  closing = window.setTimeout(move, 60, 0) // waits, because the keyboard stays open if another field gets the focus
}
export const isKeyboardOpen = () => height > 0
/** Hides the keyboard, although the field keeps the focus. */
export const hideKeyboard = () => move(0)
