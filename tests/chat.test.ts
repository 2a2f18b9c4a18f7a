import type { Page } from '@playwright/test'
import { DAY } from '@/core/utilities/duration'
import { badges } from '@/resources/catalogues/badges'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { postMessage } from '../server/world/chat'
import { getOneToOneChat, MESSAGE_DELIVERED, MESSAGE_WITHOUT_INVITE } from '../server/world/one-to-one-chats'
import type { User } from '../server/world/user'
import { expectMessagesStayInPlace } from './expect-messages-stay-in-place'
import { expect, test } from './fixtures'
import { getButton } from './page'
import { scrollChatFast } from './scroll-chat-fast'
import { signIn } from './sign-in'

const person = ({ world }: BackEnd, name: string): User => {
  const user = [...world.users.values()].find((one) => one.name === name)
  if (!user) throw new Error(`${name} is missing`)
  return user
}

const field = (page: Page) => page.getByLabel(strings['type-here'])
const messages = (page: Page) => page.getByRole('log')
const openChat = async (page: Page, backEnd: BackEnd, name: string) => {
  await signIn(page, backEnd)
  await page.goto(`/dialogs/${person(backEnd, name).id}`)
  await expect(field(page)).toBeVisible()
  await expect(page.getByTestId('loading-screen')).toBeHidden()
}

/** The name of a user who has neither a chat nor a group in common with Anna. */
const STRANGER = 'Elliot'

let tag = 0
const write = ({ world }: BackEnd, from: User, to: User, text: string) =>
  postMessage(world, from, to, { tag: `${from.id}_test${tag++}`, text })

test.beforeEach(({ backEnd }) => {
  // Gives Anna all badges, so that no popup for a new badge opens.
  person(backEnd, 'Anna').badges = badges.map(({ badgeId }) => ({ badgeId, status: 'achieved', place: null }))
})

test('messages, stickers and GIFs appear in the other person’s chat', async ({ page, backEnd, browser }) => {
  const ben = person(backEnd, 'Ben')
  const bens = await browser.newPage()
  await signIn(bens, backEnd, ben.id)
  await bens.goto(`http://${backEnd.domain}/dialogs/${person(backEnd, 'Anna').id}`)
  await openChat(page, backEnd, 'Ben')
  const room = async () => (await messages(page).boundingBox())?.height ?? 0
  const roomAbove = await room()

  await field(page).fill('One')
  await field(page).press('Shift+Enter')
  await field(page).pressSequentially('two')
  expect(await room()).toBeLessThan(roomAbove) // the field grows with its text, so there is less space for the messages
  await field(page).press('Enter')
  expect(await room()).toBe(roomAbove)
  await expect(messages(bens).getByText('One\ntwo')).toBeVisible()
  const namedYou = (chat: Page) =>
    messages(chat).getByRole('article').filter({ hasText: 'One' }).getByRole('img', { name: strings.you })
  await expect(namedYou(page)).toHaveCount(1)
  await expect(namedYou(bens)).toHaveCount(0)
  await expect(field(page)).toBeEmpty()

  await getButton(bens, strings['open-panel']).click()
  await bens.getByRole('button', { name: 'Sticker, unicorn' }).click()
  await bens.getByRole('tab', { name: strings.gifs }).click()
  await bens.getByRole('button', { name: /cat/ }).first().click()
  await expect(messages(page).locator('img[src*="/stickers/"], img[src^="blob:"]').first()).toBeVisible()
  await expect(messages(page).locator('img[src*="gifs."]')).toBeVisible()
  await messages(bens).click()
  await expect(bens.getByRole('tab', { name: strings.gifs })).toBeHidden()
  await bens.close()
})

test('the newest message stays visible if the user writes before the chat has loaded', async ({ page, backEnd }) => {
  const letGo = backEnd.faults.hold({ method: 'GET', path: /dialogs\/messages/ })
  write(backEnd, person(backEnd, 'Ben'), person(backEnd, 'Anna'), 'Soup?')
  await openChat(page, backEnd, 'Ben')
  await expect(page.getByText('Soup?').last()).toBeVisible()

  await field(page).fill('With noodles')
  await field(page).press('Enter')
  await expect(messages(page).getByText('With noodles')).toBeVisible()
  await expect(messages(page).getByText('Soup?')).toBeVisible()

  letGo()
  await expect(messages(page).getByText('What are you cooking tonight?')).toBeVisible()
  await expect(messages(page).getByText('Soup?')).toHaveCount(1)
})

test('the user can’t send a fourth message to a stranger before the stranger replies', async ({ page, backEnd }) => {
  await openChat(page, backEnd, STRANGER)
  await expect(page.getByText(strings['chat-invites-warning'])).toBeVisible()
  for (const text of ['One', 'Two', 'Three', 'Four']) {
    await field(page).fill(text)
    await field(page).press('Enter')
  }
  await expect(page.getByText(strings['chat-invites-exhausted-warning'])).toBeVisible()
  await expect(field(page)).toHaveValue('Four')
  await expect(messages(page).getByText('Three')).toBeVisible()

  write(backEnd, person(backEnd, STRANGER), person(backEnd, 'Anna'), 'Hi!')
  await expect(page.getByText(strings['chat-invites-exhausted-warning'])).toBeHidden()
  await field(page).press('Enter')
  await expect(messages(page).getByText('Four')).toBeVisible()
})

test('a stranger’s reply ends the message limit, even if the reply isn’t loaded yet', async ({ page, backEnd }) => {
  const [anna, friend] = [person(backEnd, 'Anna'), person(backEnd, STRANGER)]
  write(backEnd, friend, anna, 'Long ago')
  for (let count = 1; count <= 31; count += 1) write(backEnd, anna, friend, `Reminder ${count}`)
  await openChat(page, backEnd, STRANGER)
  await expect(messages(page).getByText('Reminder 31')).toBeVisible()
  await field(page).fill('Still there?')
  await field(page).press('Enter')
  await expect(messages(page).getByText('Still there?')).toBeVisible()
  await expect(field(page)).toHaveValue('')
})

test('a message to a stranger is sent after the user has bought invites', async ({ page, backEnd }) => {
  person(backEnd, 'Anna').invites = 0
  await openChat(page, backEnd, STRANGER)
  await field(page).fill('Hello')
  await field(page).press('Enter')
  const offer = page.getByRole('dialog')
  await offer.getByRole('button', { name: 'coins' }).first().click()
  await expect(offer.getByText(strings['superpowers-added'])).toBeVisible()
  const sent = () => getOneToOneChat(backEnd.world, person(backEnd, 'Anna').id, person(backEnd, STRANGER).id).messages
  await expect.poll(() => sent().map(({ status }) => status)).toEqual([MESSAGE_DELIVERED])
  const notice = page.getByText(strings['invites-notification'])
  await expect(notice.waitFor({ timeout: 2000 })).rejects.toThrow('Timeout')
})

test('after a purchase of invites, only the newly refused messages are sent again', async ({ page, backEnd }) => {
  const [anna, stranger] = [person(backEnd, 'Anna'), person(backEnd, STRANGER)]
  anna.invites = 0
  write(backEnd, anna, stranger, 'Last week').timestamp -= 7 * DAY
  const letGo = backEnd.faults.hold({ method: 'GET', path: /dialogs\/messages/ })
  await openChat(page, backEnd, STRANGER)
  const answer = backEnd.faults.hold({ method: 'POST', path: /^\/dialogs\/messages/ })
  for (const text of ['Hello', 'How are you?']) {
    await field(page).fill(text)
    await field(page).press('Enter')
  }
  answer()
  const offer = page.getByRole('dialog')
  await expect(offer).toBeVisible()
  letGo()
  await expect(page.getByText('Last week')).toBeVisible()
  await offer.getByRole('button', { name: 'coins' }).first().click()
  const sent = () => getOneToOneChat(backEnd.world, anna.id, stranger.id).messages
  await expect
    .poll(() => sent().map(({ text, status }) => [text, status]))
    .toEqual([
      ['Last week', MESSAGE_WITHOUT_INVITE],
      ['Hello', MESSAGE_DELIVERED],
      ['How are you?', MESSAGE_DELIVERED],
    ])
})

test('the offer to buy invites opens again only if the user resends a message', async ({ page, backEnd }) => {
  person(backEnd, 'Anna').invites = 0
  await openChat(page, backEnd, STRANGER)
  await field(page).fill('Hello')
  await field(page).press('Enter')
  const offer = page.getByRole('dialog')
  await expect(offer).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(offer).toBeHidden()
  await expect(messages(page).getByText('Hello')).toBeVisible()
  await page.waitForTimeout(1000)
  await expect(offer).toBeHidden()
  await messages(page).getByRole('button', { name: strings.resend }).click()
  await page.getByText(strings.resend).last().click()
  await expect(offer.getByText(strings['my-invites-description'])).toBeVisible()
})

test('the offer to buy invites doesn’t open while the user is typing', async ({ page, backEnd }) => {
  person(backEnd, 'Anna').invites = 0
  await openChat(page, backEnd, STRANGER)
  const answer = backEnd.faults.hold({ method: 'POST', path: /^\/dialogs\/messages/ })
  await field(page).fill('Hello')
  await field(page).press('Enter')
  await field(page).fill('How are')
  answer()
  const offer = page.getByRole('dialog')
  await expect(offer.waitFor({ timeout: 2000 })).rejects.toThrow('Timeout')
  await field(page).fill('How are you?')
  await field(page).press('Enter')
  await expect(offer).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(offer).toBeHidden()
  await page.waitForTimeout(1000)
  await expect(offer).toBeHidden()
})

test('each chat keeps its own draft', async ({ page, backEnd }) => {
  await openChat(page, backEnd, 'Ben')
  await field(page).fill('For Ben')
  await getButton(page, strings['navigation-bar-back-button-accessibility-label']).click()
  const row = (text: string) => page.getByRole('button').filter({ hasText: text })
  await row('Your cat is judging me').click()
  await expect(field(page)).toBeEmpty()
  await field(page).fill('For Maya')
  await page.goBack()
  await row('Are you hungry?').click()
  await expect(field(page)).toHaveValue('For Ben')
})

test('a notice appears if sending a message fails after the user has left the chat', async ({ page, backEnd }) => {
  await openChat(page, backEnd, 'Ben')
  const post = { method: 'POST', path: /^\/dialogs\/messages/ }
  const refuse = backEnd.faults.hold(post)
  backEnd.faults.fail(post, 500)
  await field(page).fill('Are you there?')
  await field(page).press('Enter')
  await expect(messages(page).getByRole('img', { name: strings['waits-to-be-sent'] })).toBeVisible()
  await getButton(page, strings['navigation-bar-back-button-accessibility-label']).click()
  await expect(field(page)).toBeHidden()
  refuse()
  await expect(page.getByText('Not sent to Ben')).toBeVisible()
})

test.describe('a long chat keeps its position while messages are added', () => {
  const begin = async (page: Page, backEnd: BackEnd, lines = 100) => {
    const [anna, ben] = [person(backEnd, 'Anna'), person(backEnd, 'Ben')]
    for (let line = 1; line <= lines; line += 1)
      write(backEnd, line % 3 ? ben : anna, line % 3 ? anna : ben, `Line ${line}`)
    await openChat(page, backEnd, 'Ben')
    await expect(messages(page).getByText(`Line ${lines}`, { exact: true })).toBeInViewport()
    return { anna, ben }
  }

  test('scrolling up in a chat loads older messages', async ({ page, backEnd }) => {
    const { anna, ben } = await begin(page, backEnd)
    await messages(page).hover()
    const oldLine = messages(page).getByText('Line 20', { exact: true })
    while (!(await oldLine.isVisible())) await page.mouse.wheel(0, -400)
    await oldLine.scrollIntoViewIfNeeded()
    await page.waitForTimeout(500)
    const place = await oldLine.boundingBox()

    for (const text of ['News', 'More news']) write(backEnd, ben, anna, text)
    await page.waitForTimeout(1000)
    expect(await oldLine.boundingBox()).toEqual(place)
    await getButton(page, strings['newest-message']).click()
    await expect(messages(page).getByText('More news')).toBeInViewport()

    await messages(page).hover()
    await page.mouse.wheel(0, -300)
    await expect(messages(page).getByText('More news')).not.toBeInViewport()
    await field(page).fill('Mine')
    await field(page).press('Enter')
    await expect(messages(page).getByText('Mine')).toBeInViewport({ ratio: 1 })
  })

  test('visible messages don’t move while older messages are loading', async ({ page, backEnd }) => {
    await begin(page, backEnd, 200)
    await expectMessagesStayInPlace(page, backEnd)
  })

  test('the messages of a long chat don’t jump, even if the user scrolls fast', async ({ page, backEnd }) => {
    await begin(page, backEnd, 1000)
    expect(await scrollChatFast(page)).toMatchObject({ jumps: 0 })
    await expect(messages(page).getByText('Line 980', { exact: true })).not.toBeInViewport()
  })

  test('the newest message stays visible when the keyboard opens', async ({ page, backEnd }) => {
    await begin(page, backEnd)
    await field(page).focus()
    await page.evaluate(() => {
      Object.defineProperty(window.visualViewport, 'height', { value: window.innerHeight - 300 })
      window.visualViewport?.dispatchEvent(new Event('resize'))
    })
    const above = async (place: ReturnType<Page['locator']>) => {
      const box = await place.boundingBox()
      return box !== null && box.y + box.height <= 844 - 300
    }
    await expect.poll(() => above(field(page))).toBe(true)
    expect(await above(messages(page).getByText('Line 100', { exact: true }))).toBe(true)
  })
})
