import type { Page } from '@playwright/test'
import { StorageKeys } from '@/core/storage/storage-keys'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { expect, test } from './fixtures'
import { getButton, getTab } from './page'
import { ANNA_ID, signIn } from './sign-in'

const changes = { method: 'PUT', path: /totems/ }

/** Opens a page as Anna, who has seen the totem's hints and has the badge for the first outfit. */
const startAsAnna = async (page: Page, backEnd: BackEnd, address = '/') => {
  const me = backEnd.world.users.get(ANNA_ID)
  me?.badges.push({ badgeId: 'update1Totem-faceshopping', status: 'achieved', place: null })
  await signIn(page, backEnd)
  await page.addInitScript(
    ([key = '', value = '']) => localStorage.setItem(key, value),
    [StorageKeys.TotemHintsShown, JSON.stringify({ [ANNA_ID]: { areShown: true } })],
  )
  await page.goto(address)
  return me
}

const item = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true })

test('the old outfit returns if the server refuses the new one', async ({ page, backEnd }) => {
  const me = await startAsAnna(page, backEnd)
  const accept = backEnd.faults.hold(changes)
  await getTab(page, 'Totem').click()
  await getTab(page, 'Outfits').click()
  await getTab(page, strings.eyes).click()

  await item(page, 'Blue').click()
  await expect(item(page, 'Blue')).toBeChecked()
  expect(me?.totem?.eyeId).toBeNull()
  await item(page, 'Grey').press('Space')
  await getTab(page, strings['skin-tones']).click()
  await item(page, 'Rainbowy').click()
  accept()
  await expect.poll(() => me?.totem).toMatchObject({ eyeId: 'eyes-grey', skinToneId: 'skinTones-rainbowy' })

  const refuse = backEnd.faults.hold(changes)
  const heal = backEnd.faults.fail(changes, 400)
  await item(page, 'Cosmo').click()
  await expect(item(page, 'Cosmo')).toBeChecked()
  refuse()
  await expect(item(page, 'Rainbowy')).toBeChecked()
  heal()
  await item(page, 'Rainbowy').click()
  await expect(item(page, 'Classic')).toBeChecked()

  await page.reload()
  await getTab(page, 'Totem').click()
  await getTab(page, 'Outfits').click()
  await expect(item(page, 'Classic')).toBeChecked()
  await getTab(page, strings.eyes).click()
  await expect(item(page, 'Grey')).toBeChecked()
})

test('the user can try on an outfit item, and then buy it', async ({ page, backEnd }) => {
  const me = await startAsAnna(page, backEnd)
  await getTab(page, 'Totem').click()
  await getTab(page, 'Outfits').click()
  await getTab(page, strings.accessories).click()
  await expect(item(page, 'Cherry on Top')).toBeHidden()
  await getTab(page, strings.rooms).click()
  await getButton(page, strings.shop).click()

  await item(page, 'Kitchen').click()
  await expect(getButton(page, 'Kitchen, 500 coins')).toBeVisible()
  await getTab(page, strings['ready-made-looks']).click()
  await item(page, 'Firefly').hover()
  await page.mouse.wheel(0, 400)
  await expect(item(page, 'Firefly')).not.toBeInViewport()
  await getTab(page, strings.accessories).click()
  await item(page, 'Cherry on Top').click()
  await expect(getButton(page, `${strings['bundle-maker']}, 2 items`)).toBeVisible()
  await getButton(page, 'Cherry on Top, 100 coins').click()
  await page.getByRole('dialog').getByRole('button', { name: 'Cherry on Top, 100 coins' }).click()
  await getButton(page, strings['try-it-now']).click()

  await item(page, 'Cherry on Top').click()
  await expect.poll(() => me?.totem).toMatchObject({ accessoryId: 'accessories-cherry', roomId: null })
  expect(me?.coins).toBe(350)
})

test('a skin from Android is replaced when the user chooses an outfit item on iOS', async ({ page, backEnd }) => {
  const me = await startAsAnna(page, backEnd, '/?platform=android')
  await getTab(page, 'Totem').click()
  await getTab(page, 'Outfits').click()
  await getButton(page, 'Lilac').click()
  await expect.poll(() => me?.totem?.skinId).toContain('lilac')

  await page.goto('/?platform=ios')
  await getTab(page, 'Totem').click()
  await getTab(page, 'Outfits').click()
  await item(page, 'Bubbly').click()
  await expect.poll(() => me?.totem).toMatchObject({ skinId: null, skinToneId: 'skinTones-bubbly' })
})
