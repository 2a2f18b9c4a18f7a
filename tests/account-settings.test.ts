import type { Page } from '@playwright/test'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { expect, test } from './fixtures'
import { getButton, getHeading } from './page'
import { ANNA_ID, openAccountSettings, signIn } from './sign-in'

const identity = { method: 'PATCH', path: '/identity' }
const subscriptions = { method: 'PATCH', path: /^\/notifications\/subscriptions/ }
const sent = (backEnd: BackEnd, match: typeof identity | typeof subscriptions) =>
  backEnd.requests.find(match).map(({ body }) => body)

const row = (page: Page, text: string) => page.getByRole('button', { name: text })
const save = (page: Page) => getButton(page, 'Save')

/** Presses the error mark of the field, and expects a dialog with this message. */
const expectError = async (page: Page, message: string) => {
  await getButton(page, message).click()
  await expect(page.getByRole('alertdialog')).toContainText(message)
  await getButton(page, strings.ok).click()
}

const openPage = async (page: Page, backEnd: BackEnd, text: string) => {
  await signIn(page, backEnd)
  await page.goto('/')
  await openAccountSettings(page)
  await row(page, text).click()
}

test('the user can change the e-mail address to an unused one', async ({ page, backEnd }) => {
  await openPage(page, backEnd, strings['profile-settings-main-edit-email'])
  const field = page.getByLabel(strings['recover-password-title'], { exact: true })
  await expect(field).toHaveValue('anna@example.org')
  await expect(save(page)).toBeDisabled()

  await field.fill('anna@')
  await save(page).click()
  await expectError(page, strings['change-email-invalid-error-message'])
  await expect(save(page)).toBeDisabled()
  await page.keyboard.type('example.org')
  await save(page).click()
  await expect(field).toBeHidden()
  expect(sent(backEnd, identity)).toEqual([])

  await row(page, strings['profile-settings-main-edit-email']).click()
  await field.fill('newcomer@example.org')
  for (const _ of ['first', 'second']) {
    await save(page).click()
    await expectError(page, strings['change-email-already-take-error-message'])
  }
  await getButton(page, strings.cancel).click()
  await row(page, strings['profile-settings-main-edit-email']).click()
  await field.fill(' anna@example.com ')
  await expect(page.getByRole('alert').filter({ hasText: '!' })).toBeHidden()
  await save(page).dblclick()
  await expect(field).toBeHidden()
  expect(backEnd.world.users.get(ANNA_ID)?.email).toBe('anna@example.com')
  expect(sent(backEnd, identity)).toHaveLength(3)
})

test('the user can send a new password again after an error', async ({ page, backEnd }) => {
  await openPage(page, backEnd, strings['profile-settings-main-edit-password'])
  const field = page.getByLabel(strings['new-password'], { exact: true })
  await expect(field).toBeFocused()
  await expect(save(page)).toBeDisabled()
  await page.keyboard.type(' abc ')
  await save(page).click()
  await expectError(page, strings['change-password-invalid-error-message'])
  await field.fill('abcd🦊')
  await save(page).click()
  await expectError(page, strings['error-message-password'])

  backEnd.faults.fail(identity, 500, 1)
  await field.fill(' abcd ')
  await page.keyboard.press('Enter')
  await expectError(page, strings['default-error-message'])
  await page.keyboard.press('Enter')
  await expect(field).toBeHidden()
  expect(sent(backEnd, identity)).toEqual([{ password: 'abcd' }, { password: 'abcd' }])
})

test('a notification switch moves back if the server refuses the change', async ({ page, backEnd }) => {
  await openPage(page, backEnd, strings['profile-settings-main-edit-notifications'])
  const likes = page.getByRole('switch', { name: strings.likes })
  const matches = page.getByRole('switch', { name: strings.matches })
  await expect(likes).toBeChecked()

  backEnd.faults.fail(subscriptions, 500, 1)
  await likes.click()
  await expect.poll(() => sent(backEnd, subscriptions)).toEqual([{ 'like-user': 0, 'likes-user-digest': 0 }])
  await expect(likes).toBeChecked()

  await matches.press(' ')
  await expect(matches).not.toBeChecked()
  await expect.poll(() => backEnd.world.users.get(ANNA_ID)?.subscriptions).toMatchObject({ match: 0, 'like-user': 1 })
  expect(sent(backEnd, subscriptions).slice(1)).toEqual([{ match: 0 }])

  await page.reload()
  const recover = backEnd.faults.fail({ ...subscriptions, method: 'GET' }, 500)
  await openAccountSettings(page)
  await row(page, strings['profile-settings-main-edit-notifications']).click()
  await expect(page.getByText(strings['notification-settings-unread'])).toBeVisible()
  // Simulates a change of the settings on another phone.
  Object.assign(backEnd.world.users.get(ANNA_ID)?.subscriptions ?? {}, { 'gm-message': 0, 'gm-shuffled': 0 })
  Object.assign(backEnd.world.users.get(ANNA_ID)?.subscriptions ?? {}, { 'gm-message-digest': 0 })
  recover()
  await getButton(page, strings['try-again-button']).click()
  await expect(page.getByRole('switch', { name: strings['group-messages'] })).not.toBeChecked()
  await expect(matches).not.toBeChecked()
  await expect(likes).toBeChecked()
  await expect(getHeading(page, strings['profile-settings-main-edit-notifications'])).toBeVisible()
})
