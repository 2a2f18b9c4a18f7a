import { likeUser } from '../server/world/relations'
import { expect, test } from './fixtures'
import { getTab } from './page'
import { ANNA_ID, signIn, waitForServerEvents } from './sign-in'

test('a dot appears on the Chats tab after a new like', async ({ page, backEnd }) => {
  const { users } = backEnd.world
  const [anna, admirer] = [users.get(ANNA_ID), users.get('20000000119')]
  if (!anna || !admirer) throw new Error('Somebody is missing')
  anna.events.clear()
  await signIn(page, backEnd)
  await page.goto('/')
  const dot = getTab(page, 'Chats').getByTestId('unread-dot').first()
  await expect(getTab(page, 'Chats')).toBeVisible()
  await expect.poll(() => backEnd.requests.find({ path: `/users/${ANNA_ID}/events` }).length).toBeGreaterThan(3)
  await expect(dot).toHaveCount(0)

  await waitForServerEvents(backEnd)
  likeUser(backEnd.world, admirer, anna)
  await expect(dot).toBeVisible()
})
