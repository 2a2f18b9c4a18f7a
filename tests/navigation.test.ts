import type { Page } from '@playwright/test'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { openSession } from '../server/world/sessions'
import { expect, test } from './fixtures'

const signIn = (page: Page, { world }: BackEnd) =>
  page.addInitScript(
    (token) => localStorage.setItem('user-token', JSON.stringify(token)),
    openSession(world, '20000000042'),
  )

const screen = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })

test('opens a link above the feed, and the browser goes back through the screens', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  await page.goto('/people/20000000041')
  await expect(screen(page, 'Profile')).toBeVisible()
  await expect(page).toHaveURL('/')
  await expect(page.getByRole('tab')).toHaveCount(0)

  await page.goBack()
  await expect(screen(page, 'Swipes')).toBeVisible()

  await page.getByRole('tab', { name: 'Chats' }).click()
  await expect(screen(page, 'Contacts')).toBeVisible()
  await page.goBack()
  await expect(screen(page, 'Swipes')).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL('about:blank')
})

test('lets a visitor choose a new password, and keeps the token out of the address bar', async ({ page }) => {
  await page.goto('/reset-password?token=abc&email=anna%40example.org')
  const form = page.getByText(strings['set-new-password'])
  await expect(form).toBeVisible()
  await expect(page).toHaveURL('/')

  await page.goBack()
  await expect(form).toHaveCount(0)
  await expect(page).toHaveURL('/')
})
