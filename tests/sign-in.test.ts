import type { Page } from '@playwright/test'
import { isKeyKeptAtSignOut } from '@/core/storage/storage-keys'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { signUp } from '../server/world/accounts'
import { test as base, expect } from './fixtures'
import { fillInCredentials, getButton, getHeading, getTabBarTabs } from './page'
import { ANNA_ID, openAccountSettings, openEmailForm, signInByForm, signOut } from './sign-in'

/** Fails a test if a session token was ever written to `localStorage`. */
const test = base.extend<{ noTokenInPlainStore: undefined }>({
  noTokenInPlainStore: [
    async ({ page }, use) => {
      const written: string[] = []
      const tokens: string[] = []
      page.on('response', (response) => {
        const token = response.headers()['x-token']
        if (token) tokens.push(token)
      })
      await page.exposeFunction('noteWrite', (value: string) => void written.push(value))
      await page.addInitScript(() => {
        const { setItem } = Storage.prototype
        Storage.prototype.setItem = function (key, value) {
          Reflect.get(window, 'noteWrite')(value)
          setItem.call(this, key, value)
        }
      })
      await use(undefined)
      const leaks = written.filter((value) => tokens.some((token) => value.includes(token)))
      expect(leaks).toEqual([])
    },
    { auto: true },
  ],
})

const alert = (page: Page) => page.getByRole('alertdialog')
const firstScreen = (page: Page) => getHeading(page, strings['quiz-title'])

const openSheet = async (page: Page, address = '/') => {
  await page.goto(address)
  await getButton(page, strings['initial-screen-sign-in']).click()
}
const signInAsAnna = async (page: Page) => {
  await page.goto('/')
  await signInByForm(page)
  await expect(getTabBarTabs(page)).toHaveCount(5)
}

test('a visitor can read the terms before signing in', async ({ page }) => {
  const back = getButton(page, strings['navigation-bar-back-button-accessibility-label'])
  await openSheet(page)
  await page.getByRole('link', { name: strings.terms }).press('Enter')
  await expect(page.frameLocator('iframe').getByRole('heading', { name: strings['terms-of-use'] })).toBeVisible()

  await back.click()
  await getButton(page, strings['initial-eighteen-plus']).click()
  await expect(getHeading(page, strings['eighteen-plus-screen-title'])).toBeVisible()
  await page.goBack()
  await expect(getHeading(page, strings['eighteen-plus-screen-title'])).toHaveCount(0)
})

for (const network of ['up', 'down']) {
  test(`the user stays signed out after signing out with the network ${network}`, async ({ page, context }) => {
    await signInAsAnna(page)
    await page.reload()
    await expect(getTabBarTabs(page)).toHaveCount(5)

    await openAccountSettings(page)
    await context.setOffline(network === 'down')
    await signOut(page)
    await expect(firstScreen(page)).toBeVisible()
    const keys = () => page.evaluate(() => Object.keys(localStorage))
    await expect.poll(async () => (await keys()).filter((key) => !isKeyKeptAtSignOut(key))).toEqual([])
    await context.setOffline(false)
    await page.reload()
    await expect(firstScreen(page)).toBeVisible()
    await expect(getTabBarTabs(page)).toHaveCount(0)
  })
}

test('a signed-in user can open the application without a network', async ({ page, context, backEnd }) => {
  const asked = () => backEnd.requests.find({ method: 'GET', path: '/identity' }).length
  await signInAsAnna(page)
  await page.route(/\/\/api\./, (route) => route.abort('internetdisconnected'))
  const before = asked()
  await page.reload()
  await expect(getTabBarTabs(page)).toHaveCount(5)

  await context.setOffline(true)
  await page.unrouteAll()
  await context.setOffline(false)
  await expect.poll(asked).toBe(before + 1)
  await expect(getTabBarTabs(page)).toHaveCount(5)
})

test('the application opens within ten seconds if the server doesn’t respond', async ({ page, backEnd }) => {
  await signInAsAnna(page)
  backEnd.faults.silence({ host: 'api' })
  await page.reload()
  await expect(getTabBarTabs(page)).toHaveCount(5, { timeout: 10_000 })
})

test('the user is signed out if the server refuses the session', async ({ page, backEnd }) => {
  await signInAsAnna(page)
  backEnd.faults.fail({ path: '/identity' }, 401)
  await page.reload()
  await expect(firstScreen(page)).toBeVisible()
  await expect(alert(page)).toContainText(strings['session-over'])
  await expect.poll(() => page.evaluate(() => localStorage.getItem('current-user'))).toBeNull()
})

const providers = [
  { provider: 'Apple', platform: 'ios', choice: strings['apple-oauth-button-title'] },
  { provider: 'Google', platform: 'android', choice: strings['google-oauth-button-title'] },
  { provider: 'Snapchat', platform: 'ios', choice: strings['continue-with-snapchat'] },
]
for (const { provider, platform, choice } of providers) {
  test(`the user can sign in with ${provider} after cancelled and failed attempts`, async ({ page, backEnd }) => {
    const dialog = page.getByRole('dialog', { name: `Continue with ${provider}` })
    const attempt = async (outcome: string) => {
      await getButton(page, choice).click()
      await dialog.getByRole('button', { name: outcome }).click()
    }
    await openSheet(page, `/?platform=${platform}`)
    await attempt('Cancel')
    await attempt('Let it fail')

    backEnd.faults.fail({ path: '/identity' }, 500, 1)
    await attempt('Mia')
    await expect(alert(page)).toContainText(strings['default-error-message'])
    await alert(page).getByRole('button').click()

    await attempt('Mia')
    await expect(alert(page)).toContainText(strings['sign-in-error-description'])
    await alert(page).getByRole('button').click()
    await expect(getButton(page, choice)).toHaveCount(0)

    const scheme = provider.toLowerCase()
    signUp(backEnd.world, { externalId: `${scheme}://${scheme}-mia` })
    await getButton(page, strings['initial-screen-sign-in']).click()
    await attempt('Mia')
    await expect(getButton(page, choice)).toHaveCount(0)
    await expect(firstScreen(page)).toHaveCount(0)
  })
}

test('the sign-in form shows why the user can’t sign in', async ({ page, backEnd }) => {
  const submit = getButton(page, strings['initial-screen-sign-in'])
  const error = (text: string) => page.getByRole('alert').filter({ hasText: text })
  await page.goto('/')
  await openEmailForm(page)
  await expect(submit).toBeDisabled()

  await fillInCredentials(page, 'anna', 'abc')
  await submit.click()
  await expect(error(strings['error-message-email'])).toBeVisible()
  await expect(error(strings['error-message-password'])).toBeVisible()
  expect(backEnd.requests.find({ path: '/identity' })).toEqual([])

  await fillInCredentials(page, 'anna@example.org', 'wrong')
  await expect(error(strings['error-message-email'])).toHaveCount(0)
  const password = page.getByLabel('PASSWORD', { exact: true })
  await password.press('Enter')
  await expect(error(strings['sign-in-error-incorrect-credentials'])).toBeVisible()
  await expect(password).toBeFocused()

  backEnd.faults.fail({ path: '/identity' }, 500, 1)
  await fillInCredentials(page, 'anna@example.org')
  await submit.click()
  await expect(error(strings['default-error-message'])).toBeVisible()

  await page.context().setOffline(true)
  await page.getByLabel('EMAIL', { exact: true }).fill('Anna@example.org')
  await submit.click()
  await expect(error(strings['default-error-message'])).toBeVisible()

  await page.context().setOffline(false)
  const letIn = backEnd.faults.hold({ path: '/identity' })
  await submit.click()
  await expect(error(strings['default-error-message'])).toHaveCount(0)
  await expect(submit).toBeDisabled()
  letIn()
  await expect(getTabBarTabs(page)).toHaveCount(5)
})

test('a visitor can create an account after the quiz', async ({ page, backEnd }) => {
  const submit = getButton(page, strings['initial-screen-sign-up'])
  await page.addInitScript(() => {
    if (localStorage.length === 0) localStorage.setItem('registration-step', '"ResultsLoader"')
  })
  await page.goto('/')
  await getButton(page, strings['let-s-go']).click()
  await getButton(page, strings['initial-screen-sign-up-with-email-button-title']).click()

  await fillInCredentials(page, 'anna@example.org', 'another')
  await submit.click()
  await expect(page.getByRole('alert').first()).toHaveText(strings['sign-up-error-email-already-taken'])
  await expect(page.getByRole('link', { name: strings['sign-in-forgot-password'] })).toBeVisible()
  await getButton(page, strings['navigation-bar-back-button-accessibility-label']).click()
  await getButton(page, strings['initial-screen-sign-up-with-email-button-title']).click()

  const letGo = backEnd.faults.hold({ method: 'PUT', path: '/identity' })
  await fillInCredentials(page, 'ann@example.org')
  await submit.dblclick()
  letGo()
  await expect(getTabBarTabs(page)).toHaveCount(5)
  expect(backEnd.requests.find({ method: 'PUT', path: '/identity' })).toHaveLength(2)

  await page.reload()
  await expect(getTabBarTabs(page)).toHaveCount(5)
})

const linkFor = async (page: Page, { world }: BackEnd) => {
  const field = page.getByLabel(strings.email, { exact: true })
  const send = getButton(page, strings['reset-password'])
  await page.goto('/')
  await openEmailForm(page)
  await page.getByRole('link', { name: strings['sign-in-forgot-password'] }).press('Enter')
  await field.fill('nobody@example.org')
  await send.click()
  await expect(page.getByRole('alert')).toHaveText('There is no account with this e-mail address')
  await expect(send).toBeEnabled() // the user can try again

  await field.fill('anna@example.org')
  await field.press('Enter')
  await expect(alert(page)).toContainText(strings['reset-password-alert-text'])
  await alert(page).getByRole('button').click()
  await expect(page.getByLabel('PASSWORD', { exact: true })).toBeVisible()
  return String(world.mails.at(-1)?.link)
}
const choosePassword = async (page: Page, password: string, confirmation = password) => {
  for (const [label, text] of [
    [strings['new-password'], password],
    [strings['confirm-new-password'], confirmation],
  ] as const) {
    const field = page.getByLabel(label, { exact: true })
    await field.clear()
    await field.pressSequentially(text)
  }
  await getButton(page, strings['reset-password']).click()
}

test('the user can choose a new password through a link in an e-mail', async ({ page, backEnd }) => {
  const notice = page.getByText(strings['password-changed-notification'])
  await page.goto(await linkFor(page, backEnd))
  await choosePassword(page, 'brand new', 'secret3')
  await expect(page.getByRole('alert')).toHaveText(strings['passwords-match'])

  backEnd.faults.fail({ method: 'PATCH', path: '/identity' }, 500, 1)
  await choosePassword(page, 'brand new')
  await expect(page.getByRole('alert')).toHaveText(strings['default-error-message'])

  await choosePassword(page, 'brand new')
  await expect(notice).toBeVisible()
  await expect(getTabBarTabs(page)).toHaveCount(5)
  await expect(notice).toBeVisible()
  await expect(notice).toBeHidden()
  expect(backEnd.world.users.get(ANNA_ID)?.password).toBe('brand new')
})

test('an expired password link shows an error', async ({ page, backEnd }) => {
  await page.goto('/reset-password?token=expired&email=anna%40example.org')
  await choosePassword(page, 'secret2')
  await expect(page.getByText(strings['reset-password-link-expired'])).toBeVisible()
  expect(backEnd.requests.find({ method: 'PATCH', path: '/identity' })).toEqual([])

  await getButton(page, strings['navigation-bar-back-button-accessibility-label']).click()
  await expect(firstScreen(page)).toBeVisible()
})
