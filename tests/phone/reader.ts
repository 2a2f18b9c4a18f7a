import type { Page } from '@playwright/test'
import { strings } from '@/resources/strings'

/** What a screen reader doesn't find, or has no name for. */
export const findUnreachableControls = (page: Page) => page.evaluate(() => screenReader.lost())

/** Presses what a screen reader has found. Where the system only touches its middle, a finger does, once it rests. */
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

/** The last words of what leads out of a screen. */
const waysOut = [
  strings['navigation-bar-back-button-accessibility-label'],
  strings.back,
  strings.back.toUpperCase(), // as Android has it
  strings.cancel,
  strings.close,
  strings['later-button-text'],
  strings.nice,
  strings['tap-to-continue'],
]

/** Leaves a screen by what is read there, if that leads out. */
export const closeWithScreenReader = async (page: Page) => {
  const names = await page.evaluate(() => screenReader.names())
  const wayOut = names.find((name) => waysOut.some((words) => name.endsWith(words)))
  if (wayOut) await pressWithScreenReader(page, wayOut)
}
