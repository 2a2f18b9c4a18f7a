import type { Page } from '@playwright/test'
import { strings } from '@/resources/strings'

/** Lists the controls that a screen reader can't reach, or that have no name. */
export const findUnreachableControls = (page: Page) => page.evaluate(() => screenReader.lost())

/** Presses a control as a screen reader does. If this needs a touch, waits until the control has stopped moving. */
export const pressWithScreenReader = async (page: Page, name: string) => {
  const press = () => page.evaluate((wanted) => screenReader.press(wanted), name)
  let before: { x: number; y: number } | undefined
  let place = await press()
  while (place && (place.x !== before?.x || place.y !== before.y)) {
    await page.waitForTimeout(100)
    before = place
    place = await press()
  }
  if (place) await page.touchscreen.tap(place.x, place.y)
}

/** Labels of buttons that close a screen end with one of these texts. */
const waysOut = [
  strings['navigation-bar-back-button-accessibility-label'],
  strings.back,
  strings.back.toUpperCase(), // Android writes this label in capitals
  strings.cancel,
  strings.close,
  strings['later-button-text'],
  strings.nice,
  strings['tap-to-continue'],
]

/** Closes the screen with a screen reader, if the screen has a button for this. */
export const closeWithScreenReader = async (page: Page) => {
  const names = await page.evaluate(() => screenReader.names())
  const wayOut = names.find((name) => waysOut.some((words) => name.endsWith(words)))
  if (wayOut) await pressWithScreenReader(page, wayOut)
}
