import { strings } from '@/resources/strings'
import { expect, test } from './fixtures'
import { heading, tabs } from './page'
import { ANNA, signIn } from './sign-in'

test('tells what happens over any screen, one thing after the other; a press leads there, a drag does not', async ({
  page,
  backEnd,
}) => {
  const notice = page.getByRole('alert')
  const powers = heading(page, strings['my-boosts'])
  await signIn(page, backEnd)
  await page.goto('/')
  await expect(tabs(page)).toHaveCount(5)
  await expect(page.getByTestId('loading-screen')).toBeHidden()

  const payload = { 'holder-id': '', 'user-id': ANNA, tag: 'boost' }
  backEnd.send(ANNA, { label: 'event.users.tags.set', payload })
  backEnd.send(ANNA, { label: 'event.users.tags.unset', payload })
  await expect(notice).toHaveText(strings['boost-profile-notification'])
  await notice.hover()
  await page.mouse.down()
  await page.mouse.move(200, 25, { steps: 5 })
  await page.mouse.up()

  await expect(notice).toHaveText(strings['boost-profile-ended-notification'])
  await expect(powers).toBeHidden()
  await notice.getByRole('button').click()
  await expect(notice).toBeHidden()
  await expect(powers).toBeVisible()
})
