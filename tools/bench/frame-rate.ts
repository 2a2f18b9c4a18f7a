import type { Browser, Page } from '@playwright/test'

export const ACTION_REPETITIONS = 20
export const ACTION_INTERVAL = 150 // ms between two letters, messages or turns of the wheel

export const repeatAction = async (page: Page, act: (time: number) => unknown) => {
  for (let time = 0; time < ACTION_REPETITIONS; time += 1) {
    await act(time)
    await page.waitForTimeout(ACTION_INTERVAL)
  }
}

/** Frames a second while somebody goes on acting. */
export const measureFrameRate = async (page: Page, act: () => unknown) => {
  // A text, because a function would bring helpers along that the page doesn't have.
  await page.evaluate(`drawn = 0
    if (!globalThis.start) requestAnimationFrame(function count() { drawn += 1; requestAnimationFrame(count) })
    start = performance.now()`)
  await repeatAction(page, act)
  return page.evaluate('Math.round(drawn / (performance.now() - start) * 1000)')
}

/** Of a page that is nothing but lines of text, on the same slowed processor: more can't be had of this computer now. */
export const measurePlainPageFrameRate = async (browser: Browser, slowed: number) => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } })
  const page = await context.newPage()
  const lines = Array.from({ length: 200 }, (_, line) => `<p style="height: 60px">Message ${line}</p>`)
  await page.setContent(`<div style="height: 800px; overflow-y: scroll">${lines.join('')}</div>`)
  const devTools = await context.newCDPSession(page)
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowed })
  await page.mouse.move(195, 400)
  const frameRate = await measureFrameRate(page, () => page.mouse.wheel(0, 400))
  await context.close()
  return `a plain page ${frameRate}`
}
