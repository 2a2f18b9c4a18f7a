import { rmSync } from 'node:fs'
import { type Browser, chromium } from '@playwright/test'
import { startBackEnd } from '../../server/back-end'
import { findBrowser } from '../browser'
import { build } from './build'
import { ratio } from './measure'

const SLOWED = 6
const ROUNDS = 7

/** Milliseconds from opening the page until a text stands in it. */
const timeToFirstText = async (browser: Browser, address: string) => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } })
  const page = await context.newPage()
  const devTools = await context.newCDPSession(page)
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED })
  await page.goto(address)
  const text = await page.waitForFunction(
    () => document.getElementById('root')?.textContent.trim() && performance.now(),
  )
  const time = Number(await text.jsonValue())
  await context.close()
  return time
}

const median = (times: number[]) => times.sort((a, b) => a - b)[Math.floor(times.length / 2)] ?? 0

/** What our own start adds to that of the libraries. */
export const benchStart = async () => {
  const builds = [build('.'), build('tools/bench/empty-page')] as const
  const application = await startBackEnd({ port: 0, webRoot: builds[0] })
  const emptyPage = await startBackEnd({ port: 0, webRoot: builds[1] })
  const browser = await chromium.launch({ executablePath: findBrowser() })
  const times = { application: [] as number[], emptyPage: [] as number[] }
  for (let round = 0; round < ROUNDS; round += 1) {
    times.application.push(await timeToFirstText(browser, `http://${application.domain}`))
    times.emptyPage.push(await timeToFirstText(browser, `http://${emptyPage.domain}`))
  }
  await Promise.all([browser.close(), application.close(), emptyPage.close()])
  for (const folder of builds) rmSync(folder, { recursive: true })

  const [ours, empty] = [median(times.application), median(times.emptyPage)]
  return [
    `First text, processor slowed ${SLOWED} times: ${ratio(ours, empty)} times an empty page with the same libraries` +
      ` (${Math.round(ours)} ms against ${Math.round(empty)} ms)`,
  ]
}
