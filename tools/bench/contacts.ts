import { rmSync } from 'node:fs'
import { type Browser, chromium, type Page } from '@playwright/test'
import { type BackEnd, startBackEnd } from '../../server/back-end'
import { signIn } from '../../tests/sign-in'
import { findBrowser } from '../browser'
import { build } from './build'
import { frameRateOf, plainFrameRate } from './frames'

const SLOWED = 6
const ROUNDS = 5

/** With the chats read, the feed in front and nothing left to load. */
const openFeed = async (browser: Browser, backEnd: BackEnd) => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, permissions: ['notifications'] })
  const page = await context.newPage()
  await signIn(page, backEnd)
  await page.goto(`http://${backEnd.domain}`)
  await page.getByTestId('loading-screen').waitFor({ state: 'hidden' })
  await page.waitForLoadState('networkidle')
  const devTools = await context.newCDPSession(page)
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED })
  return page
}

/** Frames from the press until a chat stands where the feed was. */
const framesToOpen = (page: Page) =>
  // A text, because a function would bring helpers along that the page doesn't have.
  page.evaluate<number>(`new Promise((opened) => {
    let frames = 0
    const look = () => {
      const texts = [480, 520, 560].map((y) => document.elementFromPoint(150, y)?.textContent)
      if (texts.some((text) => text?.includes('Message'))) return opened(frames)
      frames += 1
      requestAnimationFrame(look)
    }
    document.querySelector('[role=tab][aria-label=Chats]').click()
    look()
  })`)

/** Whether 2,000 chats open and scroll as quickly as a few, on a slow phone. */
export const benchContacts = async () => {
  const folder = build('.')
  const backEnd = await startBackEnd({ port: 0, webRoot: folder, scenario: 'long-data' })
  const browser = await chromium.launch({ executablePath: findBrowser() })
  const frames: number[] = []
  const scroll = (page: Page) => frameRateOf(page, () => page.mouse.wheel(0, 400))
  let frameRate: unknown
  let frameRateBeyond: unknown
  for (let round = 0; round < ROUNDS; round += 1) {
    const page = await openFeed(browser, backEnd)
    frames.push(await framesToOpen(page))
    await page.mouse.move(195, 500)
    frameRate = await scroll(page)
    frameRateBeyond = await scroll(page)
    await page.context().close()
  }
  const plain = await plainFrameRate(browser, SLOWED)
  await Promise.all([browser.close(), backEnd.close()])
  rmSync(folder, { recursive: true })

  const median = frames.sort((a, b) => a - b)[Math.floor(ROUNDS / 2)]
  return [
    `2,000 chats, processor slowed ${SLOWED} times: open ${median} frames after the press,` +
      ` ${frameRate} frames a second while scrolling, ${frameRateBeyond} beyond the rows drawn ahead, ${plain}`,
  ]
}
