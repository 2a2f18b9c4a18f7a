import { strings } from '@/resources/strings'
import { BEN_ID } from '../server/testing/client'
import { expect, test } from './fixtures'
import { getButton, getHeading, simulatePush } from './page'
import { ANNA_ID, signIn } from './sign-in'

const purchases = { method: 'POST', path: /packages\/purchase/ }

test('the user pays for treats with leaves, a currency of the application', async ({ page, backEnd }) => {
  const me = backEnd.world.users.get(ANNA_ID)
  const letGo = backEnd.faults.hold(purchases)
  await signIn(page, backEnd)
  await page.goto('/shop')

  await getButton(page, 'Noodles, 20 leaves').click()
  await getButton(page, strings['one-more']).click()
  await getButton(page, '40 leaves').dblclick()
  letGo()
  await expect(getHeading(page, strings['new-treats-congrats-title'])).toBeVisible()
  expect([me?.leaves, me?.treats.noodles, backEnd.requests.find(purchases).length]).toEqual([140, 4, 1])
  await getButton(page, strings.nice).click()

  await getButton(page, 'Noodles, 20 leaves').click()
  for (let count = 1; count < 8; count++) await getButton(page, strings['one-more']).click()
  await getButton(page, '160 leaves').click()
  await getButton(page, strings['buy-leaves']).click()
  await expect(getButton(page, '100 leaves, 50 coins')).toBeVisible()
  await page.goBack()
  await expect(getButton(page, 'Noodles, 20 leaves')).toBeVisible()
  await expect(page.getByRole('dialog')).toBeHidden()
})

test('the price of a complete look excludes items that the user already owns', async ({ page, backEnd }) => {
  const me = backEnd.world.users.get(ANNA_ID)
  me?.ownedItems.push('eyes-neon')
  await signIn(page, backEnd)
  await page.goto('/shop')

  await getButton(page, 'Firefly, 340 coins').click()
  await page.getByRole('dialog').getByRole('button', { name: 'Firefly, 340 coins' }).click()
  await expect(getHeading(page, strings['new-skin-congrats-title'])).toBeVisible()
  expect(me).toMatchObject({ coins: 110, ownedItems: expect.arrayContaining(['accessories-fire', 'skinTones-flames']) })

  await getButton(page, strings['try-it-now']).click()
  await expect(page.getByRole('dialog')).toBeHidden()
  await expect(getButton(page, 'Firefly')).toBeVisible()
})

test('on Android, the user can buy skins for the totem with coins', async ({ page, backEnd }) => {
  const me = backEnd.world.users.get(ANNA_ID)
  await signIn(page, backEnd)
  await page.goto('/shop?platform=android')
  await page.getByRole('tab', { name: 'Outfits' }).click()

  await getButton(page, 'Rainbowy, 500 coins').last().click()
  const price = page.getByRole('dialog').getByRole('button', { name: 'Rainbowy, 500 coins' })
  await price.click()
  await expect(price).toBeEnabled()
  expect(backEnd.requests.find(purchases)).toHaveLength(0)
  await page.keyboard.press('Escape')

  await getButton(page, 'Bubbly, 100 coins').last().click()
  await page.getByRole('dialog').getByRole('button', { name: 'Bubbly, 100 coins' }).click()
  await expect(getHeading(page, strings['new-skin-congrats-title'])).toBeVisible()
  expect(me?.coins).toBe(350)
})

test('the user can buy several outfit items together, even if a chat covers the shop', async ({ page, backEnd }) => {
  const me = backEnd.world.users.get(ANNA_ID)
  const tryOn = (name: string) => page.getByRole('checkbox', { name, exact: true }).click()
  const chat = page.getByPlaceholder(strings['type-here'])
  const openChat = async () => {
    await simulatePush(page, { data: { uri: `dialogs/${BEN_ID}` }, isTapped: true })
    await expect(chat).toBeVisible()
  }
  const comeBack = async () => {
    await page.goBack()
    await expect(chat).toBeHidden()
  }
  await signIn(page, backEnd)
  await page.goto('/shop')
  await page.getByRole('tab', { name: 'Outfits' }).click()

  await tryOn('Flames')
  await page.getByRole('tab', { name: 'Eyes' }).click()
  await tryOn('Crush')
  const cart = getButton(page, 'Bundle maker, 2 items')
  await expect(cart).toBeVisible()
  await page.getByRole('tab', { name: 'All' }).click()
  await expect(cart).toBeHidden()
  await page.getByRole('tab', { name: 'Outfits' }).click()
  await cart.click()
  await page.getByRole('dialog').getByRole('button', { name: 'Crush, 100 coins' }).click()
  await expect(getHeading(page, 'Crush')).toBeVisible()
  await openChat()
  await comeBack()
  await expect(getHeading(page, 'Crush')).toBeVisible()
  await page.keyboard.press('Escape')

  const letGo = backEnd.faults.hold(purchases)
  await getButton(page, '2 items, 170 coins').click()
  await openChat() // covers the shop with a chat before the purchase ends
  letGo()
  await expect.poll(() => me?.coins).toBe(280)
  await comeBack()
  await expect(getHeading(page, strings['new-customizations-congrats-title'])).toBeVisible()
  expect(me).toMatchObject({ coins: 280, ownedItems: expect.arrayContaining(['eyes-crush', 'skinTones-flames']) })
  await getButton(page, strings.nice).click()
  await expect(page.getByRole('checkbox', { name: 'Flames', exact: true })).toBeVisible()
  await expect(page.getByRole('dialog')).toBeHidden()
})
