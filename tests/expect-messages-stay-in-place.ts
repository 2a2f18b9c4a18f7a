import type { Page } from '@playwright/test'
import type { BackEnd } from '../server/back-end'
import { expect } from './fixtures'

/** Scrolls to the oldest loaded message of an open chat, and checks that it doesn't move when older ones are loaded. */
export const expectMessagesStayInPlace = async (page: Page, backEnd: BackEnd) => {
  const rows = page.getByRole('article')
  await expect(rows.first()).toBeVisible()
  backEnd.faults.delay({ path: /dialogs/ }, 3000)
  const oldest = () =>
    rows.evaluateAll((all) =>
      Math.min(...all.map((row) => Number(/Line (\d+)/.exec(row.textContent)?.[1] ?? Infinity))),
    )
  await page.mouse.move(190, 300)
  let line = 0
  await expect(async () => {
    line = await oldest()
    await page.mouse.wheel(0, -3000)
    await page.waitForTimeout(400)
    expect(await oldest()).toBe(line)
  }).toPass()

  const row = rows.filter({ hasText: new RegExp(`Line ${line}(?!\\d)`) })
  await expect(row).toBeInViewport()
  const bottom = async () => {
    const { y = 0, height = 0 } = (await row.boundingBox()) ?? {}
    return Math.round(y + height)
  }
  const place = await bottom()
  await expect.poll(oldest).toBeLessThan(line)
  await page.waitForTimeout(500)
  expect(await bottom()).toBe(place)
}
