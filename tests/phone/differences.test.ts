import { strings } from '@/resources/strings'
import { postMessage } from '../../server/world/chat'
import { addGroupMessage } from '../../server/world/groups'
import { expectMessagesStayInPlace } from '../expect-messages-stay-in-place'
import { expect, test } from '../fixtures'
import { getUserByName } from '../get-user-by-name'
import { flick, getButton } from '../page'
import { signIn } from '../sign-in'
import { createScreenParameters } from './parameters'
import { configurePhone, findApplicationErrors, findTab, getFocusedScreen, openScreen, startApplication } from './phone'

test('each button in the tab bar opens its tab', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  await startApplication(page)
  for (const name of [strings.shop, strings.friends, strings.totem, strings.chats, strings.profile]) {
    const item = findTab(page, name)
    await item.click()
    await expect(item).toHaveAttribute('aria-selected', 'true')
    const { x = 0, width = 0 } = (await item.boundingBox()) ?? {}
    expect(x).toBeGreaterThan(0.09 * 390 - 1)
    expect(x + width).toBeLessThan(0.91 * 390 + 1)
  }
  expect(await findApplicationErrors(page)).toEqual([])
})

test('new messages in a chat stay visible, and the screen reader announces them', async ({ page, backEnd }, {
  project,
}) => {
  const [anna, ben] = [getUserByName(backEnd, 'Anna'), getUserByName(backEnd, 'Ben')]
  await signIn(page, backEnd)
  await startApplication(page)
  await openScreen(page, 'Chat', { userId: ben.id })
  const first = page.getByText('So, which lasagna are you?', { exact: true })
  await expect(first).toBeInViewport()
  const date = await page.getByText(/^\d\d \w+, \d\d:\d\d$/).boundingBox()
  expect(date?.y).toBeLessThan((await first.boundingBox())?.y ?? 0)
  const own = page.getByRole('article').filter({ has: page.getByLabel(strings.you) })
  await expect(own).toHaveText([/^What are you cooking/, /^The corner piece/])
  await expect(own.first()).toHaveAccessibleDescription(project.name === 'android' ? /^\d\d:\d\d$/ : '')

  for (let line = 1; line <= 20; line++) {
    postMessage(backEnd.world, ben, anna, { tag: `${ben.id}_line${line}`, text: `Line ${line}` })
  }
  // Ignores hidden texts, because the hidden list of chats also contains this text.
  const newest = page.getByText('Line 20', { exact: true }).filter({ visible: true })
  await expect(newest).toBeInViewport({ ratio: 1 })
  await flick(page, { x: 190, y: 200 }, { y: 500 })
  await expect(first).toBeInViewport()
  await expect(page.getByRole('status', { name: /Line 20$/ })).toBeAttached()

  await startApplication(page) // starts the application again, which then loads the messages from the phone's storage
  await openScreen(page, 'Chat', { userId: ben.id })
  await expect(newest).toBeInViewport({ ratio: 1 })
})

test('a chat scrolls down when the user sends a message', async ({ page, backEnd }) => {
  const [anna, ben] = [getUserByName(backEnd, 'Anna'), getUserByName(backEnd, 'Ben')]
  for (let line = 1; line <= 250; line++) {
    postMessage(backEnd.world, ben, anna, { tag: `${ben.id}_line${line}`, text: `Line ${line}` })
  }
  await signIn(page, backEnd)
  await startApplication(page)
  await openScreen(page, 'Chat', { userId: ben.id })
  await expectMessagesStayInPlace(page, backEnd)
  backEnd.faults.clear()
  const message = (text: string) => page.getByRole('article').filter({ hasText: text })
  const write = async (text: string) => {
    await page.getByPlaceholder(strings['type-here']).click()
    await page.keyboard.type(text)
    await getButton(page, strings['send-message']).click()
  }
  await page.mouse.move(190, 300)
  await expect(async () => {
    await page.mouse.wheel(0, -1500)
    await expect(message('Line 50')).toBeInViewport({ timeout: 300 })
  }).toPass()
  await write('From above')
  await expect(message('From above')).toBeInViewport({ ratio: 1 })

  const posting = { method: 'POST', path: /^\/dialogs\/messages/ }
  backEnd.faults.fail(posting, 500, 1)
  await write('Lost')
  await expect(getButton(page, strings.resend)).toBeVisible()
  backEnd.faults.delay(posting, 1500) // delays the response until the list has stopped moving
  await write('After it')
  await expect(page.getByRole('article').first()).toContainText('Lost') // delivered messages are above failed ones
  await expect(message('Lost')).toBeInViewport({ ratio: 1 })
  await expect(message('After it')).toBeInViewport({ ratio: 1 })
})

test('a press on the cross icon closes a popup above the feed', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  await startApplication(page)
  await openScreen(page, 'LevelDescriptionModal', createScreenParameters(backEnd).LevelDescriptionModal)
  const press = async () => {
    const { x = 0, y = 0 } = (await page.getByRole('dialog').locator('.RCTImageView').last().boundingBox()) ?? {}
    await page.touchscreen.tap(x + 7, y + 7)
    return getFocusedScreen(page)
  }
  await expect.poll(press).toBe('Swipes')
})

test('the button to reset a password is directly above the keyboard', async ({ page }) => {
  await startApplication(page)
  await openScreen(page, 'EmailSignIn')
  await page.getByLabel('EMAIL', { exact: true }).click()
  await page.keyboard.type('anna@example.org')
  await page.getByLabel('PASSWORD', { exact: true }).click()
  await page.keyboard.type('secret2')
  await page.keyboard.press('Enter')
  await expect(page.getByRole('status', { name: strings['sign-in-error-incorrect-credentials'] })).toBeAttached()
  await page.getByLabel('EMAIL', { exact: true }).click()
  await page.getByText(strings['sign-in-forgot-password']).click()
  const reset = getButton(page, strings['reset-password'])
  const { y = 0 } = (await page.locator('#keyboard').boundingBox()) ?? {}
  await expect.poll(async () => (await reset.boundingBox())?.y).toBe(y - 24 - 56)
})

for (const viewport of [
  { width: 320, height: 568 },
  { width: 375, height: 812 },
]) {
  test(`the keyboard doesn’t cover the message field if the screen is ${viewport.height} points high`, async ({
    page,
    backEnd,
  }) => {
    await page.setViewportSize(viewport)
    await configurePhone(page, { hasNotch: viewport.height > 800 })
    await signIn(page, backEnd)
    await startApplication(page)
    await openScreen(page, 'MatchCongratulationsDeeplinkModal', { attendeeId: getUserByName(backEnd, 'Ben').id })
    const field = page.getByPlaceholder(strings['say-hi'])
    await field.click()
    const { y = 0 } = (await page.locator('#keyboard').boundingBox()) ?? {}
    await expect.poll(async () => (await field.boundingBox())?.y).toBeLessThan(y - 48)
  })
}

test('the names of opposite traits don’t overlap if the font size is doubled', async ({ page, backEnd }) => {
  await configurePhone(page, { fontScale: 2 })
  await signIn(page, backEnd)
  await startApplication(page)
  await openScreen(page, 'TotemDescription', { totemId: 'kittysu' })
  const { y = 0, height = 0 } = (await page.getByText(/^judging$/i).boundingBox()) ?? {}
  const opposite = await page.getByText(/^prospecting$/i).boundingBox()
  expect(opposite?.y).toBeGreaterThanOrEqual(y + height)
})

test('an open chat fits the new width after the user has folded the phone', async ({ page, backEnd }) => {
  await page.setViewportSize({ width: 690, height: 830 })
  await signIn(page, backEnd)
  await page.goto(`/dialogs/${getUserByName(backEnd, 'Ben').id}`)
  await expect.poll(() => getFocusedScreen(page)).toBe('Chat')
  const [group] = backEnd.world.groups.values()
  if (!group) throw new Error('The world has changed')
  // The list of chats also opens groups with `needInitialRequest: false`.
  await openScreen(page, 'GroupChat', { groupId: group._id, needInitialRequest: false })
  const starting = page.waitForEvent('load')
  await page.setViewportSize({ width: 370, height: 830 })
  await starting
  addGroupMessage(backEnd.world, group, { text: 'Written meanwhile', senderId: getUserByName(backEnd, 'Ben').id })
  await expect(page.getByRole('article').filter({ hasText: 'Written meanwhile' })).toBeInViewport()
  await getButton(page, strings['navigation-bar-back-button-accessibility-label']).click()
  await expect(findTab(page, strings.profile)).toBeInViewport({ ratio: 1 })
})

test('each press on the back key closes only one thing, such as the keyboard', async ({ page, backEnd }, {
  project,
}) => {
  test.skip(project.name !== 'android', 'iPhones have none')
  await configurePhone(page, { hasButtons: true })
  await signIn(page, backEnd)
  await startApplication(page)
  const backKey = page.locator('#back-key')
  await openScreen(page, 'Chat', { userId: getUserByName(backEnd, 'Ben').id })
  await page.getByPlaceholder(strings['type-here']).click()
  const keyboard = page.locator('#keyboard')
  await expect(keyboard).toBeVisible()

  await backKey.click()
  await expect(keyboard).toBeHidden()
  await getButton(page, strings['open-panel']).click()
  const stickers = page.getByRole('tab', { name: strings['rainbow-stickers'] })
  await expect(stickers).toBeInViewport()
  await backKey.click()
  await expect(stickers).toHaveCount(0)
  expect(await getFocusedScreen(page)).toBe('Chat')

  await backKey.click()
  await expect.poll(() => getFocusedScreen(page)).toBe('Swipes')

  await backKey.click()
  await expect(page.locator('#home')).toBeVisible()
})

test('a long sheet fits on a small phone, even if the keyboard was open before', async ({ page, backEnd }) => {
  await page.setViewportSize({ width: 360, height: 640 })
  await signIn(page, backEnd)
  await startApplication(page)
  await openScreen(page, 'GroupChat', createScreenParameters(backEnd).GroupChat)
  await page.getByLabel(strings['type-here']).click()
  await expect(page.locator('#keyboard')).toBeInViewport()
  await page.getByRole('article').last().click({ delay: 700 })
  await expect(page.getByRole('dialog').getByText(strings['report-message-title'])).toBeInViewport({ ratio: 1 })
})

test('the system’s navigation buttons are dark while a sheet is open', async ({ page, backEnd }, { project }) => {
  test.skip(project.name !== 'android', 'iPhones have none')
  await configurePhone(page, { hasButtons: true })
  await signIn(page, backEnd)
  await startApplication(page)
  await openScreen(page, 'Profile', { userId: getUserByName(backEnd, 'Ben').id })
  await getButton(page, strings.report).click()
  await expect(page.getByRole('dialog')).toBeVisible()
  await expect(page.locator('body')).toHaveAttribute('data-buttons', 'dark')
  await page.locator('#back-key').click()
  await expect(page.locator('body')).toHaveAttribute('data-buttons', 'light')
})

test('the status bar doesn’t cover the screens after a launch in the background', async ({ page, backEnd }, {
  project,
}) => {
  test.skip(project.name !== 'android', 'iPhones run no script then')
  await configurePhone(page, { isClosed: true })
  await signIn(page, backEnd)
  await page.goto('/')
  await expect.poll(() => backEnd.requests.find({ path: '/identity' })).not.toEqual([])
  await page.waitForTimeout(2000) // waits until all requests of the launch are done
  await page.locator('#home').click()
  await expect.poll(() => getFocusedScreen(page)).toBe('Swipes')

  await openScreen(page, 'AccountSettings')
  const { y = 0 } =
    (await getButton(page, strings['navigation-bar-back-button-accessibility-label']).boundingBox()) ?? {}
  expect(y).toBeGreaterThan(24)
})

test('an open chat shows the new times after the time zone has changed', async ({ page, backEnd }) => {
  const system = await page.context().newCDPSession(page)
  await system.send('Emulation.setTimezoneOverride', { timezoneId: 'Asia/Tokyo' })
  await signIn(page, backEnd)
  await startApplication(page)
  await openScreen(page, 'Chat', { userId: getUserByName(backEnd, 'Ben').id })
  const time = page.getByText(/^\d\d \w+, \d\d:\d\d$/)
  const before = await time.innerText()
  await page.waitForTimeout(2000) // waits until other causes for rendering the messages are over

  await page.locator('#home-key').dispatchEvent('click')
  await system.send('Emulation.setTimezoneOverride', { timezoneId: 'Asia/Kolkata' })
  await page.locator('#home').click()
  await expect(time).not.toHaveText(before)
})

test('a link to a friend’s profile opens in the application, not in the browser', async ({ page, backEnd }) => {
  const [anna, ben, mateo] = [
    getUserByName(backEnd, 'Anna'),
    getUserByName(backEnd, 'Ben'),
    getUserByName(backEnd, 'Mateo'),
  ]
  const link = `http://www.${backEnd.domain}/?userId=${mateo.id}`
  postMessage(backEnd.world, ben, anna, { tag: `${ben.id}_link`, text: link })
  await signIn(page, backEnd)
  await startApplication(page)
  await openScreen(page, 'Chat', { userId: ben.id })
  await page.getByText(link, { exact: true }).last().click()
  await expect.poll(() => getFocusedScreen(page)).toBe('Profile')
})

test('the application doesn’t ask again after the user has allowed notifications', async ({ page, backEnd }, {
  project,
}) => {
  await configurePhone(page, { notifications: 'undecided' })
  await signIn(page, backEnd)
  await startApplication(page)
  if (project.name === 'android') await expect.poll(() => getFocusedScreen(page)).toBe('TurnOnNotifications')
  await getButton(page, 'Allow').click()
  await expect.poll(() => getFocusedScreen(page)).toBe('Swipes')
  await openScreen(page, 'Contacts')
  await expect(page.getByText('WEEKEND PLANS')).toBeVisible()
  await expect(page.getByText(strings['enable-notifications'])).toHaveCount(0)
})

test('a user who has refused notifications can turn them on later', async ({ page, backEnd }, { project }) => {
  await configurePhone(page, { notifications: 'refused' })
  await signIn(page, backEnd)
  await startApplication(page)
  if (project.name === 'android') {
    await getButton(page, strings['notifications-turn-on'].toUpperCase()).click()
    await getButton(page, 'Off').click()
    await expect.poll(() => getFocusedScreen(page)).toBe('Swipes')
  }
  await openScreen(page, 'Contacts')
  const panel = page.getByRole('button').filter({ hasText: strings['enable-notifications'] })
  await panel.click()
  await getButton(page, 'On').click()
  await expect(panel).toHaveCount(0)
})

test('on iPhones, the 3D totem is larger on its tab than in the tab bar', async ({ page, backEnd }, { project }) => {
  test.skip(project.name !== 'ios', 'only iPhones have the 3D engine')
  await configurePhone(page, { has3d: true })
  await signIn(page, backEnd)
  await startApplication(page)
  const totem = page.getByTestId(/^totem /)
  const place = async () => {
    const { x = 0, y = 0, width = 0, height = 0 } = (await totem.boundingBox()) ?? {}
    return { isInMiddle: Math.abs(x + width / 2 - 195) < 2, isInBar: y > 650, isLarge: height > 200 }
  }
  await expect.poll(place).toEqual({ isInMiddle: true, isInBar: true, isLarge: false })
  await findTab(page, strings.totem).click()
  await expect.poll(place).toEqual({ isInMiddle: true, isInBar: false, isLarge: true })
  expect(await findApplicationErrors(page)).toEqual([])
})
