import { strings } from '@/resources/strings'
import { postMessage } from '../server/world/chat'
import { getOneToOneChat } from '../server/world/one-to-one-chats'
import { createMatch } from '../server/world/relations'
import { expect, test } from './fixtures'
import { getUserByName } from './get-user-by-name'
import { getButton, getHeading, getTab } from './page'
import { ANNA_ID, signIn, waitForServerEvents } from './sign-in'

test('the screen for a new perfect match doesn’t delete a draft in the chat below', async ({ page, backEnd }) => {
  const [anna, zoe] = [getUserByName(backEnd, 'Anna'), getUserByName(backEnd, 'Zoë')]
  await signIn(page, backEnd)
  await page.goto(`/dialogs/${getUserByName(backEnd, 'Maya').id}`)
  const draft = page.getByPlaceholder(strings['type-here'])
  await draft.fill('About the cat')

  await waitForServerEvents(backEnd)
  createMatch(backEnd.world, anna, zoe, { type: 'friends', percent: 87.5 })
  const news = getHeading(page, strings['perfect-match'])
  await expect(news).toBeVisible()
  await expect(page.getByText('87.5% FRIENDS')).toBeVisible()
  await page.goBack()
  await expect(news).toBeHidden()
  await expect(draft).toHaveValue('About the cat')

  await page.goto(`/idealmatch/${zoe.id}`)
  await page.getByRole('button', { name: /LEFT! TAP TO START CHAT/ }).click()
  await expect(draft).toBeVisible()
  await expect(page.getByText('Zoë').filter({ visible: true }).first()).toBeVisible()
  await expect(news).toHaveCount(0)
})

test('a chat with a perfect match can be started only for a limited time', async ({ page, backEnd }) => {
  const zoe = getUserByName(backEnd, 'Zoë')
  createMatch(backEnd.world, getUserByName(backEnd, 'Anna'), zoe, { type: 'friends', percent: 87.5 })
  const answer = backEnd.faults.hold({ path: `/users/${ANNA_ID}/events` })
  await signIn(page, backEnd)
  await page.goto(`/idealmatch/${zoe.id}`)
  await expect(getButton(page, strings['start-chat'])).toBeEnabled()
  answer()
  await expect(page.getByRole('button', { name: /^1\d:\d\d LEFT!/ })).toBeEnabled()

  const leila = getUserByName(backEnd, 'Leila') // acts like a perfect match whose time has run out
  await page.goto(`/idealmatch/${leila.id}`)
  await expect(page.getByRole('button', { name: /^00:00 LEFT!/ })).toBeDisabled()
  await waitForServerEvents(backEnd)
  postMessage(backEnd.world, leila, getUserByName(backEnd, 'Anna'), { tag: `${leila.id}_hi`, text: 'Hi!' })
  await getButton(page, strings['start-chat']).click()
  await expect(page.getByPlaceholder(strings['type-here'])).toBeVisible()
})

test('the user can write to a new match before the person’s profile is loaded', async ({ page, backEnd }) => {
  const noor = getUserByName(backEnd, 'Noor')
  backEnd.faults.silence({ path: `/users/${noor.id}` })
  backEnd.faults.silence({ path: `/users/${ANNA_ID}/events` })
  await signIn(page, backEnd)
  await page.goto(`/match/${noor.id}`)
  await page.getByLabel(strings['say-hi']).click()
  await page.keyboard.type('Hi Noor')
  // After the first press, the tab bar appears in the same position. The second press must not reach the tab bar.
  await getButton(page, strings.send).dblclick()
  await expect(getHeading(page, strings['match-congratulations-title'])).toHaveCount(0)
  await expect(getTab(page, 'Friends')).toHaveAttribute('aria-selected', 'true')
  const texts = () => getOneToOneChat(backEnd.world, ANNA_ID, noor.id).messages.map(({ text }) => text)
  await expect.poll(texts).toEqual(['Hi Noor'])
})

test('the feed shows a banner for today’s suggested people until the user opens it', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  await page.goto('/')
  const banner = getButton(page, `${strings['here-is-your']} ${strings['five-start']}`)
  await banner.click()
  await expect(getHeading(page, strings['todays-stars'])).toBeVisible()
  await expect(page.getByRole('timer')).toHaveText(/^23:/)
  await page.getByRole('button', { name: /^Leila/ }).click()
  await expect(page.getByPlaceholder(strings['type-here'])).toBeVisible()
  await page.goBack()
  await page.goBack()
  await expect(getTab(page, 'Friends')).toBeVisible()
  await expect(banner).toHaveCount(0)

  await getTab(page, 'Chats').click()
  await expect(getButton(page, strings['todays-stars'])).toBeVisible()
})

test('today’s suggested people are fetched again after an error', async ({ page, backEnd }) => {
  backEnd.faults.fail({ path: `/users/${ANNA_ID}/events` }, 500)
  await signIn(page, backEnd)
  await page.goto('/newstars')
  await expect(getHeading(page, strings['unread-list-title'])).toBeVisible()

  backEnd.faults.clear()
  await expect(page.getByRole('button', { name: /^Leila/ })).toBeVisible()
})
