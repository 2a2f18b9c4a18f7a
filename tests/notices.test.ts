import type { Page } from '@playwright/test'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { BEN_ID } from '../server/testing/client'
import { changePassword } from '../server/world/accounts'
import { postMessage } from '../server/world/chat'
import { getFeed, likeUser } from '../server/world/relations'
import type { User } from '../server/world/user'
import { expect, test } from './fixtures'
import { getUserByName } from './get-user-by-name'
import { getButton, getHeading, getTab, getTabBarTabs, runWhileInBackground, simulatePush } from './page'
import { ANNA_ID, signIn, signInByForm, waitForServerEvents } from './sign-in'

const start = async (page: Page, backEnd: BackEnd, address = '/') => {
  await signIn(page, backEnd)
  await page.goto(address)
  await expect(getTabBarTabs(page)).toHaveCount(5)
  await expect(page.getByTestId('loading-screen')).toBeHidden()
  await waitForServerEvents(backEnd)
}

/** Simulates other people: Ben can write to Anna, and a stranger can like her. */
const othersOf = ({ world }: BackEnd) => {
  const [anna, ben] = [ANNA_ID, BEN_ID].map((id) => world.users.get(id))
  const stranger = anna && getFeed(world, anna).find(({ opinions }) => !opinions.has(ANNA_ID))
  if (!anna || !ben || !stranger) throw new Error('Somebody is missing')
  return {
    write: (text: string) => postMessage(world, ben, anna, { tag: `${BEN_ID}_${text}`, text }),
    like: () => likeUser(world, stranger, anna),
  }
}

test('notices appear one after the other, and open a screen when pressed', async ({ page, backEnd }) => {
  const notice = page.getByRole('alert')
  const powers = getHeading(page, strings['my-boosts'])
  await start(page, backEnd)

  const payload = { 'holder-id': '', 'user-id': ANNA_ID, tag: 'boost' }
  backEnd.send(ANNA_ID, { label: 'event.users.tags.set', payload })
  backEnd.send(ANNA_ID, { label: 'event.users.tags.unset', payload })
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

test('a press on the notice about a message opens the chat', async ({ page, backEnd }) => {
  const notice = page.getByRole('alert')
  const others = othersOf(backEnd)
  await start(page, backEnd)

  others.write('Are you there?')
  await expect(notice).toContainText('Ben')
  await expect(notice).toContainText('Are you there?')
  await notice.getByRole('button').click()
  await expect(page.getByRole('log').getByText('Are you there?')).toBeVisible()
  await expect(notice).toBeHidden()

  others.write('Hello?')
  others.like()
  await expect(page.getByRole('log').getByText('Hello?')).toBeVisible()
  await expect(notice).toContainText(strings['like-notification'])

  await page.getByRole('textbox').fill('Just a moment')
  await notice.getByRole('button').click()
  await expect(getHeading(page, strings.likes)).toBeVisible()
  await getButton(page, strings['navigation-bar-back-button-accessibility-label']).click()
  await expect(getHeading(page, strings.likes)).toBeHidden()
  await expect(page.getByRole('textbox')).toHaveValue('Just a moment')

  await getButton(page, strings['navigation-bar-back-button-accessibility-label']).click()
  await expect(getTab(page, 'Friends')).toHaveAttribute('aria-selected', 'true')
})

test('the match screen opens at once if the user has just liked the person', async ({ page, backEnd }) => {
  await page.addInitScript((userId) => localStorage.setItem('last-like', userId), BEN_ID)
  await start(page, backEnd)
  const payload = { type: 'match', 'user-id': BEN_ID, 'holder-id': ANNA_ID, payload: { meta: {} } }
  backEnd.send(ANNA_ID, { label: 'event.users.events.added', payload })
  await expect(getHeading(page, strings['match-congratulations-title'])).toBeVisible()
  await expect(page.getByRole('img', { name: 'Ben', exact: true })).toBeVisible()
  await getButton(page, strings['later-button-text']).click()
  await expect(getHeading(page, strings['match-congratulations-title'])).toBeHidden()
})

test('a push opens a screen only if the user taps the push', async ({ page, backEnd }) => {
  await page.addInitScript((data) => Object.assign(window, { launchPush: { data } }), { uri: `dialogs/${BEN_ID}` })
  await start(page, backEnd)
  const field = page.getByRole('textbox')
  await expect(field).toBeVisible()

  await simulatePush(page, { data: { uri: 'shop' } })
  await simulatePush(page, { data: { replyTo: BEN_ID }, action: 'Reply', replyText: 'On my way' })
  await expect(page.getByText('On my way')).toBeVisible()
  await expect(field).toBeVisible()

  await simulatePush(page, { data: { uri: 'boost_ended' }, isTapped: true })
  await expect(getHeading(page, strings['my-boosts'])).toBeVisible()
})

test('an invalid link for e-mail verification opens the application with an error', async ({ page, backEnd }) => {
  Object.assign(backEnd.world.users.get(ANNA_ID) ?? {}, { tags: [] })
  await signIn(page, backEnd)
  await page.goto('/verify-email?token=of-another-day')
  await expect(page.getByRole('alert').getByText(strings['email-not-verified-notification'])).toBeVisible()
  await expect(page.getByPlaceholder(strings['email-verification-placeholder'])).toBeVisible()
})

/** Removes all secrets from the phone's storage, except the push token. */
const loseSession = (page: Page) =>
  page.evaluate(async () => {
    const opening = indexedDB.open('tovra-secrets')
    await new Promise((opened) => (opening.onsuccess = opened))
    const change = opening.result.transaction('secrets', 'readwrite')
    const kept = 'push-token'
    change.objectStore('secrets').delete(IDBKeyRange.upperBound(kept, true))
    change.objectStore('secrets').delete(IDBKeyRange.lowerBound(kept, true))
    await new Promise((done) => (change.oncomplete = done))
  })

const endings = [
  {
    who: 'was signed out by a password change',
    end: async (page: Page, backEnd: BackEnd) => {
      changePassword(backEnd.world, getUserByName(backEnd, 'Anna'), 'secret2')
      await getButton(page, 'OK').click()
    },
  },
  {
    who: 'has lost the session token',
    end: async (page: Page) => {
      await loseSession(page)
      await page.reload()
      await getButton(page, strings.next).click()
      await page.getByRole('textbox').pressSequentially('Benny')
      await expect(page.getByRole('textbox')).toHaveValue('Benny') // the field didn't contain the previous user's name
      await getButton(page, strings['navigation-bar-back-button-accessibility-label']).click()
    },
  },
]
for (const { who, end } of endings) {
  test(`the next user doesn’t see pushes for a previous user who ${who}`, async ({ page, backEnd }) => {
    const { world } = backEnd
    const [anna, ben, maya] = [
      getUserByName(backEnd, 'Anna'),
      getUserByName(backEnd, 'Ben'),
      getUserByName(backEnd, 'Maya'),
    ]
    const isReached = ({ pushAddresses }: User) =>
      pushAddresses.some((address) => world.phones.get(address)?.size === 1)
    await page.goto('/?platform=android')
    await signInByForm(page)
    await expect.poll(() => isReached(anna)).toBe(true)

    await end(page, backEnd)
    Object.assign(ben, { email: 'ben@example.org', password: 'secret1' })
    await signInByForm(page, ben.email)
    await expect.poll(() => isReached(ben)).toBe(true)
    await runWhileInBackground(page, async () => {
      for (const to of [anna, ben]) postMessage(world, maya, to, { tag: to.id, text: `For ${to.name}` })
      const shown = () => page.evaluate(() => globalThis.tovraCalls?.find(({ call }) => call === 'show')?.values)
      await expect.poll(shown).toMatchObject([{ message: 'For Ben' }])
    })
  })
}

test.describe('on a phone where notifications aren’t allowed yet', () => {
  test.use({ permissions: [] })

  test('the application stops asking for notifications after the user has answered', async ({ page, backEnd }) => {
    await start(page, backEnd, '/?platform=android')
    const title = page.getByRole('heading', { name: 'TOVRA works better' })
    await expect(title).toBeVisible()
    await getButton(page, strings['notifications-turn-on'].toUpperCase()).click()
    await expect(title).toBeHidden()
    await page.reload()
    await expect(getTabBarTabs(page)).toHaveCount(5)
    await expect(page.getByTestId('loading-screen')).toBeHidden()
    await expect(title).toBeHidden()
  })
})
