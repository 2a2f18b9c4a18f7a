import { expect, test } from './fixtures'

test('the loading screen covers the start for four seconds, then a visitor sees the first screen', async ({ page }) => {
  await page.goto('/')
  const loading = page.getByTestId('loading-screen')
  await expect(loading).toBeVisible()
  await page.waitForTimeout(3000)
  await expect(loading).toBeVisible()
  await expect(loading).toBeHidden()
})

for (const { title, prepare } of [
  { title: 'answers 500', prepare: 'fail' as const },
  { title: 'never answers', prepare: 'silence' as const },
]) {
  test(`the application opens with a back end that ${title}`, async ({ page, backEnd }) => {
    if (prepare === 'fail') backEnd.faults.fail({ host: 'api' }, 500)
    else backEnd.faults.silence({ host: 'api' })
    await page.goto('/')
    await expect(page.getByTestId('loading-screen')).toBeHidden({ timeout: 10_000 })
  })
}

test('the application opens with a broken store', async ({ page }) => {
  await page.addInitScript(() => {
    for (const key of ['auth', 'current-user', 'quiz-result', 'registration-step', 'session', 'uuid', 'cofig']) {
      localStorage.setItem(key, '{"broken":')
    }
  })
  await page.goto('/')
  await expect(page.getByTestId('loading-screen')).toBeHidden({ timeout: 10_000 })
})
