import type { Browser, BrowserContextOptions } from '@playwright/test'
import type { BackEnd } from '../../server/back-end'
import { signIn } from '../../tests/sign-in'

/**
 * Signs a test user in, and opens the feed. When everything has loaded, this waits `settling` ms for preloaded screens.
 */
export const openSignedInPage = async (
  browser: Browser,
  backEnd: BackEnd,
  settling: number,
  options?: BrowserContextOptions,
) => {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    permissions: ['notifications'],
    ...options,
  })
  const page = await context.newPage()
  await signIn(page, backEnd)
  await page.goto(`http://${backEnd.domain}`)
  await page.getByTestId('loading-screen').waitFor({ state: 'hidden' })
  await page.waitForLoadState('networkidle')
  await page.waitForTimeout(settling)
  return page
}
