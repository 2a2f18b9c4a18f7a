import type { Page } from '@playwright/test'
import type { BackEnd } from '../server/back-end'
import { openSession } from '../server/world/sessions'

/** The settled user of the default scenario. */
export const ANNA = '20000000042'

/** The next page that opens finds a stored session, as after an earlier start. */
export const signIn = (page: Page, { world }: BackEnd, userId = ANNA) =>
  page.addInitScript((token) => localStorage.setItem('user-token', JSON.stringify(token)), openSession(world, userId))
