import { rmSync } from 'node:fs'
import { type Browser, chromium, type Locator, type Page } from '@playwright/test'
import { strings } from '@/resources/strings'
import { type BackEnd, startBackEnd } from '../../server/back-end'
import { removePerfectMatches } from '../../tests/fixtures'
import { getTab } from '../../tests/page'
import { findBrowser } from '../browser'
import { buildForWeb } from './build-for-web'
import { openSignedInPage } from './open-signed-in-page'

const SLOWED = 6
const ROUNDS = 5
const SETTLING = 4000 // in ms; after this time, the application has preloaded its screens
const MOVING = 1500 // in ms; longer than the animation between two screens

interface Screen {
  /** The selector of the element with the person's name. It appears first. */
  known: string
  /** The selector of an element that appears when the whole screen has loaded. */
  whole: string
  /** A text in the element `whole`. The screen has loaded when this text is visible. */
  text?: string
}

const chatWith = (name: string, text: string): Screen => ({
  known: `[aria-label^="Profile, ${name}"]`,
  whole: '[role=log]',
  text,
})
const profileOf = (name: string): Screen => ({
  known: `[role=heading][aria-label^="${name}"]`,
  whole: `[role=tablist] > [aria-label="${strings.totem}"]:not([href])`,
})

/**
 * This code runs in the browser. It is a string, because compiled functions need helpers that the page doesn't have.
 */
const follow = ({ known, whole, text = '' }: Screen) => `{
  seen = {}
  const isSeen = (selector, text) => [...document.querySelectorAll(selector)].some((part) => {
    const { left, top } = part.getBoundingClientRect()
    return left < innerWidth && top < innerHeight / 2 && part.textContent.includes(text)
  })
  const begin = ({ timeStamp }) => requestAnimationFrame(function look() {
    const found = { known: isSeen('${known}', ''), whole: isSeen('${whole}', '${text}') }
    const note = () => {
      for (const part in found) if (found[part]) seen[part] ??= performance.now() - timeStamp
    }
    scheduler.postTask(note, { priority: 'user-blocking' }) // once this frame is drawn
    if (!found.whole) requestAnimationFrame(look)
  })
  addEventListener('pointerup', begin, { capture: true, once: true })
}`

type Times = Record<'known' | 'whole', number>

/** Opens a screen and goes back. Returns how long each part of the screen took to appear, in ms. */
const press = async (page: Page, what: Locator, screen: Screen) => {
  await what.scrollIntoViewIfNeeded()
  await page.evaluate(follow(screen))
  await what.tap()
  await page.waitForFunction('seen.whole')
  await page.waitForTimeout(MOVING)
  const times = (await page.evaluate('seen')) as Times
  await page.getByLabel(strings['navigation-bar-back-button-accessibility-label']).last().tap()
  await page.waitForTimeout(MOVING)
  return times
}

const openChats = async (browser: Browser, backEnd: BackEnd) => {
  const page = await openSignedInPage(browser, backEnd, SETTLING, { hasTouch: true })
  await getTab(page, strings.chats).tap()
  await page.waitForTimeout(MOVING)
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED })
  return page
}

/**
 * Measures how fast chats and profiles open on a simulated slow phone. After each launch, two of each kind are opened.
 */
export const benchFirstPress = async () => {
  const folder = buildForWeb('.')
  const backEnd = await startBackEnd({ port: 0, webRoot: folder })
  removePerfectMatches(backEnd.world)
  const browser = await chromium.launch({ executablePath: findBrowser() })
  const rounds: Times[][] = []
  for (let round = 0; round < ROUNDS; round += 1) {
    const page = await openChats(browser, backEnd)
    const chat = (text: string) => page.locator('button', { hasText: text })
    const face = (name: string) => page.locator(`[role=button][aria-label^="${name}"]`).last()
    const chats = [
      await press(page, chat('Are you hungry?'), chatWith('Ben', 'A woman of culture')),
      await press(page, chat('Your cat is judging'), chatWith('Maya', 'Your cat is judging')),
    ]
    await page.getByRole('button', { name: strings.likes }).first().tap()
    await page.waitForTimeout(MOVING)
    rounds.push([
      ...chats,
      await press(page, face('Robin'), profileOf('Robin')),
      await press(page, face('Aiko'), profileOf('Aiko')),
    ])
    await page.context().close()
  }
  await Promise.all([browser.close(), backEnd.close()])
  rmSync(folder, { recursive: true })

  // Only the shortest time of all rounds counts, because other programs may have slowed down the other rounds.
  const best = (place: number, part: keyof Times) =>
    Math.round(Math.min(...rounds.map((times) => times[place]?.[part] ?? Number.NaN)))
  const tell = (place: number) => `who it is after ${best(place, 'known')} ms, all after ${best(place, 'whole')} ms`
  return [
    `A press after the start, processor slowed ${SLOWED} times:`,
    `  the first chat shows ${tell(0)}; the next one ${tell(1)}`,
    `  the first profile shows ${tell(2)}; the next one ${tell(3)}`,
  ]
}
