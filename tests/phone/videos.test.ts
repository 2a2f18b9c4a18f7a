import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { strings } from '@/resources/strings'
import { postMessage } from '../../server/world/chat'
import { storeFile } from '../../server/world/media'
import { expect, test } from '../fixtures'
import { getUserByName } from '../get-user-by-name'
import { flick, getButton } from '../page'
import { signIn } from '../sign-in'
import { openScreen, startApplication } from './phone'

/** Returns a boolean for each visible video: whether the video is playing. */
const arePlaying = (page: Page) =>
  page.locator('video').evaluateAll((all: HTMLVideoElement[]) =>
    all
      .filter((video) => {
        const { left, right, top, bottom } = video.getBoundingClientRect()
        return right > 0 && left < innerWidth && bottom > 0 && top < innerHeight
      })
      .map(({ paused }) => !paused),
  )

const leaveAndComeBack = async (page: Page) => {
  await expect.poll(() => arePlaying(page)).toContain(true)
  const before = await arePlaying(page)
  await page.locator('#home-key').click()
  await expect.poll(() => arePlaying(page)).not.toContain(true)
  await page.locator('#home').click()
  await expect.poll(() => arePlaying(page)).toEqual(before)
}

test('a video in the feed resumes after a visit to the phone’s home screen', async ({ page, backEnd }) => {
  for (const [index, { media }] of [...backEnd.world.users.values()].entries()) {
    const tags: 'thumbnail'[] = ['thumbnail']
    media.unshift({ baseName: `v1${index}`, kind: 'videos', mediaType: 'video/mp4', tags, created: '2026-01-01' })
  }
  await signIn(page, backEnd)
  await startApplication(page)
  const first = page.locator('video').first()
  await expect(first).toBeInViewport({ ratio: 1 })
  await flick(page, { x: 60, y: 500 }, { y: -400 })
  await expect(first).not.toBeInViewport()
  await leaveAndComeBack(page)
})

test('a video on a profile resumes after a visit to the phone’s home screen', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  await startApplication(page)
  await openScreen(page, 'Profile', { userId: getUserByName(backEnd, 'Zoë').id })
  await expect(getButton(page, strings.video)).toBeInViewport()
  await leaveAndComeBack(page)

  await getButton(page, strings.video).tap()
  await getButton(page, strings.play).tap()
  await leaveAndComeBack(page)
  await expect(getButton(page, strings.play)).toHaveCount(0)
})

test('a video in a chat resumes after a visit to the phone’s home screen', async ({ page, backEnd }) => {
  const [anna, ben] = [getUserByName(backEnd, 'Anna'), getUserByName(backEnd, 'Ben')]
  const file = { fieldName: 'a.mp4', fileName: 'a.mp4', mediaType: 'video/mp4' }
  const bytes = new Uint8Array(readFileSync('server/pictures/clips/v102a.mp4'))
  const folder = `/dialogs/usermedia/${anna.id}/${ben.id}/videos`
  const name = storeFile(backEnd.world, folder, { ...file, bytes })
  postMessage(backEnd.world, ben, anna, { tag: `${ben.id}_a`, text: '', reference: `video:///${name}` })
  await signIn(page, backEnd)
  await startApplication(page)
  await openScreen(page, 'Chat', { userId: ben.id })
  await page.getByRole('img', { name: strings.video }).tap()
  await page.locator('video').evaluate((video: HTMLVideoElement) => Object.assign(video, { playbackRate: 0.1 }))
  await leaveAndComeBack(page)

  // Pauses the video, as phones do during a call.
  await page.locator('video').evaluate((video: HTMLVideoElement) => video.pause())
  await getButton(page, strings.play).tap()
  await expect.poll(() => arePlaying(page)).toEqual([true])
})
