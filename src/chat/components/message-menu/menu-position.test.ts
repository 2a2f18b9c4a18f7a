import { expect, it } from 'vitest'
import { getMenuPosition, getReactionsTop } from './menu-position'

const area = { top: 50, bottom: 800 }
const messageAt = (y: number, height = 40) => ({ x: 0, y, width: 100, height })

it.each([
  ['begin a little above the message', messageAt(100), 90],
  ['begin at the top for a message that reaches out there', messageAt(-300, 600), 50],
  ['end a little below a message at the bottom', messageAt(700), 380],
  ['end at the bottom for a message that reaches out there', messageAt(700, 400), 440],
])('lets the reactions %s', (_, message, top) => {
  expect(getReactionsTop(message, { height: 370, padding: 10 }, area)).toBe(top)
})

it.each([
  ['below the message', messageAt(100), 150],
  ['above one at the bottom', messageAt(700), 540],
  ['over the end of one as long as the screen', messageAt(-500, 2000), 650],
  ['in sight, below one of which only the end is', messageAt(-500, 510), 50],
])('puts the menu %s', (_, message, top) => {
  expect(getMenuPosition(message, 150, area)).toEqual({ top })
})
