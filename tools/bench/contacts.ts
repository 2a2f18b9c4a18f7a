import { rmSync } from 'node:fs'
import { type Browser, chromium, type Page } from '@playwright/test'
import { type BackEnd, startBackEnd } from '../../server/back-end'
import { findBrowser } from '../browser'
import { buildForWeb } from './build-for-web'
import { measureFrameRate, measurePlainPageFrameRate } from './frame-rate'
import { openSignedInPage } from './open-signed-in-page'

const SLOWED = 6
const ROUNDS = 3
const SETTLING = 2000 // in ms; after this time, the other tabs are rendered

/** Opens the application on the feed of suggested people. When everything has loaded, the processor is slowed down. */
const openFeed = async (browser: Browser, backEnd: BackEnd) => {
  const page = await openSignedInPage(browser, backEnd, SETTLING)
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED })
  return page
}

/** Opens the "Chats" tab. Returns after how many frames and milliseconds the first chat is visible. */
const openChats = (page: Page) =>
  // This code runs in the browser. It is a string, because compiled functions need helpers that the page doesn't have.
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

/** Measures how fast a list of 2,000 chats opens and scrolls on a simulated slow phone. */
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
