import { badges } from '@/resources/catalogues/badges'
import { strings } from '@/resources/strings'
import { expect, test } from './fixtures'
import { getButton, getHeading, getTab } from './page'
import { ANNA_ID, openSettings, signIn, waitForServerEvents } from './sign-in'

const history = { method: 'GET', path: /rewards\/history/ }

test('the popup for new gifts opens only once, even after a reload', async ({ page, backEnd }) => {
  const rewards = { consumables: [], invites: 1, boosts: 0, superlikes: 0 }
  Object.assign(backEnd.world.users.get(ANNA_ID) ?? {}, { gifts: rewards })
  const gifts = page.getByRole('heading', { name: strings['friends-gifts'] })
  const reads = () => backEnd.requests.find(history).length

  await signIn(page, backEnd)
  await page.goto('/')
  await expect(gifts).toBeVisible()
  await waitForServerEvents(backEnd)
  const before = reads()
  backEnd.send(ANNA_ID, { label: 'event.benefits.rewards.granted.v2', payload: { rewards } })
  await page.getByRole('button', { name: strings.close }).click({ position: { x: 5, y: 5 } })
  await expect.poll(reads).toBe(before + 1)
  await expect(gifts).toBeHidden()

  await page.reload()
  await expect.poll(reads).toBe(before + 2)
  await page.waitForLoadState('networkidle')
  await expect(gifts).toBeHidden()
})

test('the popup for new gifts opens only after the user has stopped typing', async ({ page, backEnd }) => {
  const rewards = { consumables: [], invites: 1, boosts: 0, superlikes: 0 }
  const [ben] = [...backEnd.world.users.values()].filter(({ name }) => name === 'Ben')
  const field = page.getByLabel(strings['type-here'])
  await signIn(page, backEnd)
  await page.goto(`/dialogs/${ben?.id}`)
  await field.pressSequentially('One ')

  Object.assign(backEnd.world.users.get(ANNA_ID) ?? {}, { gifts: rewards })
  backEnd.send(ANNA_ID, { label: 'event.benefits.rewards.granted.v2', payload: { rewards } })
  await field.pressSequentially('sentence takes its time', { delay: 100 })

  await expect(field).toHaveValue('One sentence takes its time')
  await expect(page.getByRole('heading', { name: strings['friends-gifts'] })).toBeVisible()
})

test('the popup for a new badge doesn’t interrupt a user who is adding a photo', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  await page.goto('/')
  await getTab(page, strings.profile).click()
  await getButton(page, strings['add-media']).first().click()
  await getButton(page, strings['add-content-plus']).click()
  const question = page.getByRole('dialog', { name: strings['media-picker-title'] })
  await expect(question).toBeVisible()

  await waitForServerEvents(backEnd)
  backEnd.send(ANNA_ID, { label: 'events.benefits.badges.achieved', payload: { 'badge-id': badges[0]?.badgeId } })
  await expect.poll(() => backEnd.requests.find({ path: '/annals/badge-achieved' })).toHaveLength(1)
  await question.getByRole('button', { name: strings.cancel }).click()
  await getHeading(page, strings['add-content-hint1-title']).click()
  await page.goBack()

  await expect(getHeading(page, badges[0]?.name ?? '')).toBeVisible()
})

test('the back button leads from the shop to the screen below the popup', async ({ page, backEnd }) => {
  const rewards = { consumables: [], invites: 1, boosts: 0, superlikes: 0 }
  const settings = getButton(page, strings['profile-settings-main-account'])
  await signIn(page, backEnd)
  await page.goto('/')
  await openSettings(page)
  await expect(settings).toBeVisible()
  Object.assign(backEnd.world.users.get(ANNA_ID) ?? {}, { gifts: rewards })
  backEnd.send(ANNA_ID, { label: 'event.benefits.rewards.granted.v2', payload: { rewards } })

  await getButton(page, strings['Whats-there']).click()
  await getTab(page, strings.shop).waitFor()
  await page.goBack()
  await expect(settings).toBeVisible()

  await page.goBack()
  await getTab(page, strings.shop).click()
  await page.goBack()
  await expect(getButton(page, strings.like)).toBeVisible()
})

test('the popup for new gifts waits until the details of a new level are closed', async ({ page, backEnd }) => {
  const rewards = { consumables: [], invites: 1, boosts: 0, superlikes: 0 }
  const friendship = { level: 2, value: 300 }
  const gifts = getHeading(page, strings['friends-gifts'])
  await signIn(page, backEnd)
  await page.goto('/')
  await waitForServerEvents(backEnd)
  Object.assign(backEnd.world.users.get(ANNA_ID) ?? {}, { gifts: rewards, friendship })
  backEnd.send(ANNA_ID, {
    label: 'event.users.totems.friendship.level.changed',
    payload: { ...friendship, 'user-id': ANNA_ID, 'next-level-time': '' },
  })
  backEnd.send(ANNA_ID, { label: 'event.benefits.rewards.granted.v2', payload: { rewards } })

  await getButton(page, strings['take-a-look']).click()
  await expect(getHeading(page, strings.bonus)).toBeVisible()
  await expect(gifts.waitFor({ timeout: 2000 })).rejects.toThrow('Timeout')
  await page.goBack()
  await expect(gifts).toBeVisible()
})
