import type { Locator, Page } from '@playwright/test'

export const getButton = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
export const getHeading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })

export const getTab = (page: Page, name: string) => page.getByRole('tab', { name })
/**
 * The tabs of the tab bar. There are five while a user is signed in, even if a popup covers them. Some screens have
 * labelled tabs of their own, which are found, too.
 */
export const getTabBarTabs = (page: Page) => page.locator('[role=tab][aria-label]')

/** Fills in the form for e-mail address and password. */
export const fillInCredentials = async (page: Page, email: string, password = 'secret1') => {
  await page.getByLabel('EMAIL', { exact: true }).fill(email)
  await page.getByLabel('PASSWORD', { exact: true }).fill(password)
}

export const getElementMiddle = async (place: Locator) => {
  await place.click({ trial: true, scroll: 'none' }) // waits until the element has stopped moving
  const { x = 0, y = 0, width = 0, height = 0 } = (await place.boundingBox()) ?? {}
  return { x: x + width / 2, y: y + height / 2 }
}

/**
 * Presses the same position twice, with a pause in ms. Stops the page's clock, so that a slow machine doesn't make the
 * pause longer. Returns a function that presses the position again.
 */
export const pressTwice = async (page: Page, { x, y }: { x: number; y: number }, pause: number) => {
  const press = () => page.mouse.click(x, y)
  const clock = await page.evaluateHandle((length) => {
    const { now } = Date
    const holdBack = () => {
      const end = now() + length
      Date.now = () => Math.min(now(), end)
    }
    addEventListener('click', holdBack, { capture: true, once: true })
    return { letGo: () => Object.assign(Date, { now }) }
  }, pause)
  await press()
  await page.waitForTimeout(pause)
  await press()
  await clock.evaluate(({ letGo }) => void letGo())
  return press
}

/** Swipes an element to the left. There is no pause between the movements, because it could start a long press. */
export const swipeLeft = async (page: Page, place: Locator) => {
  const { x = 0, y = 0 } = (await place.boundingBox()) ?? {}
  const browser = await page.context().newCDPSession(page)
  const touch = (type: 'mousePressed' | 'mouseMoved' | 'mouseReleased', offset: number) =>
    browser.send('Input.dispatchMouseEvent', {
      type,
      x: x + offset,
      y: y + 10,
      button: 'left',
      buttons: 1,
      clickCount: 1,
    })
  const moves = [90, 75, 60, 40]
  await Promise.all([
    touch('mousePressed', 100),
    ...moves.map((offset) => touch('mouseMoved', offset)),
    touch('mouseReleased', 40),
  ])
}

/** Flicks with a finger. The browser calculates the speed from the timestamps, so a slow machine doesn't affect it. */
export const flick = async (
  page: Page,
  from: { x: number; y: number },
  by: { x?: number; y?: number },
  seconds = 0.12,
) => {
  const browser = await page.context().newCDPSession(page)
  const start = Date.now() / 1000 - seconds
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', part: number, ...touchPoints: (typeof from)[]) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp: start + part * seconds })
  await touch('touchStart', 0, from)
  for (const part of [0.25, 0.5, 0.75, 1]) {
    await touch('touchMove', part, { x: from.x + part * (by.x ?? 0), y: from.y + part * (by.y ?? 0) })
  }
  await touch('touchEnd', 1)
}

/** Puts the application into the background while `happen` runs. */
export const runWhileInBackground = async (page: Page, happen: () => Promise<unknown>) => {
  const become = (state: string) =>
    page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value })
      document.dispatchEvent(new Event('visibilitychange'))
    }, state)
  await become('hidden')
  await happen()
  await become('visible')
}

/** Simulates a push. With `isTapped`, the user has tapped it. */
export const simulatePush = (page: Page, detail: object) =>
  page.evaluate((carried) => window.dispatchEvent(new CustomEvent('push', { detail: carried })), detail)

/** Makes rendering fail for each text that begins with `text`, until the returned `mend` is called. */
export const breakRendering = async (page: Page, text: string) => {
  await page.addInitScript((broken) => {
    const own = Object.getOwnPropertyDescriptor(Node.prototype, 'textContent')
    Object.defineProperty(Node.prototype, 'textContent', {
      ...own,
      set(value) {
        if (!('isMended' in globalThis) && String(value).startsWith(broken))
          throw new Error(`Broken by a test: ${broken}`)
        own?.set?.call(this, value)
      },
    })
  }, text)
  return { mend: () => page.evaluate(() => void Object.assign(globalThis, { isMended: true })) }
}
