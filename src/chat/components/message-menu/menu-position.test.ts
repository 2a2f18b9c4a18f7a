import { expect, it } from 'vitest'
import { getMenuPosition, getReactionsTop } from './menu-position'

const area = { top: 50, bottom: 800 }
const messageAt = (y: number, height = 40) => ({ x: 0, y, width: 100, height })

it.each([
  ['beside the top of a message', messageAt(100), 90],
  ['at the top of the screen if the message begins above it', messageAt(-300, 600), 50],
  ['beside the end of a message near the bottom of the screen', messageAt(700), 380],
  ['at the bottom of the screen if the message ends below it', messageAt(700, 400), 440],
])('places the bar with reactions %s', (_, message, top) => {
  expect(getReactionsTop(message, { height: 370, padding: 10 }, area)).toBe(top)
})

it.each([
  ['below a message', messageAt(100), 150],
  ['above a message at the bottom of the screen', messageAt(700), 540],
  ['over the end of a message that is taller than the screen', messageAt(-500, 2000), 650],
  ['at the top of the screen if only the end of the message is visible', messageAt(-500, 510), 50],
])('places the message menu %s', (_, message, top) => {
  expect(getMenuPosition(message, 150, area)).toEqual({ top })
})
