import type { Browser, Page } from '@playwright/test'

export const ACTION_REPETITIONS = 20
export const ACTION_INTERVAL = 150 // in ms; the pause after each repetition of an action

export const repeatAction = async (page: Page, act: (time: number) => unknown) => {
  for (let time = 0; time < ACTION_REPETITIONS; time += 1) {
    await act(time)
    await page.waitForTimeout(ACTION_INTERVAL)
  }
}

/** Repeats an action. Returns the number of frames per second during this time. */
export const measureFrameRate = async (page: Page, act: () => unknown) => {
  // This code runs in the browser. It is a string, because compiled functions need helpers that the page doesn't have.
  await page.evaluate(`drawn = 0
    if (!globalThis.start) requestAnimationFrame(function count() { drawn += 1; requestAnimationFrame(count) })
    start = performance.now()`)
  await repeatAction(page, act)
  return page.evaluate('Math.round(drawn / (performance.now() - start) * 1000)')
}

/** Measures the frame rate of a page that contains only text. The application can't be faster than this page. */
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
