import type { Page } from '@playwright/test'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { deleteAccount } from '../server/world/accounts'
import { postMessage } from '../server/world/chat'
import { addGroupMessage } from '../server/world/groups'
import { createMatch } from '../server/world/relations'
import { addUserEvent } from '../server/world/user-events'
import { expect, test } from './fixtures'
import { getUserByName } from './get-user-by-name'
import { getButton, getTab, runWhileInBackground } from './page'
import { signIn, waitForServerEvents } from './sign-in'

const openChats = async (page: Page, backEnd: BackEnd) => {
  await signIn(page, backEnd)
  await page.goto('/')
  await getTab(page, 'Chats').click()
}

const row = (page: Page, text: string) => page.getByRole('button').filter({ hasText: text })

test('a new message moves its chat to the top of the list', async ({ page, backEnd }) => {
  const [anna, ben] = [getUserByName(backEnd, 'Anna'), getUserByName(backEnd, 'Ben')]
  await openChats(page, backEnd)
  const support = row(page, 'TOVRA SUPPORT')
  await expect(support).toBeVisible()
  await expect(row(page, 'Are you hungry?')).toBeVisible()
  const changes = await support.evaluateHandle((element) => {
    const seen: string[] = []
    const look = (all: MutationRecord[]) => void seen.push(...all.map(({ type }) => type))
    new MutationObserver(look).observe(element, { subtree: true, childList: true, characterData: true })
    return seen
  })

  await waitForServerEvents(backEnd)
  postMessage(backEnd.world, ben, anna, { tag: `${ben.id}_new`, text: 'Starving' })
  const news = row(page, 'Starving')
  await expect(news).toContainText(strings['your-turn'])
  const top = async (place: typeof news) => (await place.boundingBox())?.y ?? 0
  await expect.poll(async () => (await top(news)) < (await top(support))).toBe(true)
  expect(await changes.jsonValue()).toEqual([])
})

test('a chat with a deleted account disappears after the user has opened the chat', async ({ page, backEnd }) => {
  await openChats(page, backEnd)
  const chat = row(page, 'Are you hungry?')
  await expect(chat).toBeVisible()
  backEnd.faults.hold({ path: /\/events$/ }) // prevents the list of chats from removing the chat before the press
  deleteAccount(backEnd.world, getUserByName(backEnd, 'Ben'))
  await chat.click()
  await expect(page.getByText(strings['blocked-user-view-text'])).toBeVisible()
  await page.goBack()
  await expect(row(page, 'TOVRA SUPPORT')).toBeVisible()
  await expect(chat).toBeHidden()
})

test('the list of chats is already rendered when the user opens the Chats tab', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  await page.goto('/')
  const chat = page.locator('button', { hasText: 'Are you hungry?' })
  const height = () => chat.evaluate((element) => element.clientHeight)
  await expect.poll(height).toBeGreaterThan(0) // the list is rendered in advance, while the feed is visible
  const isShown = await chat.evaluate((element) => {
    document.querySelector<HTMLElement>('[role=tab][aria-label=Chats]')?.click()
    return getComputedStyle(element).display !== 'none' && element.checkVisibility()
  })
  expect(isShown).toBe(true)
})

test('a slow press on a row opens the right chat, even if the list moves during the press', async ({
  page,
  backEnd,
}) => {
  await openChats(page, backEnd)
  await row(page, 'TOVRA SUPPORT').hover() // scrolls the list down
  const move = async () => {
    await page.mouse.wheel(0, -10)
    await page.waitForTimeout(50)
  }
  const grow = async () => {
    const [anna, kwame] = [getUserByName(backEnd, 'Anna'), getUserByName(backEnd, 'Kwame')]
    postMessage(backEnd.world, kwame, anna, { tag: `${kwame.id}_new`, text: 'Any drummers here?' })
    await expect(row(page, 'Any drummers here?')).toBeVisible()
  }

  for (const acts of [
    [move, () => page.mouse.down()],
    [() => page.mouse.down(), move],
    [() => page.mouse.down(), grow],
  ]) {
    await row(page, 'Are you hungry?').hover()
    for (const act of acts) await act()
    await page.waitForTimeout(300)
    await page.mouse.up()
    await expect(page.getByPlaceholder(strings['type-here'])).toBeVisible()
    await expect(page.getByRole('button', { name: `${strings.profile}, Ben` })).toBeVisible()
    await page.goBack()
    await expect(page.getByPlaceholder(strings['type-here'])).toBeHidden()
  }
})

test('a chat opens only once, even after several quick presses', async ({ page, backEnd }) => {
  await openChats(page, backEnd)
  for (let round = 0; round < 3; round += 1) {
    for (const name of [/^Likes/, /^Matches/, /^Chats/]) await page.getByRole('button', { name }).last().click()
  }
  const maya = row(page, 'Your cat is judging me')
  await maya.dblclick()
  await expect(page.getByPlaceholder(strings['type-here'])).toBeVisible()
  await page.goBack()
  await expect(maya).toBeVisible()
  await page.goBack()
  await expect(getTab(page, 'Friends')).toHaveAttribute('aria-selected', 'true')
})

test('a press on a new match opens the screen for the first message', async ({ page, backEnd }) => {
  for (const name of ['Aiko', 'Kwame', 'Iris', 'Mateo', 'Zoë', 'Sasha']) {
    createMatch(backEnd.world, getUserByName(backEnd, 'Anna'), getUserByName(backEnd, name))
  }
  await openChats(page, backEnd)
  await getButton(page, `Zoë, ${strings.new}`).click() // scrolls to the end of the row, where this match is
  await expect(page.getByText(strings['match-congratulations-title'])).toBeVisible()
})

test('the user can join a group from the list of chats', async ({ page, backEnd }) => {
  await openChats(page, backEnd)
  const kitchen = row(page, 'KITCHEN STORIES')
  await expect(kitchen).toContainText('Chat felt like weekends')
  const join = kitchen.locator('..').getByRole('button', { name: strings['join-chat'] })
  await join.click()
  await expect(join).toHaveCount(0)

  const group = [...backEnd.world.groups.values()].find(({ name }) => name === 'Kitchen stories')
  if (group)
    addGroupMessage(backEnd.world, group, { text: 'Who took the pan?', senderId: getUserByName(backEnd, 'Ben').id })
  await expect(kitchen).toContainText('Who took the pan?')
  await expect(kitchen).toContainText('1')
})

test('a person moves from the likes to the matches when the user likes them back', async ({ page, backEnd }) => {
  const robin = getUserByName(backEnd, 'Robin')
  await openChats(page, backEnd)
  await page.getByRole('button', { name: /^Likes/ }).click()
  const card = getButton(page, `Robin, ${strings.new}`)
  await expect(card).toBeVisible()
  await getButton(page, `${strings.like} Robin`).click()
  await expect(card).toHaveCount(0)
  expect(getUserByName(backEnd, 'Anna').opinions.get(robin.id)).toBe('like')

  await page.getByRole('button', { name: /^Matches/ }).click()
  await expect(card).toBeVisible()
})

test('the user can quickly like several people back', async ({ page, backEnd }) => {
  const names = ['Robin', 'Aiko', 'Kwame']
  await page.clock.install()
  await openChats(page, backEnd)
  await page.getByRole('button', { name: /^Likes/ }).click()
  await getButton(page, `${strings.like} Kwame`).click({ trial: true }) // waits until the screen has stopped moving
  const places = await Promise.all(names.map((name) => getButton(page, `${strings.like} ${name}`).boundingBox()))
  await page.clock.pauseAt(Date.now() + 1000) // stops the page's clock, because a busy computer presses slowly
  let matches = 2
  for (const { x, y } of places.filter((place) => place !== null)) {
    await page.mouse.click(x + 20, y + 20)
    matches += 1
    await expect(getButton(page, `${strings.matches}, ${matches}`)).toBeVisible()
    await page.clock.runFor(600) // gives popups time to open, because they must not cover the next button
  }
  await page.clock.resume()
  const opinions = () =>
    names.map((name) => getUserByName(backEnd, 'Anna').opinions.get(getUserByName(backEnd, name).id))
  await expect.poll(opinions).toEqual(['like', 'like', 'like'])
  await expect(getButton(page, strings['go-swipe'])).toBeVisible()
})

test('the list of likes can be scrolled, even if it was empty when it opened', async ({ page, backEnd }) => {
  const anna = getUserByName(backEnd, 'Anna')
  anna.events.clear()
  await openChats(page, backEnd)
  await page.getByRole('button', { name: /^Likes/ }).click()
  await expect(getButton(page, strings['go-swipe'])).toBeVisible()

  await waitForServerEvents(backEnd)
  for (const name of ['Aiko', 'Kwame', 'Robin', 'Zoë', 'Sasha', 'Jonas', 'Leila']) {
    addUserEvent(backEnd.world, anna, getUserByName(backEnd, name).id, 'like.user')
  }
  await getButton(page, `Leila, ${strings.new}`).hover()
  await expect(async () => {
    await page.mouse.wheel(0, 1000)
    await expect(getButton(page, `Aiko, ${strings.new}`)).toBeInViewport({ ratio: 0.5, timeout: 500 })
  }).toPass()
})

test('the list of chats asks the user to enable notifications', async ({ page, context, backEnd }) => {
  await context.clearPermissions()
  await signIn(page, backEnd)
  // The user has just answered the question about notifications.
  const answered = { areNotificationsEnabled: false, lastSeenTime: Date.now() }
  await page.addInitScript((value) => localStorage.setItem('notifications-request', JSON.stringify(value)), answered)
  await page.goto('/')
  await getTab(page, 'Chats').click()
  const panel = page.getByText(strings['enable-notifications'])
  await expect(panel).toBeVisible()

  await runWhileInBackground(page, () => context.grantPermissions(['notifications']))
  await expect(panel).toBeHidden()
  const told = () => backEnd.world.annals.map(({ event, fields }) => [event, Object(fields).screen])
  await expect.poll(told).toContainEqual(['enable-notifications', 'Contacts'])
})
