import { strings } from '@/resources/strings'
import { expect, test } from '../fixtures'
import { button } from '../page'
import { person } from '../person'
import { signIn } from '../sign-in'
import { parametersFrom } from './parameters'
import { choosePhone, openScreen, screenInFront, start } from './phone'
import { leaveByReader, pressByReader } from './reader'

test('who hears the screen can leave a message’s menu and choose nothing', async ({ page, backEnd }, { project }) => {
  await signIn(page, backEnd)
  await start(page)
  await openScreen(page, 'Chat', { userId: person(backEnd, 'Ben').id })
  const menu = page.getByLabel(strings['message-menu'])
  const waysOut = [
    () => pressByReader(page, strings.close),
    ...(project.name === 'ios' ? [() => page.evaluate((name) => screenReader.drawZ(name), strings.close)] : []),
  ]
  for (const leave of waysOut) {
    await expect(() => page.evaluate(() => screenReader.act('A woman of culture', 'longpress'))).toPass()
    await expect(menu).toBeVisible()
    await leave()
    await expect(menu).toHaveCount(0)
  }
})

test('who hears the screen can buy a treat, turn a notification off and answer by a slider', async ({
  page,
  backEnd,
}) => {
  const { treats } = person(backEnd, 'Anna')
  const press = (name: string) => expect(() => pressByReader(page, name)).toPass()
  await signIn(page, backEnd)
  await start(page)
  await openScreen(page, 'Shop')
  await press('Carrot Flavor Canned Food, 10 leaves')
  await button(page, '10 leaves').tap({ trial: true }) // once it has come to rest
  await press('10 leaves')
  await expect.poll(() => treats['carrot-flavor-canned-food']).toBe(1)
  await expect.poll(() => leaveByReader(page).then(() => screenInFront(page))).toBe('Shop')

  await openScreen(page, 'NotificationsConfig')
  await press(strings.likes)
  await expect(page.getByRole('switch', { name: strings.likes })).not.toBeChecked()

  await openScreen(page, 'HeadOrHeartQuestion')
  const slider = page.getByRole('slider')
  const [name, answer] = [await slider.getAttribute('aria-label'), await slider.getAttribute('aria-valuetext')]
  await page.evaluate((question) => screenReader.act(question, 'increment'), name ?? '')
  await expect(slider).not.toHaveAttribute('aria-valuetext', answer ?? '')
})

test('who hears the screen can leave a video, however long it takes', async ({ page, backEnd }) => {
  const { VideoMessageModal, VideoModal } = parametersFrom(backEnd)
  await signIn(page, backEnd)
  await choosePhone(page, { hasScreenReader: true })
  await start(page)
  const letGo = backEnd.faults.hold({ path: /videos/ })
  await openScreen(page, 'VideoMessageModal', VideoMessageModal)
  await page.waitForTimeout(4000) // by then others see no controls
  await leaveByReader(page)
  await expect.poll(() => screenInFront(page)).not.toBe('VideoMessageModal')

  letGo()
  await openScreen(page, 'VideoModal', VideoModal)
  await expect(page.locator('video')).toBeVisible()
  expect(await page.evaluate(() => screenReader.names())).toContain(strings.close)
})
