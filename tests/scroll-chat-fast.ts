import type { Page } from '@playwright/test'
import { flick } from './page'

const PULLS = 6
/** In ms. The pause after each flick. It is so short that the list still moves when the next flick begins. */
const PAUSE = 350

/**
 * Counts how often the chat jumps. For this, checks in every frame which message is in the middle. A jump is a movement
 * back to newer messages, or one that is faster than the fastest flick.
 */
const watch = `{
  jumps = 0
  frames = 0
  const FASTEST = 60 // points per ms
  const SETTLING = 5 // at the end of the loaded messages, a busy browser may go back by this number
  let last = { number: Infinity, now: 0 }
  const look = (now) => {
    if (frames < 0) return
    frames += 1
    requestAnimationFrame(look)
    const middle = innerHeight / 2
    const rows = [...document.querySelectorAll('[role=log] [role=article]')]
    const row = rows.find((one) => one.getBoundingClientRect().bottom > middle)
    const box = row?.getBoundingClientRect()
    if (!box || box.top > middle + box.height) return // the list moves faster than its rows are rendered
    const number = Number(/\\d+/.exec(row.textContent))
    const passed = last.number - number
    const most = (FASTEST * (now - last.now + 50)) / box.height
    if (passed < -SETTLING || (passed > most && passed < Infinity)) jumps += 1
    last = { number, now }
  }
  requestAnimationFrame(look)
}`

/** Flicks an open chat towards its older messages several times. Returns the number of jumps and the frame rate. */
export const scrollChatFast = async (page: Page) => {
  await page.evaluate(watch)
  const start = performance.now()
  for (let pull = 0; pull < PULLS; pull += 1) {
    await flick(page, { x: 190, y: 250 }, { y: 450 })
    await page.waitForTimeout(PAUSE)
  }
  const frames = Number(await page.evaluate('frames'))
  const frameRate = Math.round((1000 * frames) / (performance.now() - start))
  await page.waitForTimeout(2 * PAUSE)
  return { jumps: Number(await page.evaluate('{ frames = -1; jumps }')), frameRate }
}
