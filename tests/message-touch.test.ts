import { readFile } from 'node:fs/promises'
import type { Locator, Page } from '@playwright/test'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { BEN_ID } from '../server/testing/client'
import { postMessage } from '../server/world/chat'
import { storeFile } from '../server/world/media'
import { expect, test } from './fixtures'
import { getButton, swipeLeft } from './page'
import { ANNA_ID, signIn } from './sign-in'

const openChat = async (page: Page, backEnd: BackEnd) => {
  await signIn(page, backEnd)
  await page.goto(`/dialogs/${BEN_ID}`)
}

const message = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text })
const hold = (page: Page, text: string) => message(page, text).click({ delay: 700 })
const choose = (page: Page, title: string) => page.getByRole('menuitem', { name: title, exact: true }).click()

const rightEdge = async (place: Locator) => {
  const { x, width } = (await place.boundingBox()) ?? { x: 0, width: 0 }
  return Math.round(x + width)
}

test('the user can react to messages, reply to them, and delete them by touch', async ({ page, backEnd }) => {
  const reactions = () => backEnd.requests.find({ path: /reactions$/ }).map(({ body }) => Object(body).reactionTypes)
  await openChat(page, backEnd)

  await message(page, 'A woman of culture').dblclick()
  await expect(message(page, 'A woman of culture').getByRole('button', { name: 'red heart' })).toBeVisible()
  await hold(page, 'A woman of culture')
  await getButton(page, 'fire').click()
  await expect.poll(reactions).toEqual([['redHeart'], ['fire']])
  await message(page, 'A woman of culture').getByRole('button', { name: 'fire' }).click()
  await expect.poll(reactions).toEqual([['redHeart'], ['fire'], []])

  await swipeLeft(page, message(page, 'Depends'))
  await expect(page.getByText('Reply to Ben')).toBeVisible()
  await message(page, 'What are you cooking').press('ArrowLeft')
  await expect(page.getByText('Reply to Anna')).toBeVisible()

  await hold(page, 'What are you cooking')
  await choose(page, strings.edit)
  await expect(page.getByLabel(strings['type-here'])).toBeFocused()

  const own = await rightEdge(message(page, 'What are you cooking'))
  await hold(page, 'What are you cooking')
  await expect.poll(() => rightEdge(page.getByRole('menu'))).toBe(own)
  await choose(page, strings.delete)
  await choose(page, strings['delete-for-everyone'])
  await expect(message(page, 'What are you cooking')).toBeHidden()
  await expect.poll(() => backEnd.requests.find({ method: 'DELETE', path: /^\/dialogs/ }).length).toBe(1)
})

test('the play button fetches a video again after an error', async ({ page, backEnd }) => {
  const { world } = backEnd
  const [anna, ben] = [ANNA_ID, BEN_ID].map((id) => world.users.get(id))
  if (!anna || !ben) throw new Error('Nobody is there')
  const bytes = new Uint8Array(await readFile('server/pictures/clips/v102a.mp4'))
  const file = { fieldName: 'a.mp4', fileName: 'a.mp4', mediaType: 'video/mp4', bytes }
  const name = storeFile(world, `/dialogs/usermedia/${ANNA_ID}/${BEN_ID}/videos`, file)
  postMessage(world, ben, anna, { tag: `${BEN_ID}_a`, text: '', reference: `video:///${name}` })
  const download = { path: new RegExp(`${name}$`) }
  backEnd.faults.fail(download, 500, 1)
  await openChat(page, backEnd)

  const video = page.getByRole('img', { name: strings.video })
  await video.click()
  await getButton(page, strings.play).click()
  await expect(page.getByRole('slider')).toHaveAttribute('aria-valuemax', '3')
  await page.keyboard.press('Escape')
  await video.click()
  await expect(page.getByRole('slider')).toHaveAttribute('aria-valuemax', '3')
  expect(backEnd.requests.find(download).map(({ status }) => status)).toEqual([500, 206])
})
