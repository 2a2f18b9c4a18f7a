import { execFileSync } from 'node:child_process'
import { rmSync } from 'node:fs'
import { type Browser, chromium, type Page } from '@playwright/test'
import { badges } from '@/resources/catalogues/badges'
import { fullScreenImageSize } from '@/resources/theme/photo-sizes'
import { type BackEnd, startBackEnd } from '../../server/back-end'
import { addPeople } from '../../server/scenarios/people'
import { getFeed } from '../../server/world/relations'
import { ANNA_ID, signIn } from '../../tests/sign-in'
import { findBrowser } from '../browser'
import { buildForWeb } from './build-for-web'
import { measurePlainPageFrameRate } from './frame-rate'
import { formatRatio } from './measure'

const SLOWED = 6
const CARDS = 200
// From 0 to 1. After this part of the swipes, the memory is measured for the first time, because the caches are full.
// The second measurement is at the end.
const WARM = 0.25
const PACE = 700 // in ms; the time between two swipes

/** Adds people to the feed, and creates their photos in advance. Also prevents popups about new badges or levels. */
const prepare = async ({ domain, world }: BackEnd, cards: number) => {
  addPeople(world, 1.25 * cards)
  const anna = world.users.get(ANNA_ID)
  if (!anna) return
  anna.level = Number.POSITIVE_INFINITY
  anna.badges = badges.map(({ badgeId }) => ({ badgeId, status: 'achieved', place: null }))

  const draw = (path: string) => fetch(`http://api.${domain}${path}${fullScreenImageSize}.thumb-fd`)
  for (const { id, media } of getFeed(world, anna)) {
    const photos = media.filter(({ kind }) => kind === 'photos').slice(0, 2)
    await Promise.all(photos.map(({ baseName }) => draw(`/users/${id}/photos/${baseName}`)))
  }
}

// This code runs in the browser. It is a string, because compiled functions need helpers that the page doesn't have.
const isNextReady = `[...document.querySelectorAll('canvas')].some((photo) => {
  const { left, top } = photo.getBoundingClientRect()
  return left === 0 && Math.round(top) === innerHeight && photo.style.opacity === '1'
})`
const startCounting = `
  frames = 0
  late = 0
  const count = () => { frames += 1; requestAnimationFrame(count) }
  requestAnimationFrame(count)
  addEventListener('wheel', () => { if (!${isNextReady}) late += 1 }, true)`

/** Clears the browser's caches. Resolves with the memory of all browser processes, in MB. */
const memoryOf = async (browser: Browser, page: Page) => {
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Memory.simulatePressureNotification', { level: 'critical' })
  await page.requestGC()
  await page.waitForTimeout(PACE)
  const session = await browser.newBrowserCDPSession()
  const { processInfo } = await session.send('SystemInfo.getProcessInfo')
  const sizes = execFileSync('ps', ['-o', 'rss=', '-p', processInfo.map(({ id }) => id).join()], { encoding: 'utf8' })
  return sizes.split('\n').reduce((sum, size) => sum + Number(size) / 1024, 0)
}

const openFeed = async (browser: Browser, backEnd: BackEnd) => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } })
  const page = await context.newPage()
  await signIn(page, backEnd)
  await page.goto(`http://${backEnd.domain}`)
  await page.waitForFunction(isNextReady)
  await page.getByTestId('loading-screen').waitFor({ state: 'hidden' })
  const devTools = await context.newCDPSession(page)
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED })
  await page.mouse.move(195, 300)
  return page
}

/** Swipes through the feed. Returns the frames per second, and how many photos loaded too late. */
const swipe = async (page: Page, cards: number) => {
  const read = () =>
    page.evaluate<Record<'frames' | 'late' | 'time', number>>('({ frames, late, time: performance.now() })')
  const before = await read()
  for (let card = 0; card < cards; card += 1) {
    await page.mouse.wheel(0, 120)
    await page.waitForTimeout(PACE)
  }
  const after = await read()
  return {
    frameRate: (1000 * (after.frames - before.frames)) / (after.time - before.time),
    late: after.late - before.late,
  }
}

/** Measures the feed on a simulated slow phone: whether it is smooth, loads photos in time, and frees memory. */
export const benchFeed = async (cards = CARDS) => {
  const warm = Math.round(WARM * cards)
  const folder = buildForWeb('.')
  const backEnd = await startBackEnd({ port: 0, webRoot: folder, scenario: 'fresh-start' })
  await prepare(backEnd, cards)
  const browser = await chromium.launch({ executablePath: findBrowser() })
  const page = await openFeed(browser, backEnd)
  const known = backEnd.world.users.get(ANNA_ID)?.opinions.size ?? 0

  await page.evaluate(startCounting)
  const first = await swipe(page, warm)
  const before = await memoryOf(browser, page)
  const rest = await swipe(page, cards - warm)
  const after = await memoryOf(browser, page)
  const frameRate = Math.round(WARM * first.frameRate + (1 - WARM) * rest.frameRate)
  const passed = backEnd.world.users.get(ANNA_ID)?.opinions.size ?? 0
  const plain = await measurePlainPageFrameRate(browser, SLOWED)
  await Promise.all([browser.close(), backEnd.close()])
  rmSync(folder, { recursive: true })

  return [
    `Swiping through ${passed - known} people, processor slowed ${SLOWED} times: ${frameRate} frames a second, ${plain},` +
      ` ${first.late + rest.late} photos that came after their card`,
    `Memory that stays when the browser needs room, after ${cards} people against ${warm}:` +
      ` ${formatRatio(after, before)} times (${Math.round(after)} MB)`,
  ]
}
