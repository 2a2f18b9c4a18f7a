import { strings } from '@/resources/strings'
import { expect, test } from './fixtures'
import { getButton } from './page'
import { ANNA_ID, signIn } from './sign-in'

const purchases = { method: 'POST', path: /packages\/purchase/ }

test('a double press on a price buys the item only once', async ({ page, backEnd }) => {
  const me = backEnd.world.users.get(ANNA_ID)
  backEnd.world.offers.set('boost-android-quentra', { price: 110 })
  const letGo = backEnd.faults.hold(purchases)
  await signIn(page, backEnd)
  await page.goto('/boost_ended')

  await getButton(page, strings['one-more']).click()
  await getButton(page, '220 coins').dblclick()
  letGo()
  await expect(page.getByRole('heading', { name: strings['superpowers-added'] })).toBeVisible()
  expect([me?.coins, me?.boosts, backEnd.requests.find(purchases).length]).toEqual([230, 3, 1])

  await getButton(page, '230 coins').click()
  await getButton(page, '800 leaves, 400 coins').click()
  await expect(page.getByRole('heading', { name: strings.oops })).toBeVisible()
  await getButton(page, strings['got-it']).click()
  await getButton(page, '500 leaves, 200 coins').click()
  await expect(page.getByRole('heading', { name: 'leaves added' })).toBeVisible()
  await getButton(page, strings.nice).click()
  expect(me).toMatchObject({ coins: 30, leaves: 680 })

  await page.goBack()
  await expect(page.getByRole('heading', { name: strings['superpowers-added'] })).toBeVisible()
  await getButton(page, strings.nice).click()
  await expect(page.getByRole('dialog')).toBeHidden()
})

test('the Escape key closes a dialog even if its focused button has disappeared', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  await page.goto('/boost_ended')
  await getButton(page, strings['turn-on-booster']).click()
  await expect(page.getByText(strings['boost-is-active'])).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(page.getByRole('dialog')).toBeHidden()
})
