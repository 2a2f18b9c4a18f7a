import { expect, type Page } from '@playwright/test'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { ANNA_ID } from '../server/testing/client'
import { getEventStream } from '../server/world/server-events'
import { openSession } from '../server/world/sessions'
import { fillInCredentials, getButton, getTab } from './page'

export { ANNA_ID }

/** Stores a session, so that the user is signed in on all pages that are opened after this call. */
export const signIn = (page: Page, { world }: BackEnd, userId = ANNA_ID) =>
  page.addInitScript((token) => localStorage.setItem('user-token', JSON.stringify(token)), openSession(world, userId))

/** Waits until the application receives server events. Call this before changes that have to arrive as events. */
export const waitForServerEvents = ({ world }: BackEnd, userId = ANNA_ID) =>
  expect.poll(() => getEventStream(world, userId).listeners.size).toBeGreaterThan(0)

/** Opens the form for e-mail address and password, from the first screen. */
export const openEmailForm = async (page: Page) => {
  await getButton(page, strings['initial-screen-sign-in']).click()
  await getButton(page, strings['initial-screen-sign-up-with-email-button-title']).click()
}

/** Signs in with the form, from the first screen. */
export const signInByForm = async (page: Page, email = 'anna@example.org') => {
  await openEmailForm(page)
  await fillInCredentials(page, email)
  await page.keyboard.press('Enter')
}

/** Opens the settings, from any tab. */
export const openSettings = async (page: Page) => {
  await getTab(page, strings.profile).click()
  await getButton(page, strings['profile-settings-title']).click()
  const sheet = page.getByRole('dialog', { name: strings['profile-settings-title'] })
  await sheet.getByRole('button', { name: strings['profile-settings-title'] }).click()
}

/** Opens the account settings, from any tab. They contain the button for signing out. */
export const openAccountSettings = async (page: Page) => {
  await openSettings(page)
  await getButton(page, strings['profile-settings-main-account']).click()
}

/** Signs out, and confirms this in the dialog. The account settings have to be open. */
export const signOut = async (page: Page) => {
  await page.getByRole('button', { name: strings['account-screen-logout-button-title'] }).click()
  await getButton(page, strings['account-action-log-out']).click()
}
