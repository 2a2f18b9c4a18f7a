import { tell } from '../drawing/events'
import type { Family } from '../drawing/family'
import { emit } from '../realm'
import { insets, isIos, KEYBOARD_HEIGHT } from '../system'

const keyboard = document.createElement('div')
keyboard.id = 'keyboard'
keyboard.addEventListener('mousedown', (event) => event.preventDefault()) // its keys leave the focus where it is

const watchers = new Set<Family>()
/** Views that move with the keyboard. */
export const followKeyboard = (family: Family) => {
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
  const counted = isIos ? height : Math.max(0, height - insets.bottom) // Android counts from its own buttons on
  const endCoordinates = { screenX: 0, screenY: innerHeight - height, width: innerWidth, height: counted }
  for (const time of isIos ? ['Will', 'Did'] : ['Did']) {
    emit(`keyboard${time}${isOpen ? 'Show' : 'Hide'}`, { duration: 250, easing: 'keyboard', endCoordinates })
  }
  for (const family of watchers) {
    const event = { height, progress: isOpen ? 1 : 0, duration: 250, target: family.tag }
    for (const step of ['Start', '', 'End']) tell(family, `topKeyboardMove${step}`, event)
  }
}

/** It covers the lower part of the screen while somebody writes. */
export const openKeyboard = () => {
  clearTimeout(closing)
  move(KEYBOARD_HEIGHT)
}
export const closeKeyboard = () => {
  clearTimeout(closing)
  closing = window.setTimeout(move, 60, 0) // unless another field takes over
}
export const isKeyboardOpen = () => height > 0
/** The field keeps its focus. */
export const hideKeyboard = () => move(0)
