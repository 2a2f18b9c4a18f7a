import type { Page } from '@playwright/test'

export const TIMES = 20
const PACE = 150 // ms between two letters, messages or turns of the wheel

export const repeat = async (page: Page, act: (time: number) => unknown) => {
  for (let time = 0; time < TIMES; time += 1) {
    await act(time)
    await page.waitForTimeout(PACE)
  }
}

/** Frames a second while somebody goes on acting. */
export const frameRateOf = async (page: Page, act: () => unknown) => {
  // A text, because a function would bring helpers along that the page doesn't have.
  await page.evaluate(`frames = 0; start = performance.now()
    requestAnimationFrame(function count() { frames += 1; requestAnimationFrame(count) })`)
  await repeat(page, act)
  return page.evaluate('Math.round(frames / (performance.now() - start) * 1000)')
}
