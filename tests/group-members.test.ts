import type { Page } from '@playwright/test'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { deleteGroup } from '../server/world/groups'
import { sendServerEvent } from '../server/world/server-events'
import { createUser } from '../server/world/user'
import type { Group } from '../server/world/world-types'
import { expect, test } from './fixtures'
import { getButton, getHeading, getTab } from './page'
import { ANNA_ID, signIn, waitForServerEvents } from './sign-in'

const groupOf = ({ world }: BackEnd, name: string): Group => {
  const group = [...world.groups.values()].find((one) => one.name === name)
  if (!group) throw new Error(`${name} is missing`)
  return group
}

const openMembers = async (page: Page, backEnd: BackEnd) => {
  await signIn(page, backEnd)
  await page.goto(`/groupmessages/${groupOf(backEnd, 'Weekend plans')._id}`)
  await getButton(page, 'Weekend plans').click()
  await expect(page.getByLabel(strings['search-members'])).toBeVisible()
}

const openLeaving = async (page: Page) => {
  await getButton(page, strings['group-options']).click()
  await getButton(page, strings['leave-chat']).click()
}

test('the user can search the members of a large group, even if some requests fail', async ({ page, backEnd }) => {
  const { world, faults } = backEnd
  for (let place = 100; place < 220; place += 1) {
    const user = createUser(`9${place}`, { name: `Zoe ${place}` })
    world.users.set(user.id, user)
    groupOf(backEnd, 'Weekend plans').members.push(user.id)
  }
  await openMembers(page, backEnd)
  const row = (name: string) => page.getByRole('button', { name: new RegExp(`^${name}(, \\d|$)`) })
  await expect(row('Aiko')).toBeVisible()
  faults.fail({ path: /members$/ }, 500, 1)
  await row('Aiko').hover()
  await expect(async () => {
    await page.mouse.wheel(0, 2000)
    await expect(row('Zoe 219')).toBeVisible({ timeout: 300 })
  }).toPass()

  const field = page.getByLabel(strings['search-members'])
  await field.fill(' zoe 11 ')
  await expect(row('Zoe 110')).toBeVisible()
  await expect(row('Zoe 219')).toHaveCount(0)
  await field.fill('nobody')
  await expect(row('Zoe 110')).toHaveCount(0)
  faults.silence({ path: /members$/ })
  await field.fill('AIK')
  await expect(row('Aiko')).toBeVisible()
  await expect(row('Ben')).toHaveCount(0)
  faults.clear()
  await field.fill('')
  await row('Aiko').click()
  await expect(page.getByRole('button', { name: `${strings.profile}, Aiko` })).toBeVisible()
})

test('the user stays in a group if the server refuses the request to leave', async ({ page, backEnd }) => {
  const { members } = groupOf(backEnd, 'Weekend plans')
  await openMembers(page, backEnd)
  await openLeaving(page)
  await getButton(page, strings['just-mute']).click()
  await expect(getButton(page, strings.unmute)).toBeVisible()

  await getButton(page, 'Weekend plans').click()
  await openLeaving(page)
  await expect(getButton(page, strings['just-mute'])).toHaveCount(0)
  const mend = backEnd.faults.fail({ method: 'POST', path: '/groupmessages' }, 500)
  await getButton(page, strings.leave).click()
  await getButton(page, strings.ok).click()
  await expect(getHeading(page, 'oh sweetheart')).toBeVisible()
  expect(groupOf(backEnd, 'Weekend plans').members).toEqual(members)

  mend()
  await getButton(page, strings.leave).click()
  await getButton(page, strings['got-it']).click()
  await expect(getTab(page, 'Chats')).toHaveAttribute('aria-selected', 'true')
  expect(groupOf(backEnd, 'Weekend plans').members).not.toContain(ANNA_ID)
})

test('the end of a group doesn’t interrupt a private chat with one of its members', async ({ page, backEnd }) => {
  await openMembers(page, backEnd)
  await page.getByRole('button', { name: /^Maya, \d/ }).click()
  const field = page.getByRole('textbox', { name: strings['type-here'] })
  await field.fill('Dear Maya')
  const asked = () => backEnd.requests.find({ path: /available-groups$/ }).length
  const before = asked()
  deleteGroup(backEnd.world, groupOf(backEnd, 'Weekend plans'))
  await expect.poll(asked).toBeGreaterThan(before)
  await field.pressSequentially(', how are you?', { delay: 50 })
  await expect(field).toHaveValue('Dear Maya, how are you?')
  await getButton(page, strings['navigation-bar-back-button-accessibility-label']).click()
  await expect(getTab(page, 'Chats')).toHaveAttribute('aria-selected', 'true')
})

test('a shared link to a group opens the group', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  await page.goto(`/?groupId=${groupOf(backEnd, 'Kitchen stories')._id}`)
  await expect(getButton(page, 'Kitchen stories')).toBeVisible()
  await expect(page.getByLabel(strings['type-here'])).toBeVisible()
  expect(groupOf(backEnd, 'Kitchen stories').members).toContain(ANNA_ID)

  await waitForServerEvents(backEnd)
  sendServerEvent(backEnd.world, ANNA_ID, 'event.groupmessages.shuffled', {
    groupId: groupOf(backEnd, 'Weekend plans')._id,
  })
  await getButton(page, strings['check-it-out']).click()
  await expect(getButton(page, 'Weekend plans')).toBeVisible()
  await expect(getButton(page, strings['check-it-out'])).toHaveCount(0)
})
