import type { Page } from '@playwright/test'
import { StorageKeys } from '@/core/storage/storage-keys'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { expect, test } from './fixtures'
import { getButton, getElementMiddle, getHeading, getTab, pressTwice } from './page'
import { ANNA_ID, signIn } from './sign-in'

const feeding = { method: 'POST', path: /consumables/ }

const openTotem = async (page: Page, backEnd: BackEnd, { hasSeenHints = true } = {}) => {
  await signIn(page, backEnd)
  const hints = JSON.stringify(hasSeenHints ? { [ANNA_ID]: { areShown: true } } : {})
  await page.addInitScript(
    ([key = '', value = '']) => localStorage.setItem(key, value),
    [StorageKeys.TotemHintsShown, hints],
  )
  await page.goto('/')
  await getTab(page, 'Totem').click()
}

const noodles = (page: Page, count: number) => page.getByRole('button', { name: `Noodles, ${count}.` })
const inTheRoom = (page: Page, treat: string) => page.getByRole('img', { name: treat })
const appetite = (page: Page) => page.getByRole('progressbar', { name: 'food' })

test('a treat appears in the totem’s room only after the server has accepted it', async ({ page, backEnd }) => {
  const accept = backEnd.faults.hold(feeding)
  await openTotem(page, backEnd)
  await expect(appetite(page)).toHaveAttribute('aria-valuenow', '45')

  await noodles(page, 2).dblclick()
  await expect(noodles(page, 1)).toBeVisible()
  await expect(inTheRoom(page, 'Noodles')).toBeHidden()
  accept()
  await expect(inTheRoom(page, 'Noodles')).toBeVisible()
  await expect(appetite(page)).toHaveAttribute('aria-valuenow', '65')
  expect(backEnd.requests.find(feeding)).toHaveLength(1)

  await page.reload()
  await getTab(page, 'Totem').click()
  await expect(inTheRoom(page, 'Noodles')).toHaveCount(1)
  await expect(noodles(page, 1)).toBeVisible()
})

test('if the server refuses a treat, the user sees an error and gets the treat back', async ({ page, backEnd }) => {
  backEnd.faults.fail(feeding, 500)
  await openTotem(page, backEnd)
  await noodles(page, 2).click()
  await expect(page.getByRole('alert')).toHaveText(strings['treat-refused'])
  await expect(noodles(page, 2)).toBeVisible()
  await expect(inTheRoom(page, 'Noodles')).toBeHidden()
})

test('the explanation of the totem’s needs opens on the first visit', async ({ page, backEnd }) => {
  await openTotem(page, backEnd, { hasSeenHints: false })
  const hint = (name: string) => page.getByRole('dialog', { name })
  for (const name of ['food', 'fun', 'convo']) {
    await expect(hint(name)).toBeVisible()
    await page.mouse.click(180, 500)
  }
  await expect(page.getByRole('dialog')).toBeHidden()

  await getButton(page, strings['totem-hints']).click()
  await expect(hint('food')).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(hint('fun')).toBeVisible()
})

test('the animations of the totem run only while the Totem tab is open', async ({ page, backEnd }) => {
  await openTotem(page, backEnd)
  /** Returns how many animations are running, according to their styles. */
  const moving = () =>
    page.evaluate(() => {
      const views = document.getAnimations().map(({ effect }) => (effect as KeyframeEffect).target)
      return views.filter((view) => view && getComputedStyle(view).animationPlayState === 'running').length
    })
  await expect.poll(moving).toBeGreaterThan(0)
  await getTab(page, 'Chats').click()
  await expect.poll(moving).toBe(0)
})

test('the friendship screen shows the rewards of each level', async ({ page, backEnd }) => {
  await openTotem(page, backEnd)
  await getButton(page, 'Friendship level 0').click()
  for (const hint of ['paws', 'bonus', 'timer'] as const) {
    await expect(page.getByText(strings[`friendship-hint-${hint}-main`])).toBeInViewport()
    await getButton(page, strings['tap-to-continue']).click()
  }

  await expect(getHeading(page, 'Mood ring')).toBeVisible()
  await getButton(page, 'Friendship level 5').click()
  await expect(page.getByText('my twin')).toBeVisible()
  await expect(getHeading(page, 'Matchmaker')).toBeVisible()
  await page.goBack()
  await expect(noodles(page, 2)).toBeVisible()
})

test('the content of the friendship screen doesn’t move when the totem appears', async ({ page, backEnd }) => {
  const answer = backEnd.faults.hold({ path: /\/totems/ })
  await openTotem(page, backEnd)
  await getButton(page, 'Friendship level 0').click()
  const place = () => page.getByText('my peer').evaluate((view: HTMLElement) => view.offsetTop)
  const before = await place()
  answer()
  await expect(page.getByRole('img', { name: 'Kittysu' }).last()).toBeVisible()
  expect(await place()).toBe(before)
})

test('the popup for a new friendship level doesn’t prevent a second treat', async ({ page, backEnd }) => {
  const anna = backEnd.world.users.get(ANNA_ID)
  Object.assign(anna ?? {}, { friendship: { level: 0, value: 90 } })
  await openTotem(page, backEnd)
  const treat = await getElementMiddle(noodles(page, 2))
  await pressTwice(page, treat, 600)
  await expect.poll(() => backEnd.requests.find(feeding)).toHaveLength(2)
  await expect(getHeading(page, strings['friends-up'])).toBeVisible()
})
