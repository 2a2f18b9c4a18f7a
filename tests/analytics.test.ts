import type { Page } from '@playwright/test'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { expect, test } from './fixtures'
import { getButton, getTab } from './page'
import { ANNA_ID, signIn, signInByForm, waitForServerEvents } from './sign-in'

/** The calls to native libraries. The web build has no such libraries, and only records the calls. */
const callsOf = async (page: Page, ...ports: string[]) =>
  (await page.evaluate(() => globalThis.tovraCalls ?? [])).filter(({ port }) => ports.includes(port))

const changesOf = async (page: Page, port: string) =>
  (await callsOf(page, port)).map(({ values }) => values[0]).filter((value, index, all) => value !== all[index - 1])

/** The analytics events as short texts: the name and the visited screen. A visitor's events begin with "?". */
const told = ({ world }: BackEnd) =>
  world.annals.map(({ event, userId, fields }) => {
    const { event: visitorsEvent, visitedScreen } = Object(fields)
    return [userId ? event : `? ${visitorsEvent}`, visitedScreen].filter(Boolean).join(' ')
  })

test('analytics receives the launch, the sign-in and the visited screens in order', async ({ page, backEnd }) => {
  backEnd.world.users.get(ANNA_ID)?.events.clear() // otherwise, analytics would also receive an event about a banner
  await page.goto('/')
  await signInByForm(page)
  await getTab(page, 'Chats').click()
  await getTab(page, 'Chats').click()
  // Ignores this event, because it can be tracked at any time.
  const isAboutVisit = (record: string) => record !== 'enable-notifications'
  await expect.poll(() => told(backEnd).filter(isAboutVisit).at(-1)).toBe('page-view Contacts')

  expect(told(backEnd).filter(isAboutVisit)).toEqual([
    '? page-view SignInModal',
    '? page-view EmailSignIn',
    'totem-progress-bars-state',
    'app-open',
    'sign-in',
    'page-view Swipes',
    'page-view Contacts',
  ])

  expect(await changesOf(page, 'status-bar')).toEqual(['dark', 'light', 'dark'])
  expect(await changesOf(page, 'navigation-bar')).toEqual(['light', 'dark'])
})

test('the token and e-mail address in a link aren’t sent to analytics', async ({ page, backEnd }) => {
  await page.goto('/reset-password?token=the-secret&email=anna%40example.org')
  await expect.poll(() => told(backEnd)).toEqual(['? page-view PasswordReset'])
  const [record] = backEnd.world.annals
  expect(record?.event).toBe(await page.evaluate(() => JSON.parse(localStorage.getItem('uuid') ?? '')))
  expect(JSON.stringify(record)).not.toMatch(/secret|anna/)
})

test('no advertising library is called if the user declines tracking', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  await page.goto('/?tracking=ask')
  await getButton(page, 'Ask App Not to Track').click()
  await expect.poll(() => told(backEnd)).toContain('ad_tracking_system_request_decline')
  await getTab(page, 'Chats').click()
  await page.waitForTimeout(6000) // waits until the advertising SDK would have started
  expect(await callsOf(page, 'attribution', 'advertising')).toEqual([])
})

const pagesOf = (backEnd: BackEnd) => told(backEnd).filter((record) => record.startsWith('page-view'))

test('the quiz opens at launch for a signed-in user without a totem', async ({ page, backEnd }) => {
  Object.assign(backEnd.world.users.get(ANNA_ID) ?? {}, { totem: undefined })
  await signIn(page, backEnd)
  await page.goto('/')
  await expect.poll(() => pagesOf(backEnd).at(-1)).toBe('page-view WelcomeApp')
})

test('an underage user is blocked until the server removes the block', async ({ page, backEnd }) => {
  Object.assign(backEnd.world.users.get(ANNA_ID) ?? {}, { tags: ['scam'] })
  await signIn(page, backEnd)
  await page.addInitScript(() => localStorage.setItem('blocked-by-age', 'true'))
  await page.goto('/')
  const notice = page.getByRole('heading', { name: strings['eighteen-plus-screen-title'] })
  await expect(notice).toBeVisible()

  await waitForServerEvents(backEnd)
  backEnd.send(ANNA_ID, {
    label: 'event.users.tags.unset',
    payload: { 'holder-id': ANNA_ID, 'user-id': ANNA_ID, tag: 'scam' },
  })
  await expect(notice).toBeHidden()
  await expect(getTab(page, 'Chats')).toBeVisible()
})
