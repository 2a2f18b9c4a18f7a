import { strings } from '@/resources/strings'
import { BEN_ID } from '../server/testing/client'
import { attachPhoto, expectPhotoWithoutLocation } from './attach-photo'
import { expect, test } from './fixtures'
import { getButton } from './page'
import { signIn } from './sign-in'

test('a photo is fetched again after an error', async ({ page, backEnd }) => {
  const photos = { host: /^api\d$/, path: /^\/users\/\d+\/photos\// }
  backEnd.faults.fail({ ...photos, method: 'GET' }, 500, 2) // the first two requests fail
  await signIn(page, backEnd)
  await page.goto('/')
  await expect
    .poll(() => backEnd.requests.find({ ...photos, method: 'GET' })[2])
    .toMatchObject({ headers: { authorization: 'Token' }, status: 200 })
})

test('a photo isn’t sent if its location can’t be removed', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  await page.goto(`/dialogs/${BEN_ID}`)
  const way = strings['media-picker-choose-media-button-title']
  await expectPhotoWithoutLocation(page, backEnd, way)

  const { size } = backEnd.world.files
  await attachPhoto(page, way, Buffer.from('Here, but no photo'))
  await expect(page.getByText(strings['invalid-media-name-title'])).toBeVisible()
  expect(backEnd.world.files.size).toBe(size)
})

test('the user can’t attach a second photo while the first one is being processed', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  await page.goto(`/dialogs/${BEN_ID}`)
  await page.evaluate(() => {
    globalThis.createImageBitmap = () => new Promise(() => {})
  })
  await attachPhoto(page, strings['media-picker-choose-media-button-title'], Buffer.from('Large'))
  await expect(getButton(page, strings['attach-media'])).toBeDisabled()
})
