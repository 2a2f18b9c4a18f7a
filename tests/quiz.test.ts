import type { Page } from '@playwright/test'
import { totemKinds } from '@/resources/catalogues/totem-kinds'
import { strings } from '@/resources/strings'
import { expect, test } from './fixtures'
import { getUserByName } from './get-user-by-name'
import { fillInCredentials, getButton, getHeading, getTabBarTabs } from './page'
import { signInByForm } from './sign-in'

const question = (page: Page, name: string | RegExp) => page.getByRole('heading', { name })
const inFront = (page: Page, name: string | RegExp) => expect(page.getByRole('group', { name })).toBeFocused()
const answer = (page: Page, id: number) => page.getByTestId(`answer-${id}`)
const next = (page: Page) => getButton(page, strings.next)
const back = (page: Page) => getButton(page, strings['navigation-bar-back-button-accessibility-label'])

/** Answers all questions after the first one with a slider, and closes the results. */
const answerRest = async (page: Page) => {
  for (const id of [51, 62, 73, 84]) await answer(page, id).click()
  await next(page).click()
  await getButton(page, strings.yes).click()
  await answer(page, 111).click()
  await answer(page, 125).click()
  await next(page).click()
  for (const id of [136, 143]) await answer(page, id).click()
  await getButton(page, strings['let-s-go']).click()
}

test('the quiz leads a visitor from the first screen to a new account with a totem', async ({ page, backEnd }) => {
  test.slow() // allows more time, because this test answers the whole quiz
  await page.goto('/')
  await next(page).click()
  await expect(next(page)).toBeDisabled()
  await page.getByRole('textbox').fill('Al')
  await next(page).click()
  await expect(page.getByRole('alert')).toContainText(strings['short-text-validation-error'])
  await page.getByRole('textbox').fill('Juniper')
  await expect(page.getByRole('alert')).toBeHidden()
  await next(page).click()

  await expect(next(page)).toBeDisabled()
  await page.getByRole('checkbox', { name: 'they' }).click()
  await page.getByRole('checkbox', { name: 'she' }).click()
  await next(page).click()

  await answer(page, 12).dblclick() // the second press must not answer the next question
  await expect(question(page, /movie/)).toBeVisible()
  await answer(page, 21).click()
  await answer(page, 33).click()
  await answer(page, 31).click()
  await next(page).click()
  await expect(page.getByRole('slider')).toBeVisible()

  await page.reload()
  await expect(page.getByRole('slider')).toHaveAttribute('aria-valuenow', '25')
  await back(page).click()
  await expect(answer(page, 33)).toBeChecked()
  await expect(answer(page, 32)).not.toBeChecked()
  await page.goBack()
  await expect(question(page, /movie/)).toBeVisible()
  await answer(page, 22).click()
  await next(page).click()

  await page.getByRole('slider').click({ position: { x: 160, y: 45 } })
  await next(page).click()
  await answerRest(page)
  await getButton(page, strings['initial-screen-sign-up-with-email-button-title']).click()
  await fillInCredentials(page, 'juniper@example.org')
  await page.keyboard.press('Enter')
  await expect(getTabBarTabs(page)).toHaveCount(5)

  const [processed] = backEnd.requests.find({ path: '/quiz/process' })
  const answerIds = [[12], [22], [33, 31], [45], [51], [62], [73], [84], [93], [101], [111], [125], [136], [143]]
  expect(processed?.body).toEqual({
    result: answerIds.map((ids, index) => ({ questionId: index + 1, answerIds: ids })),
  })
  const juniper = () => [...backEnd.world.users.values()].find(({ name }) => name === 'Juniper')
  await expect.poll(() => juniper()?.pronouns).toEqual(['they', 'she'])
  expect(Object.keys(totemKinds)).toContain(juniper()?.totem?.id)
})

test('the quiz gives a signed-in user a totem, and then opens the feed', async ({ page, backEnd }) => {
  test.slow() // allows more time, because this test answers the whole quiz
  const nina = getUserByName(backEnd, 'Nina')
  await page.goto('/')
  await signInByForm(page, nina.email)
  await getButton(page, strings['tap-to-continue']).click()
  await back(page).click()
  await expect(page.getByRole('textbox')).toHaveValue('Nina')
  await page.getByRole('textbox').fill('Nina Lou')
  await next(page).click()
  await page.getByRole('checkbox', { name: 'she' }).click()
  await next(page).click()
  for (const id of [12, 21, 31]) await answer(page, id).click()
  await next(page).click()
  await expect(page.getByRole('slider')).toBeVisible()
  await next(page).click()
  await answerRest(page)

  await expect(getButton(page, strings['open-badges'])).toBeVisible() // waits for the popup about a new badge
  await page.goBack()
  const like = getButton(page, strings.like)
  await expect(like).toBeVisible()
  expect(nina).toMatchObject({ name: 'Nina Lou', pronouns: ['she'], totem: { id: expect.any(String) } })
  await page.reload()
  await expect(like).toBeVisible()
})

test('the quiz can be answered with the keyboard alone', async ({ page }) => {
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key)
  }
  await page.goto('/')
  await next(page).focus()
  await press('Enter')
  await expect(page.getByRole('textbox')).toBeFocused()
  await page.keyboard.type('Juniper')
  await press('Enter')
  await inFront(page, strings['quiz-pronouns-question'])
  await press('Tab', 'Space')
  await expect(page.getByRole('checkbox', { name: 'she' })).toBeChecked()
  await next(page).focus()
  await press('Enter')

  await inFront(page, /food/)
  await press('Tab', 'Tab', 'Enter')
  await inFront(page, /movie/)
  await press('Tab', 'Space')
  await inFront(page, /sound like you/)
  await press('Tab', 'Space')
  await expect(answer(page, 31)).toBeChecked()
  await next(page).focus()
  await press('Enter')

  await inFront(page, /head or heart/i)
  await press('Tab', 'ArrowRight', 'ArrowRight', 'PageUp')
  await expect(page.getByRole('slider')).toHaveAttribute('aria-valuenow', '37')
  await press('Tab', 'Enter')
  await inFront(page, /which one/i)
})

test('the name field is empty after the user has restarted the quiz', async ({ page }) => {
  await page.addInitScript(() => {
    localStorage.setItem('registration-step', '"ResultsLoader"')
    localStorage.setItem('user-name', '"Juniper"')
  })
  await page.goto('/')
  await getButton(page, strings['start-quiz-again']).click()
  await getButton(page, strings['restart-quiz']).dblclick()

  await expect(page.getByRole('textbox')).toBeFocused()
  await expect(page.getByRole('textbox')).toHaveValue('')
  await back(page).click()
  await expect(getHeading(page, strings['quiz-title'])).toBeVisible()
})

test('Android’s back key closes the quiz only on the first question', async ({ page }) => {
  await page.goto('/?platform=android')
  await next(page).click()
  await page.getByRole('textbox').fill('Juniper')
  await next(page).click()
  await inFront(page, strings['quiz-pronouns-question'])
  await page.goBack()
  await inFront(page, strings['quiz-pronouns-question'])

  await back(page).click()
  await expect(page.getByRole('textbox')).toBeFocused()
  await page.goBack()
  await expect(getHeading(page, strings['quiz-title'])).toBeVisible()
})
