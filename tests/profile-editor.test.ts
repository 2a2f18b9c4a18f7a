import type { Page } from '@playwright/test'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import type { User } from '../server/world/user'
import { expect, test } from './fixtures'
import { getButton, getHeading, getTab } from './page'
import { ANNA_ID, signIn } from './sign-in'

const back = (page: Page) => getButton(page, strings['navigation-bar-back-button-accessibility-label']).last()
const row = (page: Page, text: string) => page.getByRole('button', { name: text })
const save = (page: Page) => getButton(page, strings.save)
const annaOf = ({ world }: BackEnd) => world.users.get(ANNA_ID) as User

const openEditor = async (page: Page, backEnd: BackEnd, anna: Partial<User> = {}) => {
  Object.assign(annaOf(backEnd), anna)
  await signIn(page, backEnd)
  await page.goto('/')
  await getTab(page, strings.profile).click()
  await getButton(page, strings['edit-profile']).click()
  await expect(row(page, strings['my-name'])).toBeVisible()
}

test('the old name returns if the server refuses the new name', async ({ page, backEnd }) => {
  await openEditor(page, backEnd)
  await row(page, strings['my-name']).press('Enter')
  await expect(save(page)).toBeDisabled()
  await page.keyboard.press('Control+A')
  await page.keyboard.type('Al')
  await save(page).press('Enter')
  await expect(page.getByText(strings['short-text-validation-error'])).toBeVisible()

  backEnd.faults.fail({ method: 'PATCH' }, 406, 1)
  await page.getByLabel(strings['my-name'], { exact: true }).focus()
  await page.keyboard.type('exa')
  await save(page).press('Enter')
  const refusal = page.getByRole('alertdialog')
  await expect(refusal).toContainText(strings['my-name'])
  await refusal.getByRole('button').press('Enter')
  await expect(row(page, strings['my-name'])).toHaveText(`${strings['my-name']}Anna`)
})

test('new interests are sent to the server when the user leaves the screen', async ({ page, backEnd }) => {
  const interests = { path: /^\/users\/\d+\/interests$/ }
  const sent = () => backEnd.requests.find({ ...interests, method: 'PUT' }).map(({ body }) => body)
  const recover = backEnd.faults.fail({ ...interests, method: 'GET' }, 500)
  await openEditor(page, backEnd)
  await row(page, strings['my-tags']).click()
  const cars = page.getByRole('checkbox', { name: 'Cars', exact: true })
  await page.getByLabel(strings.search).fill('cAr')
  await expect(cars).toBeDisabled()
  await cars.press(' ')
  recover()
  await expect(cars).toBeEnabled()
  await cars.press(' ')
  await expect(cars).toBeChecked()
  await getButton(page, strings.close).click()
  await getButton(page, 'Travel').click()
  await back(page).click()
  await expect.poll(sent).toEqual([['Music', 'Cars']])

  await row(page, strings['my-tags']).click()
  await expect(getButton(page, 'Cars')).toBeEnabled()
  await back(page).click()
  await row(page, strings['my-tags']).click()
  await getButton(page, 'Cars').click()
  await page.evaluate(() => dispatchEvent(new Event('pagehide')))
  await expect.poll(sent).toEqual([['Music', 'Cars'], ['Music']])
})

test('a double press on the button for e-mail verification sends only one e-mail', async ({ page, backEnd }) => {
  await openEditor(page, backEnd, { tags: [] })
  await row(page, strings['verify-email']).click()
  const reminders = { method: 'POST', path: /reminders/ }
  const email = 'anna.bellini.1997@example.org'
  const verify = getButton(page, strings['email-verification-button-title'])
  await expect(verify).toBeDisabled()
  backEnd.faults.fail(reminders, 400, 1)
  await page.getByLabel(strings['email-verification-placeholder']).fill(email)
  await verify.click()
  await expect(page.getByRole('alert').filter({ hasText: /\w/ })).toBeVisible()

  const letGo = backEnd.faults.hold(reminders)
  await verify.dblclick()
  letGo()
  await expect(getHeading(page, `We've sent an email to\n${email}`)).toBeInViewport({ ratio: 1 })
  expect(backEnd.requests.find(reminders)).toHaveLength(2)
  await back(page).click()
  await expect(row(page, strings['check-email'])).toBeVisible()
})

test.describe('the profile accepts only the birthday of an adult', () => {
  const day = (years: number, days = 0) => {
    const now = new Date()
    return new Date(Date.UTC(now.getFullYear() - years, now.getMonth(), now.getDate() + days))
      .toISOString()
      .slice(0, 10)
  }
  const pick = async (page: Page, date: string) => {
    await row(page, strings['verify-age']).click()
    await page.getByLabel(strings['your-age']).fill(date)
  }

  for (const timezoneId of ['Pacific/Kiritimati', 'Pacific/Honolulu']) {
    test.describe(timezoneId, () => {
      test.use({ timezoneId })
      test('the chosen birthday is stored correctly in every time zone', async ({ page, backEnd }) => {
        await openEditor(page, backEnd, { birthday: undefined })
        await pick(page, '')
        await expect(save(page)).toBeDisabled()
        await page.getByLabel(strings['your-age']).fill('1998-03-01')
        await page.getByRole('checkbox', { name: strings['show-age-setting'] }).click()
        await save(page).click()
        await expect(row(page, strings['age-verified'])).toBeVisible()
        await expect
          .poll(() => annaOf(backEnd))
          .toMatchObject({
            birthday: '1998-03-01',
            visibility: { age: false, zodiac: true },
          })
      })
    })
  }

  test('a user is blocked permanently if the chosen birthday is less than 18 years ago', async ({ page, backEnd }) => {
    await openEditor(page, backEnd, { birthday: undefined })
    backEnd.faults.fail({ path: /tags\/scam/ }, 500, 2)
    await pick(page, day(18, 1))
    await save(page).click()
    const gate = getHeading(page, strings['eighteen-plus-screen-title'])
    await expect(gate).toBeVisible()
    await expect.poll(() => annaOf(backEnd).tags).toContain('scam')
    expect(annaOf(backEnd).birthday).toBeUndefined()
    await page.reload()
    await expect(gate).toBeVisible()
  })
})
