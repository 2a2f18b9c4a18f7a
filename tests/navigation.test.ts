import type { Request } from '@playwright/test'
import { TotemType } from '@/core/enums'
import { strings } from '@/resources/strings'
import { expect, test } from './fixtures'
import { getButton, getHeading, getTab } from './page'
import { ANNA_ID, openAccountSettings, signIn, signInByForm, signOut } from './sign-in'

test('the browser’s back button leads from a linked screen to the feed', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  await page.goto('/people/20000000041')
  await expect(page.getByText('Nina').first()).toBeVisible()
  await expect(page).toHaveURL('/')
  await expect(getTab(page, 'Friends')).toHaveCount(0)

  const feed = getButton(page, strings.like)
  await page.goBack()
  await expect(feed).toBeVisible()

  await getTab(page, 'Chats').click()
  await expect(page.getByRole('button', { name: /^Matches/ })).toBeVisible()
  await page.goBack()
  await expect(feed).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL('about:blank')
})

test('the token of a password link disappears from the address bar', async ({ page }) => {
  await page.goto('/reset-password?token=abc&email=anna%40example.org')
  const form = page.getByText(strings['set-new-password'])
  await expect(form).toBeVisible()
  await expect(page).toHaveURL('/')

  await page.goBack()
  await expect(form).toHaveCount(0)
  await expect(page).toHaveURL('/')
})

test('the tab bar is visible only on the first screens of the tabs', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  const friends = page.getByRole('tab', { name: 'Friends', includeHidden: true })

  await page.goto('/match/20000000041')
  await expect(getHeading(page, strings['match-congratulations-title'])).toBeVisible()
  await expect(friends).not.toBeInViewport()
  await friends.focus() // simulates the Tab key, which must not reach the hidden tab bar
  await expect(friends).not.toBeFocused()
  await page.goBack()
  await expect(friends).toBeInViewport()

  await page.goto('/likes')
  await expect(page.getByRole('button', { name: /^Robin/ })).toBeVisible()
  await expect(friends).not.toBeInViewport()

  await page.goBack()
  await getTab(page, 'Chats').click()
  await page.getByRole('button', { name: /^Likes/ }).click()
  await expect(page.getByRole('button', { name: /^Robin/ })).toBeVisible()
  await expect(friends).toBeInViewport()
})

test('screens open without an animation if the phone is set to reduce motion', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await page.goto('/')
  await getButton(page, strings['initial-screen-sign-in']).click()
  const choice = getButton(page, strings['initial-screen-sign-up-with-email-button-title'])
  const place = await choice.boundingBox()
  await page.waitForTimeout(500)
  expect(await choice.boundingBox()).toEqual(place)
})

test('late responses for the previous user don’t change the next user’s totem or photo', async ({ page, backEnd }) => {
  const [anna, nina] = [new RegExp(ANNA_ID), backEnd.world.users.get('20000000041')]
  const look = { skinId: null, eyeId: null, skinToneId: null, accessoryId: null, roomId: null }
  if (nina) nina.totem = { id: TotemType.Woffy, ...look }
  const aboutAnna: Request[] = []
  page.on('request', (request) => void (anna.test(request.url()) && aboutAnna.push(request)))
  const answer = backEnd.faults.hold({ path: anna })

  await signIn(page, backEnd)
  await page.goto('/')
  await openAccountSettings(page)
  await signOut(page)
  await signInByForm(page, 'newcomer@example.org')

  const pictures = page.getByRole('tablist').locator('img[src^="http"]')
  await expect(pictures).toHaveAttribute('src', /wolf/)
  expect(aboutAnna).not.toHaveLength(0)
  answer()
  await Promise.all(aboutAnna.map((request) => request.response()))
  await expect(pictures).toHaveAttribute('src', /wolf/)
})
