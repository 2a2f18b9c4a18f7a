import type { Page } from '@playwright/test'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { expect, test } from './fixtures'
import { button } from './page'
import { ANNA, signIn } from './sign-in'

const opinions = ({ requests }: BackEnd) =>
  requests.find({ method: 'POST', path: /targeted\/\d+\/\d+\/tags$/ }).map(({ path, body }) => {
    const [, userId] = /(\d+)\/tags$/.exec(path) ?? []
    return [userId, (body as { tag: string }).tag]
  })

const offered = ({ world }: BackEnd) => {
  const anna = world.users.get(ANNA)
  return [...world.users.values()].filter(({ id, media }) => id !== ANNA && media.length > 0 && !anna?.opinions.has(id))
}

const openFeed = async (page: Page, backEnd: BackEnd) => {
  await signIn(page, backEnd)
  await page.goto('/')
  await expect(page.getByTestId('loading-screen')).toBeHidden()
}

test('each turn of the wheel, drag and key moves one card, and passes its person unless they are liked', async ({
  page,
  backEnd,
}) => {
  const [first, second, third, fourth] = offered(backEnd)
  await openFeed(page, backEnd)
  const card = (name = '') => page.getByRole('button', { name: new RegExp(`^${name}(,|$)`) })
  await expect(card(first?.name)).toBeVisible()

  const heart = button(page, strings.like)
  await page.mouse.dblclick(190, 300)
  await expect(heart).toBeDisabled()
  await page.mouse.dblclick(190, 300)
  await page.mouse.wheel(0, 120)
  await expect(card(second?.name)).toBeVisible()
  await expect(heart).toBeEnabled()

  await page.keyboard.press('ArrowDown')
  await expect(card(third?.name)).toBeVisible()
  await page.mouse.move(190, 600)
  await page.mouse.down()
  await page.mouse.move(190, 400, { steps: 5 })
  await page.mouse.up()
  await expect(card(fourth?.name)).toBeVisible()
  await page.keyboard.press('ArrowUp')
  await expect(card(third?.name)).toBeVisible()

  await expect
    .poll(() => opinions(backEnd))
    .toEqual([
      [first?.id, 'like'],
      [second?.id, 'dislike'],
      [third?.id, 'dislike'],
    ])
})

test('only the video of the card in front plays, and goes on where it stopped', async ({ page, backEnd }) => {
  for (const [index, person] of offered(backEnd).slice(0, 2).entries()) {
    const video = { baseName: `v1${index}`, kind: 'videos', mediaType: 'video/mp4', tags: ['thumbnail'] } as const
    person.media.unshift({ ...video, tags: [...video.tags], created: new Date().toISOString() })
  }
  /** Where the playing ones stand. */
  const playing = () =>
    page
      .locator('video')
      .evaluateAll((all: HTMLVideoElement[]) =>
        all.filter(({ paused }) => !paused).map((video) => video.getBoundingClientRect().top),
      )
  const first = page.locator('video').first()
  const place = () => first.evaluate((video: HTMLVideoElement) => video.currentTime)

  await openFeed(page, backEnd)
  await expect.poll(playing).toEqual([0])
  await button(page, strings['your-level']).click()
  await expect.poll(playing).toEqual([])
  const stopped = await place()
  await page.goBack()
  await expect.poll(playing).toEqual([0])
  expect(await place()).toBeGreaterThanOrEqual(stopped)

  await page.keyboard.press('ArrowDown')
  await expect.poll(() => first.evaluate((video: HTMLVideoElement) => video.paused)).toBe(true)
  await expect.poll(playing).toEqual([0])
})

test('a feed and a photo that got lost on the way come by themselves', async ({ page, context, backEnd }) => {
  const [first] = offered(backEnd)
  backEnd.faults.fail({ path: /weighted$/ }, 500)
  await openFeed(page, backEnd)
  await expect.poll(() => backEnd.requests.find({ path: /weighted$/ }).length).toBeGreaterThan(0)
  backEnd.faults.clear()
  backEnd.faults.fail({ path: new RegExp(`/users/${first?.id}/photos/.*1080`) }, 500, 2)
  await context.setOffline(true)
  await context.setOffline(false)

  const photo = page.locator('canvas').first()
  await expect(photo).toHaveCSS('opacity', '0')
  await expect(photo).toHaveCSS('opacity', '1')
})
