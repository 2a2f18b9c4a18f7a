import type { Page } from '@playwright/test'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { expect, test } from './fixtures'
import { getUserByName } from './get-user-by-name'
import { flick, getButton, getElementMiddle, runWhileInBackground } from './page'
import { ANNA_ID, signIn } from './sign-in'

const [MATEO, ZOE, LEILA, NOBODY] = ['20000000109', '20000000110', '20000000112', '20000000999']

const open = async (page: Page, backEnd: BackEnd, path: string) => {
  await signIn(page, backEnd)
  await page.goto(path)
  await expect(page.getByTestId('loading-screen')).toBeHidden()
}

/** The heading of a profile, with the person's name and age. */
const title = (page: Page) => page.getByRole('heading', { name: /, \d\d$/ })

const closeAlert = (page: Page, text: string) =>
  page.getByRole('alertdialog').filter({ hasText: text }).getByRole('button').click()

test('the user can buy superlikes if none are left', async ({ page, backEnd }) => {
  backEnd.faults.silence({ method: 'GET', path: /^\/users\/\d+$/ })
  await open(page, backEnd, '/')
  await getButton(page, strings.profile).first().click()
  await expect(title(page)).toBeVisible()

  const [superlike, like] = [getButton(page, strings.superlike), getButton(page, strings.like).last()]
  backEnd.faults.fail({ method: 'PUT', path: /personal$/ }, 400, 1)
  await superlike.click()
  await closeAlert(page, strings['superlike-error'])
  await expect(like).toBeEnabled()

  // Removes Anna's superlikes on the server. The application doesn't know this, and still shows three.
  Object.assign(backEnd.world.users.get(ANNA_ID) ?? {}, { superlikes: 0 })
  await superlike.click()
  await getButton(page, '99 coins').click()
  await getButton(page, strings.nice).click()
  await expect(superlike).toBeDisabled()
  await expect(like).toBeDisabled()
})

test('the back button of a profile reacts to a press at the button’s lower edge', async ({ page, backEnd }) => {
  await open(page, backEnd, '/')
  await getButton(page, strings.profile).first().click()
  await expect(title(page)).toBeVisible()
  const back = getButton(page, strings['navigation-bar-back-button-accessibility-label'])
  await back.click({ trial: true }) // waits until the button has stopped moving
  const { height = 0 } = (await back.boundingBox()) ?? {}
  await back.click({ position: { x: 20, y: height - 2 } })
  await expect(title(page)).toBeHidden()
})

test('dragging the tabs of a profile scrolls the profile', async ({ page, backEnd }) => {
  getUserByName(backEnd, 'Mateo').about = 'There is more to tell. '.repeat(60)
  await open(page, backEnd, `/people/${MATEO}`)
  const totem = page.getByRole('tab', { name: strings.totem }).last()
  const place = await getElementMiddle(totem)
  await flick(page, place, { y: -100 })
  await expect.poll(async () => (await totem.boundingBox())?.y).toBeLessThan(place.y - 75)
  await expect(totem).toHaveAttribute('aria-selected', 'false')
})

test('the shop doesn’t open after a failed superlike if the user has left the profile', async ({ page, backEnd }) => {
  await open(page, backEnd, '/')
  await getButton(page, strings.profile).first().click()
  // Removes Anna's superlikes on the server. The application doesn't know this, and still shows three.
  Object.assign(backEnd.world.users.get(ANNA_ID) ?? {}, { superlikes: 0 })
  const answer = backEnd.faults.hold({ method: 'PUT', path: /personal$/ })
  await getButton(page, strings.superlike).click()
  await page.goBack()
  await expect(title(page)).toBeHidden()
  answer()
  await closeAlert(page, strings['superlike-error'])
  await expect(page.getByRole('dialog')).toBeHidden()
})

test('a blocked person returns to the feed if the server refuses the block', async ({ page, backEnd }) => {
  await open(page, backEnd, '/')
  await getButton(page, strings.profile).first().click()
  const name = (await title(page).getAttribute('aria-label')) ?? ''
  const block = async () => {
    await getButton(page, strings.report).click()
    await getButton(page, `${strings.block} ${name.split(',')[0]}`).click()
    await getButton(page, strings.block).click()
  }
  backEnd.faults.fail({ path: /targeted/ }, 500, 2)
  await block()
  await closeAlert(page, strings['block-user-error'])
  await expect(title(page)).toBeHidden()

  await page.keyboard.press('ArrowDown')
  await getButton(page, name).click()
  await block()
  await expect(title(page)).toBeHidden()
  await expect(getButton(page, name)).toHaveCount(0)
})

test('the report form keeps its text until the server has received the report', async ({ page, backEnd }) => {
  await open(page, backEnd, `/people/${LEILA}`)
  await getButton(page, strings.report).click()
  await getButton(page, strings['report-action-sheet-report-button-title']).click()
  const submit = getButton(page, strings.submit)
  await submit.click()
  await page.getByRole('radio', { name: strings['report-scam'] }).press('Space')
  await page.getByRole('textbox').fill('Sells\numbrellas ')

  backEnd.faults.fail({ path: /user-report/ }, 500, 1)
  await submit.click()
  await expect(page.getByText(strings['report-error'])).toBeVisible()
  await submit.click()
  await closeAlert(page, strings['report-alert-success-message'])
  await expect(title(page)).toBeVisible()
  const report = {
    reportUserId: LEILA,
    reportReason: strings['report-scam'],
    reportComment: 'Sells\numbrellas ',
    content: `dialogs/20000000042:${LEILA}`,
  }
  expect(backEnd.requests.find({ path: /user-report/ }).map(({ body }) => body)).toEqual([report, report])
})

test('a profile is fetched again after an error', async ({ page, backEnd }) => {
  const recover = backEnd.faults.fail({ path: `/users/${MATEO}` }, 500)
  await open(page, backEnd, `/people/${MATEO}`)
  await expect(page.getByText(strings['read-profile-error'])).toBeVisible()
  await runWhileInBackground(page, async () => recover())
  await expect(title(page)).toBeVisible()

  await open(page, backEnd, `/people/${NOBODY}`)
  await expect(page.getByText(strings['blocked-user-view-text'])).toBeVisible()
})

test('the media viewer fetches a video only after the user has pressed play', async ({ page, backEnd }) => {
  await open(page, backEnd, `/people/${ZOE}`)
  await getButton(page, strings.video).click()
  await expect(page.getByText('4 / 4')).toBeVisible()
  const [play, like] = [getButton(page, strings.play), getButton(page, strings.like).last()]
  const video = { path: `/users/${ZOE}/videos/v110a` }
  expect(backEnd.requests.find(video)).toEqual([])

  backEnd.faults.fail(video, 500, 1)
  await play.click()
  await expect.poll(() => backEnd.requests.find(video)).toHaveLength(1)
  await play.click()
  await expect(page.locator('video[controls]')).toBeVisible()
  await expect(like).not.toBeInViewport()

  await page.keyboard.press('ArrowLeft')
  await expect(page.getByText('3 / 4')).toBeVisible()
  await expect(like).toBeInViewport()

  await page.keyboard.press('Escape')
  await expect(page.getByText('3 / 4')).toHaveCount(0)
  await expect(getButton(page, strings.video)).toBeVisible()
})
