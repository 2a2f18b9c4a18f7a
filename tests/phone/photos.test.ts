import { StorageKeys } from '@/core/storage/storage-keys'
import { strings } from '@/resources/strings'
import { BEN_ID } from '../../server/testing/client'
import { expectPhotoWithoutLocation } from '../attach-photo'
import { expect, test } from '../fixtures'
import { getButton } from '../page'
import { signIn } from '../sign-in'
import { openScreen, startApplication } from './phone'

const wayOf = (system: string) =>
  strings[`media-picker-choose-${system === 'android' ? 'photo' : 'media'}-button-title`]

test('a photo is sent without its location', async ({ page, backEnd }, { project }) => {
  await signIn(page, backEnd)
  await startApplication(page)
  await openScreen(page, 'Chat', { userId: BEN_ID })
  await expectPhotoWithoutLocation(page, backEnd, wayOf(project.name))
})

test('the text of the status bar is white while the user crops a photo', async ({ page, backEnd }, { project }) => {
  await page.addInitScript((key) => localStorage.setItem(key, '3'), StorageKeys.AddContentModalShownCount)
  await signIn(page, backEnd)
  await startApplication(page)
  await openScreen(page, 'EditAccount')
  const phone = page.locator('body')
  await expect(phone).toHaveAttribute('data-bar', 'dark-content')
  await getButton(page, strings['add-content-plus']).click()
  const choosing = page.waitForEvent('filechooser')
  await getButton(page, wayOf(project.name)).click()
  await (await choosing).setFiles('docs/first-screen.png')
  await expect(phone).toHaveAttribute('data-bar', 'light-content')
})
