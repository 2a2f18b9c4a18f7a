import type { Page } from '@playwright/test'
import sharp from 'sharp'
import { strings } from '@/resources/strings'
import { BEN_ID } from '../server/testing/client'
import { expect, test } from './fixtures'
import { getButton, getHeading, getTab, simulatePush } from './page'
import { ANNA_ID, signIn } from './sign-in'

const uploading = { method: 'POST', path: /photos$/ }

const landscape = () =>
  sharp({ create: { width: 1600, height: 900, channels: 3, background: '#8833ff' } })
    .jpeg()
    .toBuffer()

const choosePhoto = async (page: Page) => {
  await getButton(page, strings['add-content-plus']).click()
  const choosing = page.waitForEvent('filechooser')
  await getButton(page, strings['media-picker-choose-media-button-title']).click()
  await (await choosing).setFiles({ name: 'me.jpg', mimeType: 'image/jpeg', buffer: await landscape() })
}

test('the end of a photo upload doesn’t close a chat above the upload screen', async ({ page, backEnd }) => {
  const { world } = backEnd
  const anna = world.users.get(ANNA_ID)
  if (anna) anna.media = []
  await signIn(page, backEnd)
  await page.goto('/')
  await getTab(page, 'Profile').click()
  await getButton(page, strings['add-media']).first().click()
  await expect(getHeading(page, strings['add-content-hint1-title'])).toBeVisible()

  await choosePhoto(page)
  await getButton(page, strings.cancel).click() // cancels cropping, to choose another photo
  const letGo = backEnd.faults.hold(uploading)
  await choosePhoto(page)
  await getButton(page, strings['crop-photo-done']).click()
  await expect(page.getByText(strings['uploading-your-content'])).toBeVisible()

  await simulatePush(page, { data: { uri: `dialogs/${BEN_ID}` }, isTapped: true })
  const chat = page.getByPlaceholder(strings['type-here'])
  await expect(chat).toBeVisible()
  letGo()
  await expect.poll(() => anna?.media).toHaveLength(1)
  await page.goBack()
  await expect(chat).toBeHidden()
  await expect(page.getByText(strings['uploading-your-content'])).toBeHidden()
  await expect(getButton(page, strings['add-media']).first()).toBeVisible()

  const [photo] = anna?.media ?? []
  const file = world.files.get(`/users/${ANNA_ID}/photos/${photo?.baseName}`)
  const { width = 0, height = 0 } = await sharp(file?.bytes).metadata()
  expect(height).toBe(900)
  expect(width).toBe(506)
})

test('a chat doesn’t open after a photo upload if the user has left the profile', async ({ page, backEnd }) => {
  const anna = backEnd.world.users.get(ANNA_ID)
  if (anna) anna.media = []
  await signIn(page, backEnd)
  await page.goto('/')
  await getButton(page, strings.profile).first().click()
  await getButton(page, strings.chat).last().click()
  const letGo = backEnd.faults.hold(uploading)
  await choosePhoto(page)
  await getButton(page, strings['crop-photo-done']).click()
  await expect(page.getByText(strings['uploading-your-content'])).toBeVisible()
  await page.goBack()
  await page.goBack()
  await expect(getTab(page, 'Profile')).toBeVisible()
  letGo()
  await expect.poll(() => anna?.media).toHaveLength(1)
  const chat = page.getByPlaceholder(strings['type-here'])
  await expect(chat.waitFor({ timeout: 2000 })).rejects.toThrow('Timeout')
})
