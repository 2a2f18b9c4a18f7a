import { rmSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import { type Browser, chromium, type Page } from '@playwright/test'
import { type BackEnd, startBackEnd } from '../../server/back-end'
import { openSession } from '../../server/world/sessions'
import { findBrowser } from '../browser'
import { buildForWeb } from './build-for-web'
import { formatRatio } from './measure'

const SLOWED = 6
const ROUNDS = 9
const SETTLING_TIME = 8000 // in ms; after this time, the application has stored its data

type Stored = Record<string, string>

/**
 * This function runs in the browser. It marks when the first text is added to the page, and when the text is visible.
 */
const watchText = () => {
  new MutationObserver((_, observer) => {
    if (!document.getElementById('root')?.textContent.trim()) return
    observer.disconnect()
    performance.mark('text')
    requestAnimationFrame(() => setTimeout(() => performance.mark('drawn')))
  }).observe(document, { childList: true, subtree: true, characterData: true })
}

const openPage = async (browser: Browser, stored: Stored) => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } })
  await context.addInitScript((entries) => Object.assign(localStorage, entries), stored)
  await context.addInitScript(watchText)
  return context.newPage()
}

/**
 * Returns the time until the first text is visible, in ms. Also returns the files that the application fetched before.
 */
const firstText = async (page: Page, address: string) => {
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED })
  await page.goto(address, { waitUntil: 'commit' })
  const text = await page.waitForFunction(() => {
    const [[text], [drawn]] = [performance.getEntriesByName('text'), performance.getEntriesByName('drawn')]
    if (!text || !drawn) return
    const resources = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
    const files = resources.filter(({ responseEnd }) => responseEnd < text.startTime)
    return {
      time: drawn.startTime,
      files: files.map(({ name }) => name).filter((name) => name.startsWith(location.origin)),
    }
  })
  const start = await text.jsonValue()
  await page.context().close()
  return start ?? { time: 0, files: [] }
}

const zippedSize = async (files: string[]) => {
  const contents = await Promise.all(files.map(async (file) => (await fetch(file)).arrayBuffer()))
  return contents.reduce((size, content) => size + gzipSync(content).length, 0) / 1000
}

/**
 * Launches the application for a signed-in user, and returns the data that it stores. The measured launches for a
 * signed-in user use this data.
 */
const storedByUse = async (browser: Browser, { domain, world }: BackEnd) => {
  const [userId = ''] = world.users.keys()
  const session = { 'user-token': JSON.stringify(openSession(world, userId)) }
  const page = await openPage(browser, session)
  await page.goto(`http://${domain}`)
  await page.waitForTimeout(SETTLING_TIME)
  const stored: Stored = await page.evaluate(() => ({ ...localStorage }))
  await page.context().close()
  return { ...stored, ...session }
}

/** Compares the launch of the application with the launch of an almost empty page that has the same main libraries. */
export const benchLaunch = async () => {
  const builds = [buildForWeb('tools/bench/empty-page'), buildForWeb('.')]
  const [emptyPage, application] = await Promise.all(builds.map((webRoot) => startBackEnd({ port: 0, webRoot })))
  if (!emptyPage || !application) return []
  const browser = await chromium.launch({ executablePath: findBrowser() })
  const starts = [
    { title: 'an empty page', domain: emptyPage.domain, stored: {} },
    { title: 'a visitor', domain: application.domain, stored: {} },
    { title: 'somebody signed in', domain: application.domain, stored: await storedByUse(browser, application) },
  ]
  const rounds: Awaited<ReturnType<typeof firstText>>[][] = starts.map(() => [])
  for (let round = 0; round < ROUNDS; round += 1) {
    for (const [index, { domain, stored }] of starts.entries())
      rounds[index]?.push(await firstText(await openPage(browser, stored), `http://${domain}`))
  }
  // Only the shortest time of all rounds counts, because other programs may have slowed down the other rounds.
  const times = rounds.map((pages) => Math.min(...pages.map(({ time }) => time)))
  const sizes = await Promise.all(rounds.map(([first]) => zippedSize(first?.files ?? [])))
  await Promise.all([browser.close(), application.close(), emptyPage.close()])
  for (const folder of builds) rmSync(folder, { recursive: true })

  const [base = 0, ...others] = times
  const [baseSize = 0, ...otherSizes] = sizes
  return others.map(
    (time, index) =>
      `First text for ${starts[index + 1]?.title}, processor slowed ${SLOWED} times: ${formatRatio(time, base)} times an ` +
      `empty page with the same libraries (${Math.round(time)} ms against ${Math.round(base)} ms), ` +
      `${formatRatio(otherSizes[index] ?? 0, baseSize)} times its size (${Math.round(otherSizes[index] ?? 0)} kB against ${Math.round(baseSize)} kB)`,
  )
}
