import { strings } from '@/resources/strings'
import { expect, test } from './fixtures'
import { getButton, getHeading } from './page'
import { ANNA_ID, openSettings, signIn } from './sign-in'

test.use({ contextOptions: { reducedMotion: 'reduce' } }) // turns off animations, so that the many screens open faster

const PATH = '/support/faq/quentra'

test('the user can load a help page again after an error', async ({ page, backEnd }) => {
  Object.assign(backEnd.world.users.get(ANNA_ID) ?? {}, { tags: [] })
  backEnd.faults.fail({ path: PATH }, 500, 1)
  backEnd.faults.fail({ path: `${PATH}/who-is-it` }, 500, 1)
  await signIn(page, backEnd)
  await page.goto('/')
  await openSettings(page)
  await getButton(page, strings['profile-settings-main-faq']).click()
  await getButton(page, strings['try-again-button']).click()
  await getButton(page, 'First steps').click()
  await getButton(page, 'Who is the creature in the middle?').click()
  await getButton(page, strings['try-again-button']).click()

  await getButton(page, 'More about totems').click()
  await getButton(page, 'Why is my totem sad?').click()
  await expect(getHeading(page, 'Why is my totem sad?')).toBeVisible()
  for (const title of ['Totems', 'Who is the creature in the middle?', 'First steps', 'How can we help?']) {
    await page.goBack()
    await expect(getHeading(page, title)).toBeVisible()
  }

  await getButton(page, 'My account').click()
  await getButton(page, 'How do I confirm my e-mail address?').click()
  await getButton(page, 'Send the link again').click()
  await expect(getHeading(page, strings['email-verification-title'])).toBeVisible()
})

test('the user can load a legal page again after an error', async ({ page, backEnd }) => {
  await page.route(/\/terms/, (route) => route.abort())
  await signIn(page, backEnd)
  await page.goto('/')
  await openSettings(page)
  await getButton(page, strings['profile-settings-main-terms-of-use']).click()
  await expect(page.getByText(strings['page-unreachable'])).toBeVisible()
  await page.unroute(/\/terms/)
  await getButton(page, strings['try-again-button']).click()
  await expect(page.frameLocator('iframe').getByRole('heading', { name: 'Terms of use' })).toBeVisible()
})
