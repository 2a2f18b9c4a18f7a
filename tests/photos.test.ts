import { expect, test } from './fixtures'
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
