import type { Page } from '@playwright/test'
import { BenefitType } from '@/core/enums'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { expect, test } from './fixtures'
import { getButton, getHeading } from './page'
import { ANNA_ID, openAccountSettings, signIn } from './sign-in'

test.use({ contextOptions: { reducedMotion: 'reduce' } }) // turns off animations, so that the many screens open faster

const deletion = { method: 'DELETE', path: new RegExp(`/users/${ANNA_ID}$`) }
const claim = { method: 'PUT', path: /benefits\/codes/ }

const back = (page: Page) => getButton(page, strings['navigation-bar-back-button-accessibility-label']).last()
const offer = (page: Page) => getHeading(page, strings['before-you-leave'])
const deleteLink = (page: Page) => getButton(page, strings['profile-settings-delete-my-account'])

const openWaysOut = async (page: Page, backEnd: BackEnd, { takenCodes = [] as string[] } = {}) => {
  const anna = backEnd.world.users.get(ANNA_ID)
  if (!anna) throw new Error('Anna is missing')
  Object.assign(anna, { takenCodes })
  await signIn(page, backEnd)
  await page.goto('/')
  await openAccountSettings(page)
  await deleteLink(page).click()
  return anna
}

test('the user stays signed in until the server has confirmed the deletion of the account', async ({
  page,
  backEnd,
}) => {
  await openWaysOut(page, backEnd)
  await getButton(page, strings['profile-settings-delete-account']).click()
  await getButton(page, strings['reason-scam']).click()
  await deleteLink(page).last().click()

  const comment = page.getByRole('textbox')
  const leave = async () => {
    await getButton(page, strings['description-confirm-and-delete']).click()
    await getButton(page, strings.delete).click()
  }
  await comment.fill('They wanted money')
  await getButton(page, strings['description-confirm-and-delete']).click()
  await getButton(page, strings.cancel).click()
  backEnd.faults.fail(deletion, 500, 1)
  await leave()
  await expect(page.getByRole('alert')).toHaveText(strings['try-again'])
  await expect(comment).toHaveValue('They wanted money')
  expect(backEnd.requests.find(deletion)).toHaveLength(1)

  await leave()
  await expect(getButton(page, strings['initial-screen-sign-in'])).toBeVisible()
  expect(backEnd.world.users.has(ANNA_ID)).toBe(false)
  expect(backEnd.world.annals.filter(({ event }) => event === 'delete-account-reason').at(-1)).toMatchObject({
    userId: ANNA_ID,
    fields: { reason: 'reason-scam', reasonComment: 'They wanted money' },
  })
})

test('choosing a reason for leaving doesn’t delete the account yet', async ({ page, backEnd }) => {
  await openWaysOut(page, backEnd, { takenCodes: [BenefitType.Free500Coins] })
  await getButton(page, strings['profile-settings-delete-account']).click()
  const ends = {
    'reason-met-someone': 'profile-settings-delete-my-account',
    'reason-need-a-break': 'profile-settings-delete-my-account',
    'reason-too-expensive': 'profile-settings-delete-my-account',
    'reason-many-notifications': 'account-action-open-settings',
    'reason-technical': 'profile-settings-delete-my-account',
    'reason-scam': 'description-confirm-and-delete',
    'reason-another': 'description-confirm-and-delete',
  } as const
  for (const [reason, end] of Object.entries(ends)) {
    await getButton(page, strings[reason as keyof typeof ends]).click()
    await expect(getButton(page, strings[end]).last()).toBeVisible()
    await back(page).click()
  }
  expect(backEnd.requests.find(deletion)).toEqual([])
})

test('the user is signed out after the deletion, even if the response is lost', async ({ page, backEnd }) => {
  await openWaysOut(page, backEnd, { takenCodes: [BenefitType.Free500Coins] })
  await getButton(page, strings['profile-settings-delete-account']).click()
  await getButton(page, strings['reason-need-a-break']).click()
  const found = backEnd.faults.loseAnswer(deletion)
  await deleteLink(page).last().click()
  await expect.poll(() => backEnd.world.users.has(ANNA_ID)).toBe(false)
  found()
  await expect(getButton(page, strings['initial-screen-sign-in'])).toBeVisible()
  await expect(page.getByRole('alertdialog')).toHaveCount(0)
})

test('the user gets the coins for keeping the account only once', async ({ page, backEnd }) => {
  const anna = await openWaysOut(page, backEnd)
  const coins = anna.coins
  const grab = getButton(page, `${strings.grab} 500`)
  const openHiding = () => getButton(page, strings['profile-settings-hide-account']).click()

  backEnd.faults.fail(claim, 500, 1)
  await openHiding()
  await grab.click()
  await getButton(page, 'OK').click()
  expect(anna.coins).toBe(coins)

  await openAccountSettings(page)
  await deleteLink(page).click()
  await openHiding()
  await grab.click()
  await expect(page.getByText('Spend 500 coins')).toBeVisible()
  expect(anna.coins).toBe(coins + 500)
  await page.goBack()
  await getButton(page, strings.nice).click()
  await expect(page.getByText('Spend 500 coins')).toBeHidden()
  await getButton(page, strings['open-badges']).waitFor()
  await page.goBack()

  await openAccountSettings(page)
  await deleteLink(page).click()
  await openHiding()
  await expect(getHeading(page, strings['account-action-hide-my-account'])).toBeVisible()
  await expect(offer(page)).toHaveCount(0)
  expect(backEnd.world.annals.filter(({ event }) => event === 'get-500-free-coins')).toHaveLength(1)
})
