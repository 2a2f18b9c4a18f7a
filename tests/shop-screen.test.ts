import { strings } from '@/resources/strings'
import { changeBoosts, changeCoins } from '../server/world/wallet'
import { expect, test } from './fixtures'
import { getUserByName } from './get-user-by-name'
import { getButton, getHeading, getTab } from './page'
import { signIn } from './sign-in'

const claims = { method: 'POST', path: /rewards\/daily/ }
/** Anna's gift for today, the fourth day since she signed up. */
const gift = '1 invite'

test('the shop announces the daily gift only after the server has granted the gift', async ({ page, backEnd }) => {
  const anna = getUserByName(backEnd, 'Anna')
  const invites = anna.invites
  backEnd.faults.fail(claims, 500, 1)
  await signIn(page, backEnd)
  await page.goto('/shop')

  const grab = getButton(page, `${strings.grab}, ${gift}`)
  await grab.click()
  await getButton(page, strings.ok).click()
  await expect(grab).toBeEnabled()
  expect(anna.invites).toBe(invites)

  const grant = backEnd.faults.hold(claims)
  await grab.click()
  await getTab(page, 'Chats').click()
  grant()
  await expect.poll(() => anna.invites).toBe(invites + 1)
  await page.waitForTimeout(500)
  await expect(getHeading(page, gift)).toBeHidden()

  await getTab(page, 'Shop').click()
  await expect(getHeading(page, gift)).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(getHeading(page, gift)).toBeHidden()
  await expect(page.getByText(strings.mine, { exact: true })).toBeVisible()
  await expect(grab).toBeHidden()
})

test('the shop shows a changed balance at once', async ({ page, backEnd }) => {
  const anna = getUserByName(backEnd, 'Anna')
  await signIn(page, backEnd)
  await page.goto('/shop')
  await expect(getButton(page, '450 coins')).toBeVisible()

  await getTab(page, 'Outfits').click()
  await expect(getTab(page, strings.eyes)).toBeVisible()
  await getTab(page, 'Powers').click()
  await expect(getTab(page, strings.eyes)).toHaveCount(0) // the outfit tabs, which are above all screens, disappear
  const spotlights = page.getByRole('button', { name: strings['boosts-description'] })
  await expect(spotlights).toContainText('1')
  changeCoins(backEnd.world, anna, 50)
  changeBoosts(backEnd.world, anna, 100)
  await expect(getButton(page, '500 coins')).toBeVisible()
  await expect(spotlights).toContainText('99+')

  await getTab(page, 'Chats').click()
  await getTab(page, 'Shop').click()
  await expect(spotlights).toBeVisible()
})

test('the user can drag the skins in the shop to see the next one', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  await page.goto('/shop?platform=android') // opens Android's shop, which sells complete skins, not outfit items
  await getTab(page, 'Outfits').click()
  const [first, second] = [
    getButton(page, 'Rainbow glance, 250 coins'),
    getButton(page, 'Prideful Twinkles, 750 coins'),
  ]
  await expect(first).toHaveCount(2) // the front skin has two buttons: one on its card, and one below

  await page.mouse.move(250, 200)
  await page.mouse.down()
  await page.mouse.move(220, 200, { steps: 4 })
  await expect(second).toHaveCount(2)
  await page.mouse.move(150, 200, { steps: 4 })
  await page.mouse.up()
  await expect(first).toHaveCount(1)

  await second.first().click()
  await expect(getHeading(page, 'Prideful Twinkles')).toBeVisible()
})

test('the shop shows how much of the donation goal has been reached', async ({ page, backEnd }) => {
  backEnd.world.remoteSettings = { tovra__features__prideCharityEnabled: 'true' }
  backEnd.world.charity = { amount: 1200.26, nextAmount: 1000, usersCount: 318 }
  await signIn(page, backEnd)
  await page.goto('/shop')

  const bar = page.getByRole('progressbar', { name: '$1200.3 of $1000' })
  await expect(bar).toHaveAttribute('aria-valuenow', '100')
  await getButton(page, strings['about-the-charity']).click()
  await expect(page.getByText(strings['pride-donation-info-2'].slice(0, 40))).toBeAttached()
  await page.keyboard.press('Escape')
  await expect(page.getByRole('dialog')).toBeHidden()
})
