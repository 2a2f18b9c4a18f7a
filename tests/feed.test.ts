import type { Page } from '@playwright/test'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { expect, test } from './fixtures'
import { breakRendering, flick, getButton, runWhileInBackground } from './page'
import { ANNA_ID, signIn, waitForServerEvents } from './sign-in'

const opinions = ({ requests }: BackEnd) =>
  requests.find({ method: 'POST', path: /targeted\/\d+\/\d+\/tags$/ }).map(({ path, body }) => {
    const [, userId] = /(\d+)\/tags$/.exec(path) ?? []
    return [userId, (body as { tag: string }).tag]
  })

const offered = ({ world }: BackEnd) => {
  const anna = world.users.get(ANNA_ID)
  return [...world.users.values()].filter(
    ({ id, media }) => id !== ANNA_ID && media.length > 0 && !anna?.opinions.has(id),
  )
}

const openFeed = async (page: Page, backEnd: BackEnd) => {
  await signIn(page, backEnd)
  await page.goto('/')
  await expect(page.getByTestId('loading-screen')).toBeHidden()
}

test.use({ hasTouch: true })

test('skipping a person in the feed counts as a dislike', async ({ page, backEnd }) => {
  const [first, second, third, fourth, fifth] = offered(backEnd)
  first?.opinions.clear() // this person no longer likes Anna, so no match screen opens
  await openFeed(page, backEnd)
  const card = (name = '') => page.getByRole('button', { name: new RegExp(`^${name}(,|$)`) })
  await expect(card(first?.name)).toBeVisible()
  const place = await card(first?.name).boundingBox()
  /** Waits until the card has stopped moving, because the next gesture would interrupt its movement. */
  const comesToRest = (person = first) =>
    expect.poll(() => card(person?.name).evaluateAll(([title]) => title?.getBoundingClientRect().top)).toBe(place?.y)

  const heart = getButton(page, strings.like)
  await page.mouse.dblclick(190, 300)
  await expect(heart).toBeDisabled()
  await page.mouse.dblclick(190, 300)
  // Swipes with a finger first. While the mouse wheel or a key scrolls the list, it doesn't snap to its cards.
  await flick(page, { x: 190, y: 700 }, { y: -600 })
  await comesToRest(second)
  await expect(heart).toBeEnabled()
  await flick(page, { x: 60, y: 300 }, { x: 300 }) // this swipe does nothing, because the first photo is visible

  await page.mouse.wheel(0, 120)
  await comesToRest(third)
  await page.keyboard.press('ArrowDown')
  await comesToRest(fourth)
  await page.mouse.move(190, 600)
  await page.mouse.down()
  await page.mouse.move(190, 400, { steps: 5 })
  await page.mouse.up()
  await comesToRest(fifth)
  await page.keyboard.press('ArrowUp')
  await comesToRest(fourth)

  await expect
    .poll(() => opinions(backEnd))
    .toEqual([
      [first?.id, 'like'],
      [second?.id, 'dislike'],
      [third?.id, 'dislike'],
      [fourth?.id, 'dislike'],
    ])
})

test('a strong flick moves the feed by only one card', async ({ page, backEnd }) => {
  const people = offered(backEnd)
  await openFeed(page, backEnd)
  await expect(getButton(page, strings.like)).toBeVisible()
  const gestures = [
    ...Array(3).fill(() => flick(page, { x: 190, y: 715 }, { y: -600 }, 0.03)),
    // Presses the key twice without a pause.
    () => Promise.all([page.keyboard.press('ArrowDown'), page.keyboard.press('ArrowDown')]),
  ]
  for (const [index, move] of gestures.entries()) {
    await move()
    const next = page.getByRole('button', { name: new RegExp(`^${people[index + 1]?.name}(,|$)`) })
    await expect(next).toBeInViewport({ ratio: 1 })
  }
  await expect.poll(() => opinions(backEnd).map(([id]) => id)).toEqual(people.slice(0, 4).map(({ id }) => id))
})

test('the like button works while the feed is still moving', async ({ page, backEnd }) => {
  const [first, second] = offered(backEnd)
  second?.opinions.clear()
  await openFeed(page, backEnd)
  const place = await getButton(page, strings.like).boundingBox()
  await page.keyboard.press('ArrowDown')
  await expect(page.getByText(first?.name ?? '').first()).not.toBeInViewport()
  await page.mouse.click((place?.x ?? 0) + 20, (place?.y ?? 0) + 20)

  const told = [
    [first?.id, 'dislike'],
    [second?.id, 'like'],
  ]
  await expect.poll(() => opinions(backEnd).sort()).toEqual(told.sort())

  await page.mouse.wheel(0, 300) // the list must be able to scroll again after the press has stopped it
  await expect(page.getByText(second?.name ?? '').first()).not.toBeInViewport()
})

test('each card in the feed starts with the person’s first photo', async ({ page, backEnd }) => {
  const [first, second, ...others] = offered(backEnd)
  first?.media.push(...(second?.media ?? []))
  await openFeed(page, backEnd)
  const turned = () =>
    page
      .locator(':not([aria-hidden="true"] *)')
      .evaluateAll((views) => Math.max(...views.map(({ scrollLeft }) => scrollLeft)))
  await page.keyboard.press('ArrowRight')
  await expect.poll(turned).toBeGreaterThan(300)
  await getButton(page, strings.like).focus()

  for (const next of [second, ...others].slice(0, 4)) {
    await page.keyboard.press('ArrowDown')
    const title = page.getByRole('button', { name: new RegExp(`^${next?.name}(,|$)`) })
    await expect(title).toBeInViewport({ ratio: 1 })
    expect(await turned()).toBe(0)
    await page.keyboard.press('Enter')
    await expect(getButton(page, strings.like)).toBeEnabled()
    await page.keyboard.press('Tab')
    await expect(title).toBeFocused()
  }
})

test('only the video on the visible card plays', async ({ page, backEnd }) => {
  for (const [index, person] of offered(backEnd).slice(0, 2).entries()) {
    const video = { baseName: `v1${index}`, kind: 'videos', mediaType: 'video/mp4', tags: ['thumbnail'] } as const
    person.media.unshift({ ...video, tags: [...video.tags], created: new Date().toISOString() })
  }
  /** The vertical positions of the videos that are playing. */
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
  await getButton(page, strings['your-level']).click()
  await expect(page.getByRole('dialog', { name: strings['your-level'] })).toBeFocused()
  await expect.poll(playing).toEqual([])
  const stopped = 1 // in seconds; the video lasts three seconds, and then repeats
  await first.evaluate((video: HTMLVideoElement, at) => Object.assign(video, { currentTime: at }), stopped)
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Escape')
  await expect.poll(playing).toEqual([0])
  expect(await place()).toBeGreaterThanOrEqual(stopped)

  await page.keyboard.press('ArrowDown')
  await expect.poll(() => first.evaluate((video: HTMLVideoElement) => video.paused)).toBe(true)
  await expect.poll(playing).toEqual([0])
})

test('the feed and its photos are fetched again after an error', async ({ page, context, backEnd }) => {
  const [first] = offered(backEnd)
  backEnd.faults.fail({ path: /weighted$/ }, 500)
  await openFeed(page, backEnd)
  await expect(page.getByText(strings['unread-list-title'])).toBeVisible()
  backEnd.faults.clear()
  backEnd.faults.fail({ path: new RegExp(`/users/${first?.id}/photos/.*1080`) }, 500, 2)
  await context.setOffline(true)
  await context.setOffline(false)

  const photo = page.locator('canvas').first()
  await expect(photo).toHaveCSS('opacity', '0')
  await expect(photo).toHaveCSS('opacity', '1')
})

test('a small version of a photo is visible while the large one is loading', async ({ page, backEnd }) => {
  backEnd.faults.silence({ path: /1080x1920/ })
  await openFeed(page, backEnd)
  await expect(page.locator('canvas').first()).toHaveCSS('opacity', '1')
})

test('a new person appears in the feed while the user is looking at its end', async ({ page, backEnd }) => {
  const anna = backEnd.world.users.get(ANNA_ID)
  const [, second, ...others] = offered(backEnd)
  for (const { id } of others) anna?.opinions.set(id, 'dislike')
  await openFeed(page, backEnd)
  await expect(getButton(page, strings.like)).toBeVisible()
  await page.keyboard.press('ArrowDown')
  await expect(page.getByRole('button', { name: new RegExp(`^${second?.name}`) })).toBeInViewport({ ratio: 1 })
  await page.keyboard.press('ArrowDown')
  await expect(page.getByText(strings['no-users-text-2'])).toBeInViewport({ ratio: 1 })
  await expect.poll(() => opinions(backEnd).length).toBe(2)

  await waitForServerEvents(backEnd)
  for (const { id } of others) anna?.opinions.delete(id)
  backEnd.send(ANNA_ID, { label: 'event.users.preferences.search.updated', payload: {} })
  await expect(page.getByRole('button', { name: new RegExp(`^${others[0]?.name}`) })).toBeInViewport({ ratio: 1 })
  expect(opinions(backEnd).map(([id]) => id)).toContain(second?.id)
  expect(opinions(backEnd)).toHaveLength(2)
})

test('the feed shows a new person when the application returns to the foreground', async ({ page, backEnd }) => {
  const anna = backEnd.world.users.get(ANNA_ID)
  const people = offered(backEnd)
  for (const { id } of people) anna?.opinions.set(id, 'dislike')
  await openFeed(page, backEnd)
  await expect(page.getByText(strings['no-users-text-2'])).toBeInViewport({ ratio: 1 })
  await runWhileInBackground(page, async () => anna?.opinions.delete(people[0]?.id ?? ''))
  await expect(page.getByRole('button', { name: new RegExp(`^${people[0]?.name}`) })).toBeInViewport({ ratio: 1 })
})

test('the user can swipe past a card that fails to render', async ({ page, backEnd }) => {
  const [first, second] = offered(backEnd)
  await breakRendering(page, first?.name ?? '')
  await openFeed(page, backEnd)
  await expect(page.getByText(strings['something-went-wrong'])).toBeInViewport()
  await page.keyboard.press('ArrowDown')
  await expect(page.getByRole('button', { name: new RegExp(`^${second?.name}(,|$)`) })).toBeInViewport({ ratio: 1 })
})
