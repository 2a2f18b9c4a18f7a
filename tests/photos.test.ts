import { expect, test } from './fixtures'
import { signIn } from './sign-in'

test('a photo comes from a media shard, and the request carries the session', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  await page.goto('/')
  const photos = { host: /^api\d$/, path: /^\/users\/\d+\/photos\// }
  await expect
    .poll(() => backEnd.requests.find({ ...photos, method: 'GET' })[0])
    .toMatchObject({ headers: { authorization: 'Token' }, status: 200 })
})
