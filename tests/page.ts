import type { Locator, Page } from '@playwright/test'

export const getButton = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
export const getHeading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })

export const getTab = (page: Page, name: string) => page.getByRole('tab', { name })
/** Those of the bar: five for whoever is signed in, also beneath a popup. */
export const getTabBarTabs = (page: Page) => page.locator('[role=tab][aria-label]')

/** The form for e-mail and password. */
export const fillInCredentials = async (page: Page, email: string, password = 'secret1') => {
  await page.getByLabel('EMAIL', { exact: true }).fill(email)
  await page.getByLabel('PASSWORD', { exact: true }).fill(password)
}

export const getElementMiddle = async (place: Locator) => {
  await place.click({ trial: true, scroll: 'none' }) // once it has come to rest
  const { x = 0, y = 0, width = 0, height = 0 } = (await place.boundingBox()) ?? {}
  return { x: x + width / 2, y: y + height / 2 }
}

/**
 * An impatient finger, which stays where it is. The returned function presses there once more. On a busy machine the
 * second press comes late: by the page's clock, which waits for it, it doesn't.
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

/** A finger draws it to the left, in one go: on a slow machine a pause between two steps would be a long press. */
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

/** Of a finger. The browser takes its speed from the times given, however slowly the machine brings it there. */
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

/** The application is in the background meanwhile. */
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

/** A push arrives, or is tapped. */
export const simulatePush = (page: Page, detail: object) =>
  page.evaluate((carried) => window.dispatchEvent(new CustomEvent('push', { detail: carried })), detail)

/** Whatever shows this text can’t be drawn, until it is mended. */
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
