import type { Page } from '@playwright/test'
import { TotemType } from '@/core/enums'
import { totemKinds } from '@/resources/catalogues/totem-kinds'
import { formatString, strings } from '@/resources/strings'
import { expect, test } from './fixtures'
import { getButton, getTabBarTabs } from './page'
import { signIn } from './sign-in'

const NEWCOMER = '20000000041'
const { name, preferredTotemId, traits } = totemKinds[TotemType.Duchu]
const result = { mentalAge: 61, level: 'orange', totemId: TotemType.Duchu }

/** Opens the application as if the user had just answered the last question. */
const finishQuiz = async (page: Page) => {
  await page.route('**/quiz/process', (route) =>
    route.fulfill({ json: result, headers: { 'access-control-allow-origin': '*' } }),
  )
  await page.addInitScript(() => localStorage.setItem('registration-step', '"ResultsLoader"'))
  await page.goto('/')
  await expect(page.getByText(formatString(strings['you-are-on'], strings.orange))).toBeVisible()
}

test('the results of the quiz show the totem and its traits', async ({ page }) => {
  await finishQuiz(page)
  await expect(page.getByRole('img', { name })).toBeVisible()
  await expect(page.getByText(totemKinds[preferredTotemId].name, { exact: true })).toBeAttached()
  const opposites = traits.flatMap((percents) => [`${percents}%`, `${100 - percents}%`])
  await expect(page.getByText(/^\d+%$/)).toHaveText(opposites)

  await getButton(page, strings['start-quiz-again']).dblclick()
  await expect(page.getByRole('dialog')).toHaveCount(1)
  await getButton(page, strings.close).click()
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await getButton(page, strings['let-s-go']).click()
  await expect(page.getByText(strings['sign-up-to-save-results'])).toBeVisible()
})

test('the picture of the totem is fetched again after an error', async ({ page, backEnd }) => {
  backEnd.faults.fail({ host: 'resources', path: /duchu/ }, 500, 2) // the first two requests fail
  await finishQuiz(page)
  const width = () => page.getByRole('img', { name }).evaluate((picture: HTMLImageElement) => picture.naturalWidth)
  await expect.poll(width).toBeGreaterThan(0)
})

test('a signed-in user can’t continue before the server has stored the new totem', async ({ page, backEnd }) => {
  const sending = { method: 'POST', path: `/quiz/${NEWCOMER}/result` }
  const goOn = getButton(page, strings['let-s-go'])
  const listenAgain = backEnd.faults.silence(sending)
  await page.clock.install()
  await signIn(page, backEnd, NEWCOMER)
  await finishQuiz(page)

  await goOn.click()
  await page.clock.fastForward(45_000)
  await page.getByRole('alertdialog').getByRole('button').click()
  listenAgain()
  backEnd.requests.clear()

  const letGo = backEnd.faults.hold(sending)
  await goOn.dblclick()
  letGo()
  await expect(getTabBarTabs(page)).toHaveCount(5)
  expect(backEnd.requests.find(sending)).toHaveLength(1)
  expect(backEnd.world.users.get(NEWCOMER)?.totem?.id).toBe(TotemType.Duchu)
})
