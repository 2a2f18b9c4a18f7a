import { strings } from '@/resources/strings'
import { BEN_ID } from '../server/testing/client'
import { attachPhoto, expectPhotoWithoutLocation } from './attach-photo'
import { expect, test } from './fixtures'
import { getButton } from './page'
import { signIn } from './sign-in'

test('a photo comes from a media shard with the session, also when it is lost on the way at first', async ({
  page,
  backEnd,
}) => {
  const photos = { host: /^api\d$/, path: /^\/users\/\d+\/photos\// }
  backEnd.faults.fail({ ...photos, method: 'GET' }, 500, 2) // browsers ask twice
  await signIn(page, backEnd)
  await page.goto('/')
  await expect
    .poll(() => backEnd.requests.find({ ...photos, method: 'GET' })[2])
    .toMatchObject({ headers: { authorization: 'Token' }, status: 200 })
})

test('a photo doesn’t tell where it was taken, and one that can’t be drawn anew isn’t sent', async ({
  page,
  backEnd,
}) => {
  await signIn(page, backEnd)
  await page.goto(`/dialogs/${BEN_ID}`)
  const way = strings['media-picker-choose-media-button-title']
  await expectPhotoWithoutLocation(page, backEnd, way)

  const { size } = backEnd.world.files
  await attachPhoto(page, way, Buffer.from('Here, but no photo'))
  await expect(page.getByText(strings['invalid-media-name-title'])).toBeVisible()
  expect(backEnd.world.files.size).toBe(size)
})

test('a chat takes no other photo while one is being drawn anew', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  await page.goto(`/dialogs/${BEN_ID}`)
  await page.evaluate(() => {
    globalThis.createImageBitmap = () => new Promise(() => {})
  })
  await attachPhoto(page, strings['media-picker-choose-media-button-title'], Buffer.from('Large'))
  await expect(getButton(page, strings['attach-media'])).toBeDisabled()
})
