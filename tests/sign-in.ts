import { expect, type Page } from '@playwright/test'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { ANNA_ID } from '../server/testing/client'
import { getEventStream } from '../server/world/server-events'
import { openSession } from '../server/world/sessions'
import { fillInCredentials, getButton, getTab } from './page'

export { ANNA_ID }

/** The next page that opens finds a stored session, as after an earlier start. */
export const signIn = (page: Page, { world }: BackEnd, userId = ANNA_ID) =>
  page.addInitScript((token) => localStorage.setItem('user-token', JSON.stringify(token)), openSession(world, userId))

/** What happens from here on is news to the application; what was before it has read. */
export const waitForServerEvents = ({ world }: BackEnd, userId = ANNA_ID) =>
  expect.poll(() => getEventStream(world, userId).listeners.size).toBeGreaterThan(0)

/** From the first screen to the form for e-mail and password. */
export const openEmailForm = async (page: Page) => {
  await getButton(page, strings['initial-screen-sign-in']).click()
  await getButton(page, strings['initial-screen-sign-up-with-email-button-title']).click()
}

/** As a visitor does it, from the first screen. */
export const signInByForm = async (page: Page, email = 'anna@example.org') => {
  await openEmailForm(page)
  await fillInCredentials(page, email)
  await page.keyboard.press('Enter')
}

/** From any of the tabs. */
export const openSettings = async (page: Page) => {
  await getTab(page, strings.profile).click()
  await getButton(page, strings['profile-settings-title']).click()
  const sheet = page.getByRole('dialog', { name: strings['profile-settings-title'] })
  await sheet.getByRole('button', { name: strings['profile-settings-title'] }).click()
}

/** The page with the way out. */
export const openAccountSettings = async (page: Page) => {
  await openSettings(page)
  await getButton(page, strings['profile-settings-main-account']).click()
}

/** On the page with the way out, which asks first. */
export const signOut = async (page: Page) => {
  await page.getByRole('button', { name: strings['account-screen-logout-button-title'] }).click()
  await getButton(page, strings['account-action-log-out']).click()
}
