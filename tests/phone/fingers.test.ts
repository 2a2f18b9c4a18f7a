import type { Locator, Page } from '@playwright/test'
import { StorageKeys } from '@/core/storage/storage-keys'
import { strings } from '@/resources/strings'
import { postMessage } from '../../server/world/chat'
import { expect, test } from '../fixtures'
import { button, flick, heading } from '../page'
import { person } from '../person'
import { signIn } from '../sign-in'
import { faultsOf, start } from './phone'

/** Into the field that a finger chose, behind what it holds. */
const write = async (page: Page, field: Locator, text: string) => {
  await field.tap()
  await page.keyboard.press('End')
  await page.keyboard.type(text)
}

const tab = (page: Page, name: string) => page.locator('[aria-selected]').and(page.getByLabel(name)).last()
const message = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text })
const next = (page: Page) => button(page, strings.next)

test('a newcomer answers the quiz and signs up', async ({ page, backEnd }) => {
  test.slow() // it answers everything
  const answer = async (...ids: number[]) => {
    for (const id of ids) await page.getByTestId(`answer-${id}`).tap()
  }
  await start(page)
  await next(page).tap()
  await write(page, page.getByRole('textbox'), 'Juniper')
  await next(page).tap()
  await page.getByRole('checkbox', { name: 'they' }).tap()
  await next(page).tap()
  await answer(12, 22, 33)
  await next(page).tap()
  await page.getByRole('slider').tap({ position: { x: 160, y: 45 } })
  await next(page).tap()
  await answer(51, 62, 73, 84)
  await next(page).tap()
  await button(page, strings.yes).tap()
  await answer(111, 125)
  await next(page).tap()
  await answer(136, 143)
  await button(page, strings['let-s-go']).tap()
  await button(page, strings['initial-screen-sign-up-with-email-button-title']).tap()
  await write(page, page.getByLabel('EMAIL', { exact: true }), 'juniper@example.org')
  await write(page, page.getByLabel('PASSWORD', { exact: true }), 'secret1')
  await page.keyboard.press('Enter')
  await expect(tab(page, strings.totem)).toBeVisible()
  const juniper = [...backEnd.world.users.values()].find(({ name }) => name === 'Juniper')
  expect(juniper).toMatchObject({ pronouns: ['they'], totem: { id: expect.any(String) } })
  expect(await faultsOf(page)).toEqual([])
})

test('a like makes a match, which begins a chat', async ({ page, backEnd }) => {
  const [anna, robin] = [person(backEnd, 'Anna'), person(backEnd, 'Robin')]
  robin.opinions.set(anna.id, 'like')
  await start(page)
  await button(page, strings['initial-screen-sign-in']).tap()
  await button(page, strings['initial-screen-sign-up-with-email-button-title']).tap()
  await write(page, page.getByLabel('EMAIL', { exact: true }), anna.email)
  await write(page, page.getByLabel('PASSWORD', { exact: true }), 'secret1')
  await button(page, strings['initial-screen-sign-in']).tap()

  const card = page.getByRole('button', { name: /^Robin,/ }).first()
  await expect(card).toBeInViewport()
  await flick(page, { x: 60, y: 500 }, { y: -400 })
  await expect(card).not.toBeInViewport()
  await flick(page, { x: 60, y: 200 }, { y: 400 })
  await card.tap({ trial: true }) // once it has come to rest
  await button(page, strings.like).tap()
  await expect(heading(page, strings['match-congratulations-title'])).toBeVisible()
  await write(page, page.getByLabel(strings['say-hi']), 'Hi Robin')
  await button(page, strings.send).tap()

  await tab(page, strings.chats).tap()
  await page.getByText('Hi Robin').tap()
  await write(page, page.getByLabel(strings['type-here']), 'How is the rainbow?')
  await button(page, strings['send-message']).tap()
  await expect(message(page, 'How is the rainbow?')).toBeInViewport()
  postMessage(backEnd.world, robin, anna, { tag: `${robin.id}_answer`, text: 'Round' })
  await expect(message(page, 'Round')).toBeInViewport()
  expect(await faultsOf(page)).toEqual([])
})

test('somebody is answered in a group', async ({ page, backEnd }) => {
  person(backEnd, 'Anna').badges = []
  await signIn(page, backEnd)
  await start(page)
  await tab(page, strings.chats).tap()
  await page.getByText('WEEKEND PLANS').tap()
  const umbrellas = message(page, 'umbrellas')
  await umbrellas.tap({ trial: true }) // once it has come to rest
  const { x = 0, y = 0 } = (await umbrellas.boundingBox()) ?? {}
  await flick(page, { x: x + 200, y: y + 30 }, { x: -120 })
  await expect(page.getByText('Reply to Ben')).toBeInViewport()
  await page.keyboard.type('I have two')
  await button(page, strings['send-message']).tap()
  await expect(message(page, 'I have two')).toContainText('Reply to Ben')
  expect(await faultsOf(page)).toEqual([])
})

test('a treat is given and another one bought, and a name is changed', async ({ page, backEnd }) => {
  const anna = person(backEnd, 'Anna')
  const hints = JSON.stringify({ [anna.id]: { areShown: true } })
  await page.addInitScript(
    ([key = '', value = '']) => localStorage.setItem(key, value),
    [StorageKeys.TotemHintsShown, hints],
  )
  await signIn(page, backEnd)
  await start(page)
  await tab(page, strings.totem).tap()
  await page.getByRole('button', { name: 'Noodles, 2.' }).tap()
  await expect.poll(() => anna.treats.noodles).toBe(1)

  await tab(page, strings.shop).tap()
  await button(page, 'Noodles, 20 leaves').tap()
  await button(page, '20 leaves').tap()
  await button(page, strings.nice).tap()
  expect(anna.treats.noodles).toBe(2)

  await tab(page, strings.profile).tap()
  await button(page, strings['edit-profile']).tap()
  await page.getByRole('button', { name: strings['my-name'] }).tap()
  await write(page, page.getByLabel(strings['my-name'], { exact: true }), 'bel')
  await button(page, strings.save).tap()
  await expect.poll(() => anna.name).toBe('Annabel')
  expect(await faultsOf(page)).toEqual([])
})
