import type { Page } from '@playwright/test'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { countUserAction } from '../server/world/progress'
import { expect, test } from './fixtures'
import { getButton, getHeading, getTab } from './page'
import { ANNA_ID, signIn } from './sign-in'

const openAccount = async (page: Page, backEnd: BackEnd) => {
  const anna = backEnd.world.users.get(ANNA_ID)
  if (!anna) throw new Error('Anna is missing')
  await signIn(page, backEnd)
  await page.goto('/')
  await getTab(page, strings.profile).click()
  return anna
}

test('the user can choose the main photo and delete photos', async ({ page, backEnd }) => {
  const anna = await openAccount(page, backEnd)
  const photos = getButton(page, strings.photo)
  const names = () => anna.media.map(({ baseName }) => baseName)
  await expect(photos).toHaveCount(3)

  await photos.nth(1).click()
  await expect(page.getByText('2 / 3')).toBeVisible()
  await getButton(page, strings['make-main']).click()
  await expect.poll(() => anna.media.find(({ tags }) => tags.includes('thumbnail'))?.baseName).toBe('p42b')

  await photos.nth(1).click()
  await expect(getButton(page, strings.delete)).toBeVisible()
  await expect(getButton(page, strings['make-main'])).toBeHidden()
  await page.keyboard.press('ArrowRight')
  await expect(page.getByText('3 / 3')).toBeVisible()
  const allow = backEnd.faults.fail({ method: 'PUT', path: /photos$/ }, 400)
  await getButton(page, strings.delete).click()
  await getButton(page, strings.ok).click()
  await expect(photos).toHaveCount(3)

  allow()
  for (const left of [2, 1, 0]) {
    await photos.first().click()
    await getButton(page, strings.delete).click()
    await expect(photos).toHaveCount(left)
  }
  expect(names()).toEqual([])
})

test('a popup shows the bonus when the user reaches a new level', async ({ page, backEnd }) => {
  const anna = await openAccount(page, backEnd)
  const level = (number: number) => page.getByRole('progressbar', { name: `${strings['your-level']} ${number}` })
  await expect(level(1)).toHaveAttribute('aria-valuetext', '60 / 100 xp')
  await expect(getButton(page, `Like someone, ${strings.done}`)).toBeVisible()

  countUserAction(backEnd.world, anna, 'add-video')
  await expect(getHeading(page, strings['your-level-up'])).toBeVisible()
  await expect(page.getByText('100 xp 40')).toBeVisible()
  await getButton(page, strings['got-it']).click()
  await expect(level(2)).toBeVisible()
})
