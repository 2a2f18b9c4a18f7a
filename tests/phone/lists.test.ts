import type { Locator } from '@playwright/test'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../../server/back-end'
import { postMessage } from '../../server/world/chat'
import { addGroupMessage } from '../../server/world/groups'
import { createMatch } from '../../server/world/relations'
import type { User } from '../../server/world/user'
import { removeUserEvent } from '../../server/world/user-events'
import { expect, test } from '../fixtures'
import { getUserByName } from '../get-user-by-name'
import { flick } from '../page'
import { ANNA_ID, signIn } from '../sign-in'
import { findTab, openScreen, startApplication } from './phone'

/** Checks that a row is visible. Until a list is ready, its rows exist, but are transparent. */
const expectSeen = (row: Locator) =>
  expect.poll(() => row.evaluate((element) => element.checkVisibility({ opacityProperty: true }))).toBe(true)

const topOf = async (place: Locator) => Math.round((await place.boundingBox())?.y ?? Number.NaN)

const say = (backEnd: BackEnd, from: User, text: string) =>
  postMessage(backEnd.world, from, getUserByName(backEnd, 'Anna'), { tag: `${from.id}_${text}`, text })

/** Returns the text and the position of each row in the middle of the screen. */
const inSight = async (rows: Locator) => {
  const all = await rows.evaluateAll((elements) =>
    elements.map((element) => ({ text: element.textContent, y: Math.round(element.getBoundingClientRect().y) })),
  )
  return all.filter(({ y }) => y > 200 && y < 600)
}

/** Like `inSight`, but waits until the rows have stopped moving. */
const atRest = async (rows: Locator) => {
  let seen: Awaited<ReturnType<typeof inSight>> = []
  await expect(async () => {
    const before = seen
    seen = await inSight(rows)
    expect(seen).toEqual(before)
  }).toPass({ intervals: [500] })
  return seen
}

/** Returns the users who have a totem, but no likes, matches or chats. */
const strangers = ({ world }: BackEnd) => [...world.users.values()].filter(({ events, totem }) => totem && !events.size)

test('all chats are visible at launch, even if the only match has become a chat', async ({ page, backEnd }) => {
  removeUserEvent(backEnd.world, getUserByName(backEnd, 'Anna'), getUserByName(backEnd, 'Tomás').id, 'match')
  await signIn(page, backEnd)
  await startApplication(page)
  await expect(page.getByText('Noor', { exact: true })).toBeAttached() // waits until the phone has stored this match

  await page.goto('about:blank')
  say(backEnd, getUserByName(backEnd, 'Noor'), 'Are you there?')
  await startApplication(page)
  await findTab(page, strings.chats).tap()
  await expectSeen(page.getByText('Are you there?'))
})

test('new chats don’t move the visible part of the list', async ({ page, backEnd }) => {
  const others = strangers(backEnd)
  const hi = (other: User) => say(backEnd, other, `Hi from ${other.name}`)
  for (const other of others.splice(0, 20)) hi(other)
  const hear = async (count: number) => {
    for (const other of others.splice(0, count)) {
      hi(other)
      await page.waitForTimeout(150) // lets the list scroll back before the next chat arrives
    }
    await page.waitForTimeout(1000)
  }
  const scroll = async (way: number) => {
    for (let step = 0; step < 20; step++) {
      await page.mouse.wheel(0, way / 20)
      await page.waitForTimeout(50)
    }
    await page.waitForTimeout(500)
  }
  await signIn(page, backEnd)
  await startApplication(page)
  await findTab(page, strings.chats).tap()
  const rows = page.getByText('Hi from')
  await expectSeen(rows.first())
  const matches = page.getByRole('heading', { name: strings.matches }).last()
  const top = await topOf(matches)

  await findTab(page, strings.friends).tap()
  await hear(3)
  await findTab(page, strings.chats).tap()
  expect(await topOf(matches)).toBe(top)
  await hear(3)
  expect(await topOf(matches)).toBe(top)

  await page.mouse.move(190, 400)
  await scroll(1000)
  const seen = await inSight(rows)
  await hear(2)
  expect(await inSight(rows)).toEqual(seen)

  await scroll(-2000)
  await hear(2)
  await scroll(1000)
  expect(await topOf(matches)).toBe(top - 1000) // new chats don't move a list that is at its top
})

test('the list of matches scrolls back if only a few matches remain', async ({ page, backEnd }) => {
  const others = strangers(backEnd).slice(0, 8)
  for (const other of others) createMatch(backEnd.world, getUserByName(backEnd, 'Anna'), other)
  await signIn(page, backEnd)
  await startApplication(page)
  await findTab(page, strings.chats).tap()
  const first = page.getByText('Noor', { exact: true })
  await expect(async () => {
    await flick(page, { x: 350, y: 240 }, { x: -300 })
    await expect(first).not.toBeInViewport({ timeout: 1000 })
  }).toPass()
  await page.waitForTimeout(1500) // waits until the matches have stopped moving
  for (const other of others) say(backEnd, other, 'Hi')
  await expect(first).toBeInViewport({ ratio: 1 })
})

test('the list of matches has its full length before all matches are rendered', async ({ page, backEnd }) => {
  const others = strangers(backEnd)
  for (const other of others) createMatch(backEnd.world, getUserByName(backEnd, 'Anna'), other)
  await signIn(page, backEnd)
  await startApplication(page)
  await findTab(page, strings.chats).tap()
  const first = page.getByText('Noor', { exact: true })
  await expectSeen(first)
  const length = () => first.evaluate((name) => name.closest('[class$=ScrollView]')?.scrollWidth)
  await expect.poll(length).toBeGreaterThan(others.length * 110)
})

for (const kind of ['two people', 'a group']) {
  test(`new messages don’t scroll a chat of ${kind} while the user reads older messages`, async ({ page, backEnd }) => {
    const ben = getUserByName(backEnd, 'Ben')
    const group = [...backEnd.world.groups.values()].find(({ members }) => members.includes(ANNA_ID))
    let count = 0
    const hear = () => {
      const text = `Line ${++count}`
      if (kind === 'two people') say(backEnd, ben, text)
      else if (group) addGroupMessage(backEnd.world, group, { text, senderId: ben.id })
    }
    while (count < 60) hear()
    await signIn(page, backEnd)
    await startApplication(page)
    if (kind === 'two people') await openScreen(page, 'Chat', { userId: ben.id })
    else await openScreen(page, 'GroupChat', { groupId: group?._id })
    const line = (number: number) => page.getByRole('article').filter({ hasText: `Line ${number}` })
    await expect(line(60)).toBeInViewport({ ratio: 1 })

    const messages = page.getByRole('article')
    for (const way of [90, 400]) {
      await flick(page, { x: 190, y: 300 }, { y: way })
      const seen = await atRest(messages)
      await expect(line(60)).not.toBeInViewport()
      hear()
      hear()
      await page.waitForTimeout(1000)
      expect(await inSight(messages)).toEqual(seen)
    }

    await expect(async () => {
      await flick(page, { x: 190, y: 650 }, { y: -400 })
      await expect(line(count)).toBeInViewport({ timeout: 2000 })
    }).toPass()
    await page.waitForTimeout(1000)
    hear()
    await expect(line(count)).toBeInViewport({ ratio: 1 })

    await page.mouse.move(190, 300)
    await page.mouse.down()
    await page.mouse.move(190, 420, { steps: 5 })
    for (let news = 0; news < 5; news++) hear() // new messages move the chat's end farther away than the finger did
    await page.waitForTimeout(1000)
    await page.mouse.up()
    const seen = await inSight(messages)
    hear()
    await page.waitForTimeout(1000)
    expect(await inSight(messages)).toEqual(seen)
  })
}
