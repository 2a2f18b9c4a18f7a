import type { Browser, BrowserContextOptions } from '@playwright/test'
import type { BackEnd } from '../../server/back-end'
import { signIn } from '../../tests/sign-in'

/** A phone's page with the feed in front and nothing left to load. After `settling` ms all is done that is done ahead. */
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
