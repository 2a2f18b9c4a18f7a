import type { Page } from '@playwright/test'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { ANNA } from '../server/testing/client'
import { openSession } from '../server/world/sessions'
import type { User } from '../server/world/user'
import { eventsOf, otherIdOf } from '../server/world/user-events'
import { button, fillIn } from './page'

export { ANNA }

/** What an earlier start has announced doesn't open over the test. */
const announcedTo = (user?: User) => {
  const matches = user ? eventsOf(user, 'match').map((event) => otherIdOf(user, event)) : []
  return { matches: Object.fromEntries(matches.map((id) => [id, { isModalShown: true }])), isSwipesModalShown: true }
}

/** The next page that opens finds a stored session, as after an earlier start. */
export const signIn = (page: Page, { world }: BackEnd, userId = ANNA) => {
  const stored = {
    'user-token': openSession(world, userId),
    'perfect-matches': announcedTo(world.users.get(userId)),
  }
  return page.addInitScript((values) => {
    for (const [key, value] of Object.entries(values)) localStorage.setItem(key, JSON.stringify(value))
  }, stored)
}

/** From the first screen to the form for e-mail and password. */
export const openEmailForm = async (page: Page) => {
  await button(page, strings['initial-screen-sign-in']).click()
  await button(page, strings['initial-screen-sign-up-with-email-button-title']).click()
}

/** As a visitor does it, from the first screen. */
export const signInByForm = async (page: Page, email = 'anna@example.org') => {
  await openEmailForm(page)
  await fillIn(page, email)
  await page.keyboard.press('Enter')
}
