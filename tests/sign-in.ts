import type { Page } from '@playwright/test'
import type { BackEnd } from '../server/back-end'
import { ANNA } from '../server/testing/client'
import { openSession } from '../server/world/sessions'

export { ANNA }

/** The next page that opens finds a stored session, as after an earlier start. */
export const signIn = (page: Page, { world }: BackEnd, userId = ANNA) =>
  page.addInitScript((token) => localStorage.setItem('user-token', JSON.stringify(token)), openSession(world, userId))
