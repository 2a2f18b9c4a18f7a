import type { Page } from '@playwright/test'
import { flick } from './page'

const PULLS = 6
const PAUSE = 350 // ms, so that the list still moves when the next pull begins

/**
 * Looks in every frame which message stands in the middle of the chat; each has its number in its text. A list that was
 * pulled to the older ones never goes back by itself, nor further in a frame than the fastest throw.
 */
const watch = `{
  jumps = 0
  frames = 0
  const FASTEST = 60 // points a ms
  const SETTLING = 5 // messages that a busy browser may go back where the ones held end
  let last = { number: Infinity, now: 0 }
  const look = (now) => {
    if (frames < 0) return
    frames += 1
    requestAnimationFrame(look)
    const middle = innerHeight / 2
    const rows = [...document.querySelectorAll('[role=log] [role=article]')]
    const row = rows.find((one) => one.getBoundingClientRect().bottom > middle)
    const box = row?.getBoundingClientRect()
    if (!box || box.top > middle + box.height) return // faster than the rows were made
    const number = Number(/\\d+/.exec(row.textContent))
    const passed = last.number - number
    const most = (FASTEST * (now - last.now + 50)) / box.height
    if (passed < -SETTLING || (passed > most && passed < Infinity)) jumps += 1
    last = { number, now }
  }
  requestAnimationFrame(look)
}`

/** A finger throws an open chat back to its older messages, again and again. */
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
