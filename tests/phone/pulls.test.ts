import type { Locator, Page } from '@playwright/test'
import { StorageKeys } from '@/core/storage/storage-keys'
import { getDateYearsAgo, toIsoDate } from '@/core/utilities/birthday'
import { AccountRoutes, RegistrationQuizRoutes, RootRoutes } from '@/navigation/routes'
import { newSkins } from '@/resources/catalogues/outfits'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../../server/back-end'
import { expect, test } from '../fixtures'
import { getUserByName } from '../get-user-by-name'
import { flick, getButton, getElementMiddle, getHeading } from '../page'
import { signIn } from '../sign-in'
import { dragSlowly, findApplicationErrors, findTab, openScreen, startApplication } from './phone'

const boxOf = async (view: Locator) => (await view.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 }

/** Returns an element's visible opacity, which includes the opacity of all its parents. */
const opacityOf = (view: Locator) =>
  view.evaluate((element) => {
    let opacity = 1
    for (let box: Element | null = element; box; box = box.parentElement)
      opacity *= Number(getComputedStyle(box).opacity)
    return opacity
  })

/** Opens the application as Anna, who has seen the totem's hints and has the badge for the first outfit. */
const startAsAnna = async (page: Page, backEnd: BackEnd) => {
  const anna = getUserByName(backEnd, 'Anna')
  anna.badges.push({ badgeId: 'update1Totem-faceshopping', status: 'achieved', place: null })
  await page.addInitScript(
    ([key = '', value = '']) => localStorage.setItem(key, value),
    [StorageKeys.TotemHintsShown, JSON.stringify({ [anna.id]: { areShown: true } })],
  )
  await signIn(page, backEnd)
  await startApplication(page)
}

/** In ms. The time to wait before a tap, because a tap on a moving list only stops the list. */
const REST = 700

for (const moment of ['while the match screen opens', 'after the match screen has opened']) {
  test(`the feed stops at a card if the finger is lifted ${moment}`, async ({ page, backEnd }) => {
    const [anna, robin] = [getUserByName(backEnd, 'Anna'), getUserByName(backEnd, 'Robin')]
    robin.opinions.set(anna.id, 'like')
    const answer = backEnd.faults.hold({ method: 'POST', path: /targeted\/\d+\/\d+\/tags$/ })
    await startAsAnna(page, backEnd)
    const card = page.getByRole('button', { name: /^Robin,/, includeHidden: true }).first()
    await expect(card).toBeInViewport()
    const { y } = await boxOf(card)
    await getButton(page, strings.like).tap()
    await page.mouse.move(60, 500)
    await page.mouse.down()
    await page.mouse.move(60, 300, { steps: 5 })
    answer()
    await expect(getHeading(page, strings['match-congratulations-title'])).toBeVisible()
    if (moment !== 'while the match screen opens') await expect(card).toBeHidden()
    await page.mouse.up()
    await page.getByText(strings['later-button-text']).tap()
    await expect.poll(async () => (await boxOf(card)).y).toBe(y)
  })
}

test('the feed stops at a card if the user goes to the home screen during a drag', async ({ page, backEnd }, {
  project,
}) => {
  test.skip(project.name !== 'android', 'iPhones see to that themselves')
  await startAsAnna(page, backEnd)
  const card = page.getByRole('button', { name: /^Robin,/ }).first()
  await expect(card).toBeInViewport()
  const { y } = await boxOf(card)
  await page.mouse.move(60, 500)
  await page.mouse.down()
  await page.mouse.move(60, 400, { steps: 5 })
  await page.locator('#home-key').dispatchEvent('click')
  await page.mouse.up()
  expect((await boxOf(card)).y).toBeLessThan(y)
  await page.locator('#home').click()
  await expect.poll(async () => (await boxOf(card)).y).toBe(y)
})

test('photos snap back into place if another screen covers them during a drag', async ({ page, backEnd }) => {
  const [anna, robin] = [getUserByName(backEnd, 'Anna'), getUserByName(backEnd, 'Robin')]
  for (const { media } of [anna, robin]) {
    const [photo] = media
    if (photo) media.push(...Array.from({ length: 7 }, (_, index) => ({ ...photo, baseName: `p${index}` })))
  }
  await startAsAnna(page, backEnd)
  const pullUnderProfile = async (photo: Locator, y: number) => {
    await expect(photo).toBeInViewport()
    const { x } = await boxOf(photo)
    await page.mouse.move(300, y)
    await page.mouse.down()
    await page.mouse.move(150, y, { steps: 5 })
    await expect.poll(async () => (await boxOf(photo)).x).toBeLessThan(x)
    await openScreen(page, RootRoutes.Profile, { userId: getUserByName(backEnd, 'Ben').id })
    await expect(photo).toBeHidden()
    await page.mouse.up()
    await getButton(page, strings['navigation-bar-back-button-accessibility-label']).last().tap()
    await expect.poll(async () => (await boxOf(photo)).x).toBe(x)
  }
  await pullUnderProfile(page.locator(`[style*="${robin.media[0]?.baseName}"]`).first(), 400)
  await openScreen(page, AccountRoutes.EditAccount)
  const main = page.getByRole('button', { name: /^Photo,/, includeHidden: true })
  await main.tap({ trial: true, scroll: 'none' }) // waits until the photo has stopped moving
  await pullUnderProfile(main, 250)
})

test('the end of the feed shows the banner for today’s suggested people', async ({ page, backEnd }) => {
  const anna = getUserByName(backEnd, 'Anna')
  for (const { id } of backEnd.world.users.values()) anna.opinions.set(id, 'dislike')
  await startAsAnna(page, backEnd)
  await expect(page.getByText(strings['no-users-text-2'])).toBeInViewport()
  await expect(getButton(page, `${strings['here-is-your']} ${strings['five-start']}`)).toBeInViewport()
  expect(await findApplicationErrors(page)).toEqual([])
})

test('a horizontal list scrolls to its new end when items are removed', async ({ page, backEnd }) => {
  const anna = getUserByName(backEnd, 'Anna')
  const [photo] = anna.media
  anna.treats = { 'dry-kibble': 2, noodles: 2, 'avo-toast-and-egg': 2, pancakes: 1 }
  anna.media = photo ? Array.from({ length: 7 }, (_, index) => ({ ...photo, baseName: `p${index}` })) : []
  await startAsAnna(page, backEnd)
  await findTab(page, strings.totem).tap()
  const more = getButton(page, strings['get-treats']).first()
  const { y } = await boxOf(page.getByRole('button', { name: /^Noodles/ }))
  await dragSlowly(page, { x: 350, y: y + 50 }, { x: -300 })
  await page.waitForTimeout(REST)
  await page.getByRole('button', { name: /^Pancakes/ }).tap()
  await expect(page.getByRole('button', { name: /^Pancakes/ })).toHaveCount(0)
  // The button after the last treat is at the right edge of the screen. This shows that the list is at its new end.
  await expect.poll(async () => (await boxOf(more)).x).toBe(390 - 16 - 111)

  await openScreen(page, AccountRoutes.EditAccount)
  const photos = page.getByRole('button', { name: /^Photo/ })
  await expect(photos).toHaveCount(7)
  await dragSlowly(page, { x: 350, y: 250 }, { x: -300 })
  await page.waitForTimeout(REST)
  await photos.last().tap()
  anna.media.shift() // simulates that another phone has deleted the first photo
  await getButton(page, strings.delete).tap()
  await expect(photos).toHaveCount(5)
  await expect(photos.first()).toBeInViewport({ ratio: 1 })
})

test('the user can drag a slider back from both ends', async ({ page }) => {
  await startApplication(page)
  await openScreen(page, RegistrationQuizRoutes.HeadOrHeartQuestion)
  const slider = page.getByRole('slider')
  await slider.tap({ trial: true }) // waits until the slider has stopped moving
  const { x, y, width } = await boxOf(slider)
  for (const [end, value] of [
    [x + 5, 0],
    [x + width - 5, 50],
  ] as const) {
    await dragSlowly(page, { x: x + width / 2, y: y + 45 }, { x: end - x - width / 2 })
    await expect(slider).toHaveAttribute('aria-valuenow', `${value}`)
    await dragSlowly(page, { x: end, y: y + 45 }, { x: x + width / 2 - end })
    await expect(slider).toHaveAttribute('aria-valuenow', '25')
  }
})

test('the birthday picker turns back if the user chooses a date that isn’t allowed', async ({ page, backEnd }) => {
  // Needs a month that the user can't choose. From January to June, this is a future month. From July on, it is a month
  // before the earliest birthday.
  const isEarly = new Date().getMonth() < 6
  getUserByName(backEnd, 'Anna').birthday = isEarly ? toIsoDate(new Date()) : getDateYearsAgo(100)
  await startAsAnna(page, backEnd)
  await openScreen(page, AccountRoutes.VerifyAge)
  const month = page.getByText(new Date().toLocaleString('en', { month: 'long' }), { exact: true })
  const { x, y } = await getElementMiddle(month)
  const top = (await boxOf(month)).y
  // Records all positions of the wheel, because it may turn back before the test can check it.
  const places = await month.evaluateHandle((element) => {
    const seen: number[] = []
    addEventListener('scroll', () => seen.push(element.getBoundingClientRect().y), true)
    return seen
  })
  await page.mouse.move(x, y)
  await page.mouse.down()
  await page.mouse.move(x, y + (isEarly ? -80 : 80), { steps: 5 })
  await expect.poll(async () => (await places.jsonValue()).some((place) => place !== top)).toBe(true)
  await page.mouse.up()
  await expect.poll(async () => (await boxOf(month)).y).toBe(top)
})

test('the user can save a birthday after the wheels of the picker have stopped', async ({ page, backEnd }) => {
  const anna = getUserByName(backEnd, 'Anna')
  anna.birthday = '1996-02-29'
  await startAsAnna(page, backEnd)
  await openScreen(page, AccountRoutes.VerifyAge)
  await page.getByText(strings['show-age-setting']).click()
  const year = page.getByText('1996', { exact: true })
  const { x, y } = await getElementMiddle(year)
  const top = (await boxOf(year)).y
  await flick(page, { x, y }, { y: 80 })
  await expect.poll(async () => (await boxOf(year)).y).not.toBe(top)
  await getButton(page, strings.save).click()
  await expect.poll(() => anna.birthday).not.toBe('1996-02-29')
})

test('the list of looks in the shop opens below the totem', async ({ page, backEnd }, { project }) => {
  test.skip(project.name === 'android', 'where a totem has skins in their place')
  const anna = getUserByName(backEnd, 'Anna')
  for (const { accessoryId, skinToneId, eyeId } of newSkins) anna.ownedItems.push(accessoryId, skinToneId, eyeId)
  anna.ownedItems = anna.ownedItems.filter((id) => id !== 'eyes-neon') // removes an item, so one look can be bought
  await startAsAnna(page, backEnd)
  await findTab(page, strings.shop).tap()
  await page.getByRole('tab', { name: 'Outfits' }).tap()
  await page.getByRole('tab', { name: strings['ready-made-looks'] }).tap()
  const firefly = page.getByRole('checkbox', { name: 'Firefly' })
  await expect.poll(() => opacityOf(firefly)).toBe(1)
  const { y } = await boxOf(firefly)
  await dragSlowly(page, { x: 60, y: 700 }, { y: -60 })
  await expect.poll(async () => (await boxOf(firefly)).y).toBe(y)
  await dragSlowly(page, { x: 60, y: 700 }, { y: -250 })
  await expect(firefly).not.toBeInViewport()
  await page.getByRole('tab', { name: 'Powers' }).tap()
  await page.getByRole('tab', { name: 'Outfits' }).tap()
  await expect.poll(async () => (await boxOf(firefly)).y).toBe(y)
  await expect.poll(() => opacityOf(firefly)).toBe(1)

  await dragSlowly(page, { x: 60, y: 700 }, { y: -250 })
  await page
    .getByRole('button', { name: /^Firefly, / })
    .last()
    .tap()
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^Firefly, / })
    .tap()
  await expect.poll(() => opacityOf(page.locator('[style*="more-items-coming"]'))).toBe(1)

  await getButton(page, strings['try-it-now']).tap()
  await expect.poll(() => opacityOf(firefly)).toBe(1)
  await dragSlowly(page, { x: 60, y: 700 }, { y: -250 })
  await expect.poll(() => opacityOf(firefly)).toBe(0)
  await flick(page, { x: 60, y: 400 }, { y: 400 })
  await expect.poll(() => opacityOf(firefly)).toBe(1)
})
