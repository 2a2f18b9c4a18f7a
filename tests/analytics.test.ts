import type { Page } from '@playwright/test'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { expect, test } from './fixtures'
import { getButton, getTab } from './page'
import { ANNA_ID, signIn, signInByForm, waitForServerEvents } from './sign-in'

/** What the application told a platform's kit; phones would have passed it on. */
const callsOf = async (page: Page, ...ports: string[]) =>
  (await page.evaluate(() => globalThis.tovraCalls ?? [])).filter(({ port }) => ports.includes(port))

const changesOf = async (page: Page, port: string) =>
  (await callsOf(page, port)).map(({ values }) => values[0]).filter((value, index, all) => value !== all[index - 1])

/** The records in short: the event, the screen gone to, and "?" for those of a visitor. */
const told = ({ world }: BackEnd) =>
  world.annals.map(({ event, userId, fields }) => {
    const { event: visitorsEvent, visitedScreen } = Object(fields)
    return [userId ? event : `? ${visitorsEvent}`, visitedScreen].filter(Boolean).join(' ')
  })

test('tells the back end of a visit, in order and once', async ({ page, backEnd }) => {
  backEnd.world.users.get(ANNA_ID)?.events.clear() // or the banner of the stars would report itself in between
  await page.goto('/')
  await signInByForm(page)
  await getTab(page, 'Chats').click()
  await getTab(page, 'Chats').click()
  const isAboutVisit = (record: string) => record !== 'enable-notifications' // comes whenever the phone has answered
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

test('tells of a visitor who comes by a link, without what the link holds', async ({ page, backEnd }) => {
  await page.goto('/reset-password?token=the-secret&email=anna%40example.org')
  await expect.poll(() => told(backEnd)).toEqual(['? page-view PasswordReset'])
  const [record] = backEnd.world.annals
  expect(record?.event).toBe(await page.evaluate(() => JSON.parse(localStorage.getItem('uuid') ?? '')))
  expect(JSON.stringify(record)).not.toMatch(/secret|anna/)
})

test('tells nobody else of somebody who doesn’t want to be tracked', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  await page.goto('/?tracking=ask')
  await getButton(page, 'Ask App Not to Track').click()
  await expect.poll(() => told(backEnd)).toContain('ad_tracking_system_request_decline')
  await getTab(page, 'Chats').click()
  await page.waitForTimeout(6000) // the advertising kit starts late
  expect(await callsOf(page, 'attribution', 'advertising')).toEqual([])
})

const pagesOf = (backEnd: BackEnd) => told(backEnd).filter((record) => record.startsWith('page-view'))

test('leads somebody who has no totem to the quiz', async ({ page, backEnd }) => {
  Object.assign(backEnd.world.users.get(ANNA_ID) ?? {}, { totem: undefined })
  await signIn(page, backEnd)
  await page.goto('/')
  await expect.poll(() => pagesOf(backEnd).at(-1)).toBe('page-view WelcomeApp')
})

test('holds somebody under age until the back end lifts the block', async ({ page, backEnd }) => {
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
