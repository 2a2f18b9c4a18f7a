import { rmSync } from 'node:fs'
import { type Browser, chromium, type Page } from '@playwright/test'
import { type BackEnd, startBackEnd } from '../../server/back-end'
import { findBrowser } from '../browser'
import { buildForWeb } from './build-for-web'
import { measureFrameRate, measurePlainPageFrameRate } from './frame-rate'
import { openSignedInPage } from './open-signed-in-page'

const SLOWED = 6
const ROUNDS = 3
const SETTLING = 2000 // ms until the tabs behind the feed are drawn, too

/** With the chats read, the feed in front and nothing left to load. */
const openFeed = async (browser: Browser, backEnd: BackEnd) => {
  const page = await openSignedInPage(browser, backEnd, SETTLING)
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED })
  return page
}

/** In which frame after the press the first chat is painted, and after how many ms. */
const openChats = (page: Page) =>
  // A text, because a function would bring helpers along that the page doesn't have.
  page.evaluate<{ frame: number; ms: number }>(`new Promise((opened) => {
    const frames = []
    const count = () => requestAnimationFrame(() => { frames.push(performance.now()); count() })
    const row = [...document.querySelectorAll('button')].find(({ textContent }) => textContent.includes('Message 1'))
    for (const part of row.querySelectorAll('*')) part.setAttribute('elementtiming', 'row')
    new PerformanceObserver((painted) => {
      const [{ renderTime }] = painted.getEntries()
      opened({ frame: frames.filter((begun) => begun < renderTime).length, ms: Math.round(renderTime - start) })
    }).observe({ type: 'element' })
    const start = performance.now()
    document.querySelector('[role=tab][aria-label=Chats]').click()
    count()
  })`)

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]

/** Whether 2,000 chats open and scroll as quickly as a few, on a slow phone. */
export const benchContacts = async () => {
  const folder = buildForWeb('.')
  const backEnd = await startBackEnd({ port: 0, webRoot: folder, scenario: 'long-data' })
  const browser = await chromium.launch({ executablePath: findBrowser() })
  const rounds: Record<'frame' | 'ms' | 'rate' | 'rateBeyond', number>[] = []
  for (let round = 0; round < ROUNDS; round += 1) {
    const page = await openFeed(browser, backEnd)
    const opening = await openChats(page)
    await page.mouse.move(195, 500)
    const scroll = async () => Number(await measureFrameRate(page, () => page.mouse.wheel(0, 400)))
    const rate = ((await scroll()) + (await scroll())) / 2
    rounds.push({ ...opening, rate, rateBeyond: await scroll() })
    await page.context().close()
  }
  const plain = await measurePlainPageFrameRate(browser, SLOWED)
  await Promise.all([browser.close(), backEnd.close()])
  rmSync(folder, { recursive: true })

  const usual = (name: keyof (typeof rounds)[number]) => median(rounds.map((round) => round[name]))
  return [
    `2,000 chats, processor slowed ${SLOWED} times: painted in frame ${usual('frame')} after the press (${usual('ms')} ms),` +
      ` ${usual('rate')} frames a second while scrolling, ${usual('rateBeyond')} beyond the rows drawn ahead, ${plain}`,
  ]
}
