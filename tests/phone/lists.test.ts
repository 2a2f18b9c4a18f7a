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

/** A list that waits for something holds its rows, too, though nobody sees them. */
const expectSeen = (row: Locator) =>
  expect.poll(() => row.evaluate((element) => element.checkVisibility({ opacityProperty: true }))).toBe(true)

const topOf = async (place: Locator) => Math.round((await place.boundingBox())?.y ?? Number.NaN)

const say = (backEnd: BackEnd, from: User, text: string) =>
  postMessage(backEnd.world, from, getUserByName(backEnd, 'Anna'), { tag: `${from.id}_${text}`, text })

/** What stands where in the middle of the screen. */
const inSight = async (rows: Locator) => {
  const all = await rows.evaluateAll((elements) =>
    elements.map((element) => ({ text: element.textContent, y: Math.round(element.getBoundingClientRect().y) })),
  )
  return all.filter(({ y }) => y > 200 && y < 600)
}

/** The same, once nothing moves any more. */
const atRest = async (rows: Locator) => {
  let seen: Awaited<ReturnType<typeof inSight>> = []
  await expect(async () => {
    const before = seen
    seen = await inSight(rows)
    expect(seen).toEqual(before)
  }).toPass({ intervals: [500] })
  return seen
}

/** Who has nothing to do with Anna yet. */
const strangers = ({ world }: BackEnd) => [...world.users.values()].filter(({ events, totem }) => totem && !events.size)

test('all chats are seen after a start, also if the only match has written meanwhile', async ({ page, backEnd }) => {
  removeUserEvent(backEnd.world, getUserByName(backEnd, 'Anna'), getUserByName(backEnd, 'Tomás').id, 'match')
  await signIn(page, backEnd)
  await startApplication(page)
  await expect(page.getByText('Noor', { exact: true })).toBeAttached() // and stored with that

  await page.goto('about:blank')
  say(backEnd, getUserByName(backEnd, 'Noor'), 'Are you there?')
  await startApplication(page)
  await findTab(page, strings.chats).tap()
  await expectSeen(page.getByText('Are you there?'))
})

test('new chats move neither the matches nor what is read further down', async ({ page, backEnd }) => {
  const others = strangers(backEnd)
  const hi = (other: User) => say(backEnd, other, `Hi from ${other.name}`)
  for (const other of others.splice(0, 20)) hi(other)
  const hear = async (count: number) => {
    for (const other of others.splice(0, count)) {
      hi(other)
      await page.waitForTimeout(150) // the next one would find a list that glides back on its way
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
  expect(await topOf(matches)).toBe(top - 1000) // nothing makes up for those two now
})

test('matches stay in sight when others leave their strip', async ({ page, backEnd }) => {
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
  await page.waitForTimeout(1500) // until it rests
  for (const other of others) say(backEnd, other, 'Hi')
  await expect(first).toBeInViewport({ ratio: 1 })
})

test('a strip of matches goes as far as the last one, also while only the first ones are drawn', async ({
  page,
  backEnd,
}) => {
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
  test(`who reads up in a chat of ${kind} stays there until they come back`, async ({ page, backEnd }) => {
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
    for (let news = 0; news < 5; news++) hear() // they push it further away than the finger has
    await page.waitForTimeout(1000)
    await page.mouse.up()
    const seen = await inSight(messages)
    hear()
    await page.waitForTimeout(1000)
    expect(await inSight(messages)).toEqual(seen)
  })
}
