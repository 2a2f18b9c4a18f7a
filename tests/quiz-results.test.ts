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

/** Opens the application where the last question has just been answered. */
const finishQuiz = async (page: Page) => {
  await page.route('**/quiz/process', (route) =>
    route.fulfill({ json: result, headers: { 'access-control-allow-origin': '*' } }),
  )
  await page.addInitScript(() => localStorage.setItem('registration-step', '"ResultsLoader"'))
  await page.goto('/')
  await expect(page.getByText(formatString(strings['you-are-on'], strings.orange))).toBeVisible()
}

test('introduces the totem, and asks once before the quiz starts again', async ({ page }) => {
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

test('shows the totem also when its picture is lost on the way at first', async ({ page, backEnd }) => {
  backEnd.faults.fail({ host: 'resources', path: /duchu/ }, 500, 2) // browsers ask twice
  await finishQuiz(page)
  const width = () => page.getByRole('img', { name }).evaluate((picture: HTMLImageElement) => picture.naturalWidth)
  await expect.poll(width).toBeGreaterThan(0)
})

test('lets somebody signed in go on when their account has the totem, and not before', async ({ page, backEnd }) => {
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
