import { strings } from '@/resources/strings'
import { expect, test } from './fixtures'
import { ANNA, signIn } from './sign-in'

test('tells what happens on any screen, one thing after the other, until it is wiped away or pressed', async ({
  page,
  backEnd,
}) => {
  const notice = page.getByRole('alert')
  await signIn(page, backEnd)
  await page.goto('/')
  await expect(page.getByRole('tab')).toHaveCount(5)
  await expect(page.getByTestId('loading-screen')).toBeHidden()

  const boost = { 'holder-id': '', 'user-id': ANNA, tag: 'boost' }
  backEnd.send(ANNA, { label: 'event.users.tags.verification.replaced', payload: { tags: ['verified'] } })
  backEnd.send(ANNA, { label: 'event.users.tags.set', payload: boost })
  await expect(notice).toContainText(strings['photo-verified-notification'])
  await notice.hover()
  await page.mouse.down()
  await page.mouse.move(200, 0, { steps: 5 })
  await page.mouse.up()

  await expect(notice).toHaveText(strings['boost-profile-notification'])
  await notice.getByRole('button').click()
  await expect(notice).toBeHidden()
  await expect(page.getByRole('heading', { name: 'Buy power' })).toBeVisible()
})
