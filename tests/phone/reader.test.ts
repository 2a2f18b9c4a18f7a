import type { Page } from '@playwright/test'
import { badges } from '@/resources/catalogues/badges'
import { strings } from '@/resources/strings'
import { postMessage } from '../../server/world/chat'
import { expect, test } from '../fixtures'
import { getUserByName } from '../get-user-by-name'
import { signIn } from '../sign-in'
import { createScreenParameters } from './parameters'
import { configurePhone, findTab, getFocusedScreen, openScreen, startApplication } from './phone'
import { closeWithScreenReader, pressWithScreenReader } from './reader'

const press = (page: Page, name: string) => expect(() => pressWithScreenReader(page, name)).toPass()
const turn = (page: Page, name: string) =>
  expect(() => page.evaluate((scale) => screenReader.act(scale, 'increment'), name)).toPass()
const openMenu = (page: Page, message: string) =>
  expect(() => page.evaluate((name) => screenReader.act(name, 'longpress'), message)).toPass()

test('a screen reader user can answer the quiz and sign up', async ({ page, backEnd }) => {
  test.slow() // allows more time, because this test answers the whole quiz
  const answer = async (...names: string[]) => {
    for (const name of names) await press(page, name)
  }
  await startApplication(page)
  await answer(strings.next, 'What’s your name?')
  await page.keyboard.type('Juniper')
  await answer(strings.next, 'they', strings.next, 'Cold pizza', 'The hero', 'I say hello to every dog', strings.next)
  await turn(page, 'Head or heart:\nwho drives?')
  await answer(strings.next, 'Deep\nthinker', 'I make tea and listen', 'A calm harbor', '“I made a list.”')
  await turn(page, 'The same thing every day.\nHow does that sound?')
  await answer(strings.next, strings.yes, 'On the sofa, but do call me', 'They’re kind to waiters', strings.next)
  await answer('With the cat', 'A whole orchestra', strings['let-s-go'])
  await answer(strings['initial-screen-sign-up-with-email-button-title'], 'EMAIL')
  await page.keyboard.type('juniper@example.org')
  await press(page, 'PASSWORD')
  await page.keyboard.type('secret1')
  await press(page, 'Sign up')
  await expect(findTab(page, strings.totem)).toBeVisible()
  expect(getUserByName(backEnd, 'Juniper').pronouns).toEqual(['they'])
})

test('a screen reader user can like a person, and send and delete messages', async ({ page, backEnd }) => {
  const [anna, robin] = [getUserByName(backEnd, 'Anna'), getUserByName(backEnd, 'Robin')]
  robin.opinions.set(anna.id, 'like')
  anna.badges = badges.map(({ badgeId }) => ({ badgeId, status: 'achieved', place: null })) // prevents badge popups
  await signIn(page, backEnd)
  await startApplication(page)
  await press(page, strings.like)
  await press(page, strings['say-hi'])
  await page.keyboard.type('Hi')
  await press(page, strings.send)
  await press(page, strings.chats)
  await press(page, 'Robin, Hi') // a screen reader can press this row, although the tab bar covers its centre
  await expect.poll(() => getFocusedScreen(page)).toBe('Chat')

  const answer = postMessage(backEnd.world, robin, anna, { tag: `${robin.id}_answer`, text: 'Round' })
  await openMenu(page, 'Round')
  await press(page, 'red heart')
  await expect.poll(() => answer.reactions).toHaveLength(1)
  await page.getByRole('article').getByText('Round').click({ delay: 700 })
  await expect(page.getByLabel('red heart').and(page.locator('[aria-selected=true]'))).toBeVisible()
  await press(page, strings.close)
  await openMenu(page, 'You, Hi')
  await press(page, strings.delete)
  await press(page, strings['delete-for-everyone'])
  await expect.poll(() => page.evaluate(() => screenReader.names())).not.toContain('You, Hi')
})

test('a screen reader user can close a message’s menu without choosing anything', async ({ page, backEnd }, {
  project,
}) => {
  await signIn(page, backEnd)
  await startApplication(page)
  await openScreen(page, 'Chat', { userId: getUserByName(backEnd, 'Ben').id })
  const menu = page.getByLabel(strings['message-menu'])
  const waysOut = [
    () => pressWithScreenReader(page, strings.close),
    ...(project.name === 'ios' ? [() => page.evaluate((name) => screenReader.drawZ(name), strings.close)] : []),
  ]
  for (const leave of waysOut) {
    await expect(() => page.evaluate(() => screenReader.act('A woman of culture', 'longpress'))).toPass()
    await expect(menu).toBeVisible()
    await leave()
    await expect(menu).toHaveCount(0)
  }
})

test('a screen reader user can buy a treat and change the birthday', async ({ page, backEnd }) => {
  const anna = getUserByName(backEnd, 'Anna')
  await signIn(page, backEnd)
  await startApplication(page)
  await openScreen(page, 'Shop')
  const names = () => page.evaluate(() => screenReader.names())
  await expect.poll(names).toContainEqual(expect.stringMatching(/, day 7$/i)) // waits for the daily rewards
  await press(page, 'Carrot Flavor Canned Food, 10 leaves')
  await press(page, '10 leaves')
  await expect.poll(() => anna.treats['carrot-flavor-canned-food']).toBe(1)
  await expect.poll(() => closeWithScreenReader(page).then(() => getFocusedScreen(page))).toBe('Shop')

  await openScreen(page, 'NotificationsConfig')
  await press(page, strings.likes)
  await expect(page.getByRole('switch', { name: strings.likes })).not.toBeChecked()

  await openScreen(page, 'VerifyAge')
  await turn(page, 'Year')
  await press(page, strings.save)
  await expect.poll(() => anna.birthday).toBe('1999-07-21')

  await openScreen(page, 'HeadOrHeartQuestion')
  const slider = page.getByRole('slider')
  const [name, answer] = [await slider.getAttribute('aria-label'), await slider.getAttribute('aria-valuetext')]
  await page.evaluate((question) => screenReader.act(question, 'increment'), name ?? '')
  await expect(slider).not.toHaveAttribute('aria-valuetext', answer ?? '')
})

test('a screen reader announces that the user has too few coins', async ({ page, backEnd }) => {
  getUserByName(backEnd, 'Anna').coins = 0
  await signIn(page, backEnd)
  await startApplication(page)
  await expect(async () => {
    // Opens the screen until it stays open. Without the list of skins, it closes at once.
    await openScreen(page, 'BuySkin', createScreenParameters(backEnd).BuySkin)
    await pressWithScreenReader(page, 'Rainbow glance, 250 coins')
  }).toPass()
  await expect(page.getByRole('status', { name: strings['need-purchase-coins'] })).toBeAttached()
})

test('a screen reader user can close a video at any time', async ({ page, backEnd }) => {
  const { VideoMessageModal, VideoModal } = createScreenParameters(backEnd)
  await signIn(page, backEnd)
  await configurePhone(page, { hasScreenReader: true })
  await startApplication(page)
  const letGo = backEnd.faults.hold({ path: /videos/ })
  await openScreen(page, 'VideoMessageModal', VideoMessageModal)
  await page.waitForTimeout(4000) // waits until the controls would disappear without a screen reader
  await closeWithScreenReader(page)
  await expect.poll(() => getFocusedScreen(page)).not.toBe('VideoMessageModal')

  letGo()
  await openScreen(page, 'VideoModal', VideoModal)
  await expect(page.locator('video')).toBeVisible()
  expect(await page.evaluate(() => screenReader.names())).toContain(strings.close)
})
