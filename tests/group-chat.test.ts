import type { Browser, Page } from '@playwright/test'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { addGroupMessage, deleteGroup } from '../server/world/groups'
import type { Group } from '../server/world/world-types'
import { expect, test } from './fixtures'
import { getUserByName } from './get-user-by-name'
import { getButton, swipeLeft } from './page'
import { signIn } from './sign-in'

const groupOf = ({ world }: BackEnd, name: string): Group => {
  const group = [...world.groups.values()].find((one) => one.name === name)
  if (!group) throw new Error(`${name} is missing`)
  return group
}

const field = (page: Page) => page.getByLabel(strings['type-here'])
const messages = (page: Page) => page.getByRole('log')
const message = (page: Page, text: string) => messages(page).getByRole('article').filter({ hasText: text })
const send = async (page: Page, text: string) => {
  await field(page).fill(text)
  await field(page).press('Enter')
}

const openGroup = async (page: Page, backEnd: BackEnd, name = 'Weekend plans', userName = 'Anna') => {
  const user = getUserByName(backEnd, userName)
  user.badges = []
  await signIn(page, backEnd, user.id)
  await page.goto(`http://${backEnd.domain}/groupmessages/${groupOf(backEnd, name)._id}`)
  await expect(page.getByTestId('loading-screen')).toBeHidden()
}

const windowOf = async (browser: Browser, backEnd: BackEnd, userName: string) => {
  const page = await browser.newPage()
  await openGroup(page, backEnd, undefined, userName)
  await expect(field(page)).toBeVisible()
  return page
}

const hold = async (page: Page, text: string) => {
  await message(page, text).hover()
  await page.mouse.down()
  await expect(page.getByRole('menuitem').first()).toBeVisible() // waits for the menu, which can open late
  await page.mouse.up()
}

test('all members of a group see new messages, replies, edits and deletions', async ({ page, backEnd, browser }) => {
  const bens = await windowOf(browser, backEnd, 'Ben')
  const mayas = await windowOf(browser, backEnd, 'Maya')
  await openGroup(page, backEnd)

  await send(page, 'Who brings cake?')
  for (const other of [bens, mayas]) await expect(message(other, 'Who brings cake?')).toContainText('Anna')

  await swipeLeft(bens, message(bens, 'Who brings cake?'))
  await expect(bens.getByText('Reply to Anna')).toBeVisible()
  await send(bens, 'I do')
  for (const other of [page, mayas]) await expect(message(other, 'I do')).toContainText('Reply to AnnaWho brings cake?')

  await hold(bens, 'I do')
  await bens.getByRole('menuitem', { name: strings.edit }).click()
  await send(bens, 'Noor does')
  for (const other of [page, mayas]) await expect(message(other, 'Noor does')).toContainText(strings.edited)

  await hold(bens, 'Noor does')
  await bens.getByRole('menuitem', { name: strings.delete }).click()
  await bens.getByRole('menuitem', { name: strings['delete-for-everyone'] }).click()
  for (const window of [page, bens, mayas]) await expect(message(window, 'Noor does')).toHaveCount(0)
  await bens.close()
  await mayas.close()
})

test('another member of a group sees new stickers, GIFs and photos', async ({ page, backEnd, browser }) => {
  const bens = await windowOf(browser, backEnd, 'Ben')
  await openGroup(page, backEnd)
  await getButton(page, strings['open-panel']).click()
  await page.getByRole('button', { name: 'Sticker, unicorn' }).click()
  await page.getByRole('tab', { name: strings.gifs }).click()
  await page.getByRole('button', { name: /cat/ }).first().click()
  await expect(messages(bens).locator('img[src^="blob:"]').first()).toBeVisible()
  await expect(messages(bens).locator('img[src*="gifs."]')).toBeVisible()

  const choosing = page.waitForEvent('filechooser')
  await getButton(page, strings['attach-media']).click()
  await page.getByText(strings['media-picker-choose-media-button-title']).click()
  await (await choosing).setFiles('src/resources/assets/scroll-bottom.webp')
  await expect(messages(bens).getByRole('img', { name: strings.photo })).toBeVisible()
  await messages(page).getByRole('img', { name: strings.photo }).click()
  await expect(getButton(page, strings.close)).toBeVisible()
  await bens.close()
})

test('a group message returns to the text field if sending fails', async ({ page, backEnd }) => {
  await openGroup(page, backEnd)
  const post = { method: 'POST', path: '/groupmessages' }
  await send(page, 'Helo')
  await expect(message(page, 'Helo')).toBeVisible()
  await expect.poll(() => groupOf(backEnd, 'Weekend plans').messages.at(-1)?.text).toBe('Helo')
  backEnd.faults.fail(post, 500)
  await hold(page, 'Helo')
  await page.getByRole('menuitem', { name: strings.edit }).click()
  await send(page, 'Hello')
  await getButton(page, 'OK').click()
  await expect(page.getByText(strings['edit-message'])).toBeVisible()
  await expect(field(page)).toHaveValue('Hello')
  await getButton(page, strings['stop-edit']).click()
  await expect(field(page)).toBeEmpty()

  backEnd.faults.clear()
  const refuse = backEnd.faults.hold(post) // delays the error, because its dialog would interrupt the typing
  backEnd.faults.fail(post, 500)
  await send(page, 'Lost')
  await field(page).fill('And more')
  refuse()
  await expect(page.getByText(strings['default-error-message'])).toBeVisible()
  await getButton(page, 'OK').click()
  await expect(field(page)).toHaveValue('Lost\nAnd more')
  await expect(message(page, 'Lost')).toHaveCount(0)

  backEnd.faults.clear()
  backEnd.faults.fail(post, 406)
  await field(page).press('Enter')
  await expect(page.getByText(strings['chat-explicit-content-warning'])).toBeVisible()
  await expect(field(page)).toBeEmpty()

  backEnd.faults.clear()
  const refuseLater = backEnd.faults.hold(post)
  backEnd.faults.fail(post, 500)
  await send(page, 'Too late')
  await expect(message(page, 'Too late').getByRole('img', { name: strings['waits-to-be-sent'] })).toBeVisible()
  await getButton(page, strings['navigation-bar-back-button-accessibility-label']).click()
  await expect(field(page)).toBeHidden()
  refuseLater()
  await expect(page.getByText('Not sent to Weekend plans')).toBeVisible()
})

test('the Enter key on a message starts a reply', async ({ page, backEnd }) => {
  await openGroup(page, backEnd)
  await message(page, 'I bring the lemonade').press('Enter')
  await expect(page.getByText('Reply to Ben')).toBeVisible()
  await expect(field(page)).toBeFocused()
  await expect(field(page)).toBeEmpty()
})

test('the user can write messages after joining a group', async ({ page, backEnd }) => {
  const kitchen = groupOf(backEnd, 'Kitchen stories')
  await openGroup(page, backEnd, 'Kitchen stories')
  await expect(field(page)).toBeHidden()
  await getButton(page, strings['join-chat'].toUpperCase()).click()
  await send(page, 'Hello, kitchen')
  await expect(message(page, 'Hello, kitchen')).toBeVisible()
  await expect(messages(page).getByRole('button', { name: strings.members })).toContainText('+6')

  deleteGroup(backEnd.world, kitchen)
  await page.getByRole('button').filter({ hasText: 'WEEKEND PLANS' }).click()
  await expect(message(page, 'a themed party')).toBeVisible()
})

test('the preview of a link is fetched without credentials', async ({ page, backEnd }) => {
  await openGroup(page, backEnd)
  const asked: Record<string, string>[] = []
  await page.route('https://news.example.org/**', (route) => {
    asked.push(route.request().headers())
    return route.fulfill({
      contentType: 'text/html',
      headers: { 'access-control-allow-origin': '*' },
      body: '<head><meta property="og:title" content="Cake wins"><meta name="description" content="Again"></head>',
    })
  })
  const group = groupOf(backEnd, 'Weekend plans')
  addGroupMessage(backEnd.world, group, {
    text: 'See news.example.org/cake',
    senderId: getUserByName(backEnd, 'Ben').id,
  })
  await expect(message(page, 'See news')).toContainText('Cake winsAgain')
  expect(asked).toHaveLength(1)
  expect(asked[0]).not.toHaveProperty('authorization')
  expect(asked[0]).not.toHaveProperty('referer')
})

test('older messages load automatically if the newest ones are only system messages', async ({ page, backEnd }) => {
  const group = groupOf(backEnd, 'Weekend plans')
  for (let number = 0; number < 120; number += 1) {
    addGroupMessage(backEnd.world, group, { type: 'system', text: 'Somebody joined' })
    if (number === 100)
      addGroupMessage(backEnd.world, group, { text: 'So many!', senderId: getUserByName(backEnd, 'Ben').id })
  }
  await openGroup(page, backEnd)
  await expect(message(page, 'So many!')).toBeVisible()
  await expect(message(page, 'Who is in for a picnic')).toBeVisible()

  const { number } = addGroupMessage(backEnd.world, group, { type: 'system', text: 'Somebody joined' })
  await expect.poll(() => group.seen.get(getUserByName(backEnd, 'Anna').id)).toBe(number)
})
