import { MINUTE } from '@/core/utilities/duration'
import { strings } from '@/resources/strings'
import { postMessage } from '../server/world/chat'
import { expect, test } from './fixtures'
import { getUserByName } from './get-user-by-name'
import { getButton, getElementMiddle, pressTwice } from './page'
import { ANNA_ID, openAccountSettings, signIn } from './sign-in'

// In ms. `PAUSE` is the time between the two presses of a double press. `READING` is the time to read a price.
const PAUSE = 400
const READING = 1000

test('a double press on an item in the shop shows its price, but doesn’t buy it', async ({ page, backEnd }) => {
  const anna = getUserByName(backEnd, 'Anna')
  await signIn(page, backEnd)
  await page.goto('/shop')
  const card = getButton(page, 'Firefly, 400 coins')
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

test('a double press on a price doesn’t buy the item if the price has just changed', async ({ page, backEnd }) => {
  const anna = getUserByName(backEnd, 'Anna')
  await signIn(page, backEnd)
  await page.goto('/shop')
  await getButton(page, 'Noodles, 20 leaves').click()
  const price = await getElementMiddle(getButton(page, '20 leaves'))
  await page.waitForTimeout(READING)

  backEnd.world.offers.set('consumable-noodles', { price: 90 })
  await page.evaluate((minute) => {
    const { now } = Date
    Date.now = () => now() + minute
  }, MINUTE)
  const pressAgain = await pressTwice(page, price, PAUSE)
  await expect(getButton(page, '90 leaves')).toBeVisible()
  await page.waitForTimeout(READING)
  expect(anna.leaves).toBe(180)
  await pressAgain()
  await expect.poll(() => anna.leaves).toBe(90)
})

test('a double press on “Delete” doesn’t delete a message for everyone', async ({ page, backEnd }) => {
  const [anna, ben] = [getUserByName(backEnd, 'Anna'), getUserByName(backEnd, 'Ben')]
  postMessage(backEnd.world, anna, ben, { tag: `${ANNA_ID}_a`, text: '', reference: 'giphy://hello' })
  postMessage(backEnd.world, ben, anna, { tag: `${ben.id}_a`, text: 'One row below it' })
  const deletions = () => backEnd.requests.find({ method: 'DELETE', path: /^\/dialogs/ })
  await signIn(page, backEnd)
  await page.goto(`/dialogs/${ben.id}`)
  await page.getByRole('article').nth(-2).click({ delay: 700 })
  const row = (name: string) => page.getByRole('menuitem', { name, exact: true })
  const pressAgain = await pressTwice(page, await getElementMiddle(row(strings.delete)), PAUSE)
  await expect(row(strings['delete-for-everyone'])).toBeVisible()
  await expect(row(strings['delete-for-me'])).toBeInViewport({ ratio: 1 })
  await page.waitForTimeout(READING)
  expect(deletions()).toHaveLength(0)
  await pressAgain()
  await expect.poll(deletions).toHaveLength(1)
})

test('the menu of a message accepts a press immediately after opening', async ({ page, backEnd }) => {
  const [anna, ben] = [getUserByName(backEnd, 'Anna'), getUserByName(backEnd, 'Ben')]
  postMessage(backEnd.world, anna, ben, { tag: `${ANNA_ID}_a`, text: 'There is more to tell. '.repeat(60) })
  await signIn(page, backEnd)
  await page.goto(`/dialogs/${ben.id}`)
  const message = page.getByRole('article').last()
  await message.click({ trial: true })
  const edit = { x: 250, y: 768 }
  await page.mouse.click(edit.x, edit.y, { delay: 700 })
  await page.mouse.click(edit.x, edit.y)
  await expect(page.getByPlaceholder(strings['type-here'])).toHaveValue(/^There is more to tell/)
})

test('a double press opens the page for deletion, but doesn’t delete the account', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  await page.goto('/')
  await openAccountSettings(page)
  const deleteLink = getButton(page, strings['profile-settings-delete-my-account'])
  await deleteLink.click()
  await getButton(page, strings['profile-settings-delete-account']).click()
  await getButton(page, strings['reason-need-a-break']).click()
  const pressAgain = await pressTwice(page, await getElementMiddle(deleteLink.last()), PAUSE)
  await expect(getButton(page, strings['description-hide-account'])).toBeVisible()
  await page.waitForTimeout(READING)
  expect(backEnd.world.users.has(ANNA_ID)).toBe(true)
  await pressAgain()
  await expect.poll(() => backEnd.world.users.has(ANNA_ID)).toBe(false)
})
