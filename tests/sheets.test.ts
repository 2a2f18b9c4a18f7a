import type { Page } from '@playwright/test'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { expect, test } from './fixtures'
import { getButton, getHeading } from './page'
import { ANNA_ID, signIn, waitForServerEvents } from './sign-in'

const drag = async (page: Page) => {
  const { x, y } = (await page.getByRole('dialog').boundingBox()) ?? { x: 0, y: 0 }
  await page.mouse.move(x + 100, y + 10)
  await page.mouse.down()
  await page.mouse.move(x + 100, y + 160, { steps: 5 })
  await page.mouse.up()
}

const opener = (page: Page) => getButton(page, strings['account-screen-logout-button-title'])

/** Ways to close a sheet without pressing its main button. */
const waysOut: [name: string, leave: (page: Page) => unknown][] = [
  ['by its button', (page) => getButton(page, strings.cancel).click()],
  ['by a press outside of it', (page) => page.mouse.click(200, 100)],
  ['by a drag downwards', drag],
  ['by the escape key', (page) => page.keyboard.press('Escape')],
  ['by the back key', (page) => page.goBack()],
]

const openQuestion = async (page: Page, backEnd: BackEnd) => {
  Object.assign(backEnd.world.users.get(ANNA_ID) ?? {}, { tags: ['hidden'] })
  await signIn(page, backEnd)
  await page.goto('/')
  await expect(page.getByTestId('loading-screen')).toBeHidden()
  await opener(page).click()
  return page.getByRole('dialog', { name: strings['account-action-log-out-question'] })
}

test('the user can close a sheet in five ways', async ({ page, backEnd }) => {
  const sheet = await openQuestion(page, backEnd)

  for (const [name, leave] of waysOut) {
    await test.step(name, async () => {
      await expect(sheet).toBeFocused()
      for (const choice of [strings['account-action-log-out'], strings.cancel]) {
        await page.keyboard.press('Tab')
        await expect(getButton(page, choice)).toBeFocused()
      }
      await leave(page)
      await expect(sheet).toBeHidden()
      await expect(opener(page)).toBeFocused()
      await page.keyboard.press('Enter')
    })
  }
  await getButton(page, strings['account-action-log-out']).click()
  await expect(getButton(page, strings['initial-screen-sign-in'])).toBeVisible()
})

test('a press on a notice closes the sheet below the notice', async ({ page, backEnd }) => {
  const sheet = await openQuestion(page, backEnd)
  const payload = { 'holder-id': '', 'user-id': ANNA_ID, tag: 'boost' }
  await waitForServerEvents(backEnd)
  backEnd.send(ANNA_ID, { label: 'event.users.tags.unset', payload })
  await page.getByRole('alert').getByRole('button').click()
  await expect(getHeading(page, strings['my-boosts'])).toBeVisible()
  await expect(sheet).toBeHidden()
})
