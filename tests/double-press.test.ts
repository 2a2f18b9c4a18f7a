import { strings } from '@/resources/strings'
import { expect, test } from './fixtures'
import { button, middleOf, pressTwice } from './page'
import { person } from './person'
import { ANNA, openAccountSettings, signIn } from './sign-in'

const PAUSE = 400
const READING = 1000

test('a double press on a card buys nothing, until the price could be read', async ({ page, backEnd }) => {
  const anna = person(backEnd, 'Anna')
  await signIn(page, backEnd)
  await page.goto('/shop')
  const card = button(page, 'Firefly, 400 coins')
  await card.click({ trial: true })
  await card.evaluate((view) => view.scrollIntoView({ block: 'center' }))
  const priceToCome = { x: 195, y: 501 }
  const pressAgain = await pressTwice(page, priceToCome, PAUSE)
  await expect(page.getByRole('dialog', { name: 'Firefly' })).toBeVisible()
  await page.waitForTimeout(READING)
  expect(anna.coins).toBe(450)
  await pressAgain()
  await expect.poll(() => anna.coins).toBe(50)
})

test('a double press deletes no account, until the question could be read', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  await page.goto('/')
  await openAccountSettings(page)
  const deleteLink = button(page, strings['profile-settings-delete-my-account'])
  await deleteLink.click()
  await button(page, strings['profile-settings-delete-account']).click()
  await button(page, strings['reason-need-a-break']).click()
  const pressAgain = await pressTwice(page, await middleOf(deleteLink.last()), PAUSE)
  await expect(button(page, strings['description-hide-account'])).toBeVisible()
  await page.waitForTimeout(READING)
  expect(backEnd.world.users.has(ANNA)).toBe(true)
  await pressAgain()
  await expect.poll(() => backEnd.world.users.has(ANNA)).toBe(false)
})
