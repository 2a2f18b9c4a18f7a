import type { Page } from '@playwright/test'
import { strings } from '@/resources/strings'
import { expect, test } from './fixtures'
import { getUserByName } from './get-user-by-name'
import { breakRendering, getButton, getTab, getTabBarTabs } from './page'
import { ANNA_ID, signIn } from './sign-in'

const loadingScreen = (page: Page) => page.getByTestId('loading-screen')

/** Checks that the first screen for visitors is open, and that nothing covers it. */
const expectFirstScreen = async (page: Page) => {
  await getButton(page, strings['initial-screen-sign-in']).click()
  await expect(loadingScreen(page)).toBeHidden()
}

test('the loading screen is visible for at least four seconds', async ({ page }) => {
  const start = Date.now()
  await page.goto('/')
  await expect(loadingScreen(page)).toBeVisible()
  await expectFirstScreen(page)
  expect(Date.now() - start).toBeGreaterThan(4000)
})

test('the application opens if the server responds with status 500', async ({ page, backEnd }) => {
  backEnd.faults.fail({ host: 'api' }, 500)
  await page.goto('/')
  await expectFirstScreen(page)
})

test('the loading screen stays until the server has checked the stored session', async ({ page, backEnd }) => {
  const answer = backEnd.faults.fail({ host: 'api' }, 500)
  await signIn(page, backEnd)
  await page.goto('/')
  // The fourth attempt follows after six seconds. Without the stored session, the loading screen would close after
  // four.
  await expect.poll(() => backEnd.requests.find({ path: '/identity' }).length).toBeGreaterThan(3)
  await expect(loadingScreen(page)).toBeVisible()
  answer()
  await expect(getTabBarTabs(page)).toHaveCount(5)
})

test('a user who signed in with an older version stays signed in while the server fails', async ({ page, backEnd }) => {
  backEnd.faults.fail({ host: 'api' }, 500)
  await signIn(page, backEnd)
  await page.addInitScript((id) => localStorage.setItem('current-user', JSON.stringify({ user: { id } })), ANNA_ID)
  await page.goto('/')
  await expect(getTabBarTabs(page)).toHaveCount(5)
})

test('the application opens if the server never responds', async ({ page, backEnd }) => {
  backEnd.faults.silence({ host: 'api' })
  await page.goto('/')
  await expectFirstScreen(page)
})

test('the application opens if the stored data isn’t valid JSON', async ({ page }) => {
  await page.addInitScript(() => {
    for (const key of ['auth', 'current-user', 'quiz-result', 'registration-step', 'session', 'uuid', 'cofig']) {
      localStorage.setItem(key, '{"broken":')
    }
  })
  await page.goto('/')
  await expectFirstScreen(page)
})

test('the application opens if the phone’s secure storage never responds', async ({ page }) => {
  await page.addInitScript(() => {
    IDBFactory.prototype.open = () => Object.create(IDBOpenDBRequest.prototype)
  })
  await page.clock.install()
  await page.goto('/')
  await expect(loadingScreen(page)).toBeVisible()
  await page.clock.fastForward(30_000)
  await expectFirstScreen(page)
})

test('only one dialog opens after several uncaught errors', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  await page.goto('/')
  await getTab(page, 'Chats').click()
  await page.evaluate(() => {
    for (const message of ['first', 'second']) {
      setTimeout(() => {
        throw new TypeError(message)
      })
    }
  })

  const alert = page.getByRole('alertdialog', { name: strings['restart-app-alert-title'] })
  const records = () =>
    backEnd.requests.find({ host: 'logs' }).flatMap(({ body }) => (Object(body).status === 'error' ? [body] : []))
  await expect.poll(records).toHaveLength(2)
  expect(records()[0]).toEqual({
    service: 'js-exception-handler',
    message: { message: 'first', stack: expect.any(Array) },
    hostname: 'Tovra',
    status: 'error',
    appVersion: expect.any(String),
    connectionType: expect.any(String),
    connectionEffectiveType: expect.any(String),
    device: 'browser',
    os: 'ios',
    user: ANNA_ID,
    uuid: expect.stringMatching(/^[\da-f-]{36}$/),
    payload: { routeName: 'Contacts' },
  })
  await expect(alert).toHaveCount(1)

  await alert.getByRole('button', { name: 'Restart' }).click()
  await expect(alert).toHaveCount(0)
  await expect(loadingScreen(page)).toBeVisible()
})

test('a screen that fails to render doesn’t affect other screens', async ({ page, backEnd }) => {
  const ben = getUserByName(backEnd, 'Ben')
  ben.about = 'Not to be drawn'
  await breakRendering(page, ben.about)
  await signIn(page, backEnd)
  await page.goto(`/people/${ben.id}`)
  await expect(page.getByText(strings['something-went-wrong'])).toBeVisible()

  await getButton(page, strings['navigation-bar-back-button-accessibility-label']).click()
  await expect(getButton(page, strings.like)).toBeVisible()
})

test('a screen opens even if its code fails to load at first', async ({ page }) => {
  let isLost = true
  await page.route(/\/sign-in-modal-.*\.js/, (route) => (isLost ? route.abort() : route.continue()))
  await page.goto('/')
  await getButton(page, strings['initial-screen-sign-in']).click()
  await expect(page.locator('[aria-busy=true]')).toBeVisible()
  isLost = false
  await expect(getButton(page, strings['initial-screen-sign-up-with-email-button-title'])).toBeVisible()
})
