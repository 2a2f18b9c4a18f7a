import type { Page } from '@playwright/test'
import { StorageKeys } from '@/core/storage/storage-keys'
import { UnityCommands } from '@/engine/messages'
import { strings } from '@/resources/strings'
import { BEN_ID } from '../server/testing/client'
import { expect, test } from './fixtures'
import { getButton, getTab } from './page'
import { ANNA_ID, openAccountSettings, signIn, signInByForm, signOut } from './sign-in'

interface Engine {
  told: string[]
  goOn: () => void
}

/**
 * Replaces the 3D engine. It responds to each command at once. Only the response to `slowCommand` waits for a call of
 * `goOn`.
 */
const playEngine = (page: Page, slowCommand?: UnityCommands) =>
  page.addInitScript((slow) => {
    let listener = (_text: string) => {}
    const answers: (() => void)[] = []
    const engine: Engine = { told: [], goOn: () => answers.splice(0).forEach((answer) => void answer()) }
    const postMessageToUnityManager = (text: string) => {
      const { Type, Header, Values = [], CharacterName, Guid } = JSON.parse(text)
      engine.told.push([Type, Header, ...Values, CharacterName].filter((part) => part !== undefined).join(' '))
      const answer = () => listener(JSON.stringify({ Type, Guid, Header: 'success', CallbackDataArray: [] }))
      if (Type === slow) answers.push(answer)
      else setTimeout(answer)
    }
    const addStringMessageListener = (next: typeof listener) => {
      listener = next
      return 1
    }
    const nothing = () => {}
    const UnityModule = { postMessageToUnityManager, addStringMessageListener, removeMessageListener: nothing }
    Object.assign(globalThis, { engine, UnityModule: { ...UnityModule, pause: nothing, resume: nothing } })
  }, slowCommand)

const skipTotemHints = (page: Page) =>
  page.addInitScript(
    ([key = '', value = '']) => localStorage.setItem(key, value),
    [StorageKeys.TotemHintsShown, JSON.stringify({ [ANNA_ID]: { areShown: true } })],
  )

const engineOf = (page: Page) => page.evaluateHandle<Engine>('engine')

test('a bought treat is marked as busy until the 3D engine has loaded it', async ({ page, backEnd }) => {
  await playEngine(page, UnityCommands.PreloadRoomItem)
  await signIn(page, backEnd)
  await page.goto('/shop')
  await getButton(page, 'Noodles, 20 leaves').click()
  await getButton(page, '20 leaves').click()
  await getButton(page, strings.nice).click()
  const engine = await engineOf(page)
  expect(await engine.evaluate(({ told }) => told)).toContain(`${UnityCommands.PreloadRoomItem} SushiBox`)

  await getTab(page, 'Totem').click()
  const noodles = page.locator('[aria-busy]').filter({ has: page.getByRole('button', { name: /^Noodles, 3/ }) })
  await expect(noodles).toHaveAttribute('aria-busy', 'true')
  await engine.evaluate(({ goOn }) => goOn())
  await expect(noodles).toHaveAttribute('aria-busy', 'false')
})

test('the totem waves after the sign-in, and disappears after signing out', async ({ page, backEnd }) => {
  await skipTotemHints(page)
  const expectTotem = (does: string) => expect(page.getByTestId(`totem ${does}`)).toBeVisible()
  await page.goto('/?3d')
  await signInByForm(page)
  await expectTotem('Waving')
  await expectTotem('Defeated')

  await getTab(page, 'Totem').click()
  const noodles = page.getByRole('button', { name: /^Noodles/ })
  backEnd.faults.fail({ method: 'POST', path: /consumables/ }, 500, 1)
  await noodles.click()
  await expect(page.getByRole('alert')).toHaveText(strings['treat-refused'])
  await getTab(page, strings.friends).click()
  await getTab(page, 'Totem').click()
  await expect(getButton(page, 'Friendship level 0')).toBeVisible()
  await expect(page.getByRole('alert')).toHaveCount(0) // the alert must not appear again
  await noodles.click()
  await expectTotem('MoodRaised')

  await openAccountSettings(page)
  await signOut(page)
  await expect(page.getByTestId(/^totem /)).toHaveCount(0)
})

test('the totem moves between the tab bar and the totem’s room', async ({ page, backEnd }) => {
  await signIn(page, backEnd)
  await skipTotemHints(page)
  await page.goto(`/dialogs/${BEN_ID}?3d`) // opens the chat as a push does, above the screen with the tab bar
  await getButton(page, strings['navigation-bar-back-button-accessibility-label']).click()
  const totem = page.getByTestId(/^totem /)
  const isInBar = async () => ((await totem.boundingBox())?.y ?? 0) > 600
  const isSeen = () => totem.evaluate((element) => element.checkVisibility({ opacityProperty: true }))
  await expect.poll(isSeen).toBe(true)
  await expect.poll(isInBar).toBe(true)

  await getTab(page, 'Totem').click()
  await expect.poll(isInBar).toBe(false)
  await getButton(page, 'Friendship level 0').click()
  await expect.poll(isSeen).toBe(false)
  const heightAtFirst = totem.evaluate(
    (element) =>
      new Promise<number>((tell) => {
        const look = () => {
          if (element.checkVisibility({ opacityProperty: true })) tell(element.getBoundingClientRect().y)
          else requestAnimationFrame(look)
        }
        look()
      }),
  )
  await page.goBack()
  expect(await heightAtFirst).toBeLessThan(600) // the totem reappears in its room, not in the tab bar

  await getTab(page, strings.shop).click()
  await expect.poll(isInBar).toBe(true)
})

/** Returns the commands that the 3D engine has received about items in the room and about the totem's outfit. */
const shown = async (page: Page) => {
  const engine = await engineOf(page)
  const told = await engine.evaluate((one) => one.told)
  return told
    .map((message) => message.replace(/^\d+/, (type) => UnityCommands[Number(type)] ?? ''))
    .filter((message) => /^(Set|Create|Delete)(Suit|Leather|Eyes|RoomItem)/.test(message))
}

test('the 3D view shows the totem’s treats and outfit', async ({ page, backEnd }) => {
  await playEngine(page)
  await signIn(page, backEnd)
  await skipTotemHints(page)
  await page.goto('/')
  const item = (name: string) => page.getByRole('checkbox', { name, exact: true })
  const expected: string[] = []
  const expectNext = (...messages: string[]) => {
    expected.push(...messages)
    return expect.poll(() => shown(page)).toEqual(expected)
  }

  await getTab(page, 'Totem').click()
  await page.getByRole('button', { name: /^Noodles/ }).click()
  await expectNext('CreateRoomItem SushiBox false true SushiBox')

  await getTab(page, 'Outfits').click()
  await expectNext('DeleteRoomItem SushiBox')
  const changes = { method: 'PUT', path: /totems/ }
  const refuse = backEnd.faults.hold(changes)
  backEnd.faults.fail(changes, 400)
  await item('Rainbowy').click()
  await expectNext('SetLeather Gradient totem1')
  refuse()
  await expectNext('SetLeather Default totem1')

  await getTab(page, strings.rooms).click()
  await getButton(page, strings.shop).click()
  await item('Kitchen').click()
  await expectNext('CreateRoomItem Kitchen false false Kitchen')
  await getTab(page, 'Totem').click()
  const ownLook = ['SetLeather Default totem1', 'SetEyes Default totem1', 'SetSuit Default totem1']
  await expectNext('DeleteRoomItem Kitchen', ...ownLook)
})
