import type { Page } from '@playwright/test'
import { BenefitType } from '@/core/enums'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { BEN_ID } from '../server/testing/client'
import { sendServerEvent } from '../server/world/server-events'
import type { User } from '../server/world/user'
import { setVerification } from '../server/world/verification'
import { expect, test } from './fixtures'
import { getButton, getElementMiddle, getHeading, getTab, pressTwice, runWhileInBackground, simulatePush } from './page'
import { ANNA_ID, openAccountSettings, signIn } from './sign-in'

const selfie = 'src/resources/assets/scroll-bottom.webp'
const sending = { method: 'PUT', path: /verification\/photo/ }
const hiding = { path: /tags\/hidden/ }

// Turns off animations. Without them, the next screen already opens between the two presses of a double press.
test.use({ contextOptions: { reducedMotion: 'reduce' } })

const activate = (page: Page) => getButton(page, strings['account-action-activate'])

const openAs = async (page: Page, backEnd: BackEnd, status: Partial<User>) => {
  Object.assign(backEnd.world.users.get(ANNA_ID) ?? {}, status)
  await signIn(page, backEnd)
  await page.goto('/')
}

const sendSelfie = async (page: Page) => {
  const choosing = page.waitForEvent('filechooser')
  await getButton(page, strings['take-photo']).click()
  await (await choosing).setFiles(selfie)
  await getButton(page, strings['sumbmit-photo']).dblclick()
}

test('the user can’t leave the selfie screen before sending a required selfie', async ({ page, backEnd }) => {
  await openAs(page, backEnd, { verification: ['required'], tags: ['hidden'] })
  await expect(getButton(page, strings['take-photo'])).toBeVisible()
  await expect(getButton(page, strings['navigation-bar-back-button-accessibility-label'])).toBeHidden()
  await page.goBack()

  backEnd.faults.fail(sending, 500, 4)
  await sendSelfie(page)
  await getButton(page, 'OK').click() // closes the alert about the failed upload
  await sendSelfie(page)
  await expect(activate(page)).toBeVisible()
  await expect.poll(() => backEnd.world.users.get(ANNA_ID)?.verification).toEqual(['in-progress'])
  expect(backEnd.requests.find(sending)).toHaveLength(5)
})

test('the selfie screen closes after the user has sent a selfie', async ({ page, backEnd }) => {
  await openAs(page, backEnd, {})
  await openAccountSettings(page)
  const wayOut = getButton(page, strings['profile-settings-delete-my-account'])
  await expect(wayOut).toBeVisible()
  const anna = backEnd.world.users.get(ANNA_ID)
  if (anna) setVerification(backEnd.world, anna, 'required')
  await sendSelfie(page)
  await expect.poll(() => anna?.verification).toEqual(['in-progress'])
  await page.waitForTimeout(1000) // a second selfie screen must not open in this time
  await expect(wayOut).toBeVisible()
})

test('the selfie screen closes if the user has sent a selfie from another phone', async ({ page, backEnd }) => {
  await openAs(page, backEnd, { verification: ['required'] })
  const takePhoto = getButton(page, strings['take-photo'])
  await expect(takePhoto).toBeVisible()
  await expect.poll(() => page.evaluate(() => JSON.stringify(localStorage))).toContain('required')
  await page.reload() // opens the screen for selfies as the first screen
  await expect(takePhoto).toBeVisible()
  const anna = backEnd.world.users.get(ANNA_ID)
  if (anna) setVerification(backEnd.world, anna, 'in-progress')
  await expect(getTab(page, 'Friends')).toBeVisible()

  sendServerEvent(backEnd.world, ANNA_ID, 'event.users.tags.verification.replaced', { tags: [] })
  await getTab(page, strings.profile).click()
  await getButton(page, strings['edit-profile']).click()
  await getButton(page, strings['verify-photo']).click()
  await expect(takePhoto).toBeVisible()
  await getButton(page, strings['navigation-bar-back-button-accessibility-label']).click()
  await expect(getButton(page, strings['verify-photo'])).toBeVisible()
})

test('a hidden account becomes active only after the server has confirmed the change', async ({ page, backEnd }) => {
  await openAs(page, backEnd, { tags: ['hidden'] })
  await expect(getHeading(page, strings['account-action-profile-hidden'])).toBeVisible()
  await page.goBack()

  backEnd.faults.fail(hiding, 500, 1)
  await activate(page).click()
  await getButton(page, 'OK').click()
  await activate(page).click()
  await expect(activate(page)).toBeHidden()
  expect(backEnd.world.users.get(ANNA_ID)?.tags).toEqual([])
  expect(backEnd.world.annals.filter(({ event }) => event === 'activate-account')).toHaveLength(1)
})

test('the screen for hidden accounts closes if another phone reactivates the account', async ({ page, backEnd }) => {
  await openAs(page, backEnd, { tags: ['hidden'] })
  await expect(activate(page)).toBeVisible()
  Object.assign(backEnd.world.users.get(ANNA_ID) ?? {}, { tags: [] })
  const speak = backEnd.faults.hold({ method: 'GET', path: /\/tags$/ })
  await page.reload()
  await expect(activate(page)).toBeVisible() // still open, because the phone has stored that the account is hidden
  speak()
  await expect(activate(page)).toBeHidden()
  await expect(getTab(page, 'Friends')).toBeVisible()
})

test.describe('a user who wants to delete the account sees alternatives', () => {
  const openWaysOut = async (page: Page, backEnd: BackEnd) => {
    await openAs(page, backEnd, { takenCodes: [BenefitType.Free500Coins] })
    await openAccountSettings(page)
    await getButton(page, strings['profile-settings-delete-my-account']).click()
  }

  test('the user can hide the account instead of deleting it, and reactivate it later', async ({ page, backEnd }) => {
    await openWaysOut(page, backEnd)
    await getButton(page, strings['profile-settings-hide-account']).click()
    backEnd.faults.fail(hiding, 500, 1)
    await getButton(page, strings['description-hide-account']).click()
    await getButton(page, 'OK').click()
    await expect(getHeading(page, strings['account-action-hide-my-account'])).toBeVisible()
    await pressTwice(page, await getElementMiddle(getButton(page, strings['description-hide-account'])), 400)
    await expect(activate(page)).toBeVisible()
    // The log-out button appears in the same position. The second press must not open the dialog for logging out.
    await expect(getButton(page, strings['account-action-log-out'])).toBeHidden()
    expect(backEnd.world.users.get(ANNA_ID)?.tags).toContain('hidden')

    await page.goBack()
    await simulatePush(page, { data: { uri: `dialogs/${BEN_ID}` }, isTapped: true })
    await expect(activate(page)).toBeHidden()
    await page.goBack()
    await activate(page).click()
    await expect(getHeading(page, strings['profile-settings-delete-account'])).toBeVisible()
    expect(backEnd.world.users.get(ANNA_ID)?.tags).not.toContain('hidden')
  })

  test('the user can turn off notifications instead of deleting the account', async ({ page, context, backEnd }) => {
    await openWaysOut(page, backEnd)
    await getButton(page, strings['profile-settings-delete-account']).click()
    await getButton(page, strings['reason-many-notifications']).click()
    await expect(getHeading(page, strings['profile-settings-disable-notifications'])).toBeVisible()
    await runWhileInBackground(page, async () => {})
    await runWhileInBackground(page, () => context.clearPermissions())
    const changes = () =>
      backEnd.world.annals.flatMap(({ event, fields }) =>
        Object(fields).screen === 'DisableNotifications' ? event : [],
      )
    await expect.poll(changes).toEqual(['disable-notifications'])
    await getButton(page, strings['account-action-open-settings']).click()
    await expect(page.getByRole('switch', { name: strings.likes })).toBeVisible()
  })
})
