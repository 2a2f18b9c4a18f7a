import { rmSync } from 'node:fs'
import { type Browser, type CDPSession, chromium, type Page } from '@playwright/test'
import { badges } from '@/resources/catalogues/badges'
import { strings } from '@/resources/strings'
import { type BackEnd, startBackEnd } from '../../server/back-end'
import { postMessage } from '../../server/world/chat'
import type { User } from '../../server/world/user'
import { scrollChatFast } from '../../tests/scroll-chat-fast'
import { ANNA_ID, signIn } from '../../tests/sign-in'
import { findBrowser } from '../browser'
import { buildForWeb } from './build-for-web'
import {
  type DelayMeasurement,
  measureDelay,
  measurePlainPageDelays,
  receivedMessageDelay,
  sendShortMessage,
  sentMessageDelay,
  socketEventsScript,
  typedLetterDelay,
} from './delays'
import { ACTION_REPETITIONS, measureFrameRate, measurePlainPageFrameRate } from './frame-rate'

const SLOWED = 6
const MESSAGES = 10_000

/**
 * Returns the people and messages of the longest chat of Anna, a test user. Anna gets all badges and levels, so that no
 * popups about new ones appear.
 */
const findFriends = ({ world }: BackEnd) => {
  const anna = world.users.get(ANNA_ID)
  const found = [...world.dialogs].find(([, { messages }]) => messages.length === MESSAGES)
  const friend = world.users.get(found?.[0].split(':').find((id) => id !== ANNA_ID) ?? '')
  if (!anna || !friend || !found) throw new Error('Nobody has written that much')
  anna.level = Number.POSITIVE_INFINITY
  anna.badges = badges.map(({ badgeId }) => ({ badgeId, status: 'achieved', place: null }))
  return { anna, friend, messages: found[1].messages }
}

/**
 * Returns the whole chat in an earlier storage format, which the application can still load. Fetching the chat page by
 * page would take minutes.
 */
const stored = ({ friend, messages }: ReturnType<typeof findFriends>) => {
  const records = messages.map(({ text: content, sender, reactions: _, ...message }) => [
    message.tag,
    { ...message, sender, content, type: 'text', outgoing: sender === ANNA_ID },
  ])
  const dialog = { messages: Object.fromEntries(records), messagesIds: messages.map(({ tag }) => tag).reverse() }
  return JSON.stringify({ users: { [friend.id]: dialog } })
}

const openChat = async (browser: Browser, backEnd: BackEnd, friends: ReturnType<typeof findFriends>) => {
  const page = await (await browser.newContext({ viewport: { width: 390, height: 844 } })).newPage()
  await signIn(page, backEnd)
  await page.addInitScript(socketEventsScript)
  await page.addInitScript((messages) => localStorage.setItem('messages', messages), stored(friends))
  await page.goto(`http://${backEnd.domain}/dialogs/${friends.friend.id}`)
  await page.getByRole('log').getByText(`Message ${MESSAGES}`, { exact: true }).waitFor()
  await page.getByTestId('loading-screen').waitFor({ state: 'hidden' })
  await page.waitForLoadState('networkidle') // waits until the application has preloaded its data
  await page.waitForTimeout(3000) // waits until the screens that open next are preloaded
  return page
}

/**
 * Measures fast scrolling. Call this before new messages are sent, because `scrollChatFast` needs the numbers in the
 * texts of the messages.
 */
const pull = async (...chat: Parameters<typeof openChat>) => {
  const page = await openChat(...chat)
  const { jumps, frameRate } = await scrollChatFast(page)
  await page.getByRole('button', { name: strings['newest-message'] }).click()
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED })
  const slowed = await scrollChatFast(page)
  await page.context().close()
  return (
    `${slowed.jumps} jumps under a finger that pulls fast, at ${slowed.frameRate} frames a second;` +
    ` ${jumps} at ${frameRate} when the processor isn't slowed`
  )
}

const parts = ['ScriptDuration', 'RecalcStyleDuration', 'LayoutDuration']

/** Repeats an action. Returns a text with the median delay until its result is visible, and the average CPU time. */
const costOf = async (devTools: CDPSession, page: Page, delay: DelayMeasurement, act: (time: number) => unknown) => {
  const worked = async () => {
    const { metrics } = await devTools.send('Performance.getMetrics')
    return metrics.reduce((sum, { name, value }) => sum + (parts.includes(name) ? 1000 * value : 0), 0)
  }
  const before = await worked()
  const seen = await measureDelay(page, delay, act)
  return `is seen after ${seen} ms (${Math.round(((await worked()) - before) / ACTION_REPETITIONS)} ms of work)`
}

/** Measures typing, sending, receiving and scrolling in a chat with 10,000 messages on a simulated slow phone. */
export const benchChat = async () => {
  const folder = buildForWeb('.')
  const backEnd = await startBackEnd({ port: 0, webRoot: folder, scenario: 'long-data' })
  const friends = findFriends(backEnd)
  const browser = await chromium.launch({ executablePath: findBrowser() })
  const pulling = await pull(browser, backEnd, friends)
  const page = await openChat(browser, backEnd, friends)
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Performance.enable', { timeDomain: 'threadTicks' }) // counts only the CPU time of this page
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED })

  const write = (from: User, to: User, text: string) =>
    postMessage(backEnd.world, from, to, { tag: `${from.id}_${text}`, text })
  await page.getByLabel(strings['type-here']).focus()
  const letter = await costOf(devTools, page, typedLetterDelay, () => page.keyboard.press('a'))
  const sent = await costOf(devTools, page, sentMessageDelay, () => sendShortMessage(page))
  const come = await costOf(devTools, page, receivedMessageDelay, (time) =>
    write(friends.friend, friends.anna, `News ${time}`),
  )
  await page.getByRole('log').hover()
  const scrolling = await measureFrameRate(page, () => page.mouse.wheel(0, -400))
  const plainScrolling = await measurePlainPageFrameRate(browser, SLOWED)
  const plain = await measurePlainPageDelays(browser, SLOWED)
  await Promise.all([browser.close(), backEnd.close()])
  rmSync(folder, { recursive: true })

  return [
    `A chat of ${MESSAGES} messages, processor slowed ${SLOWED} times:`,
    `  a letter ${letter}, on a plain page after ${plain.letter} ms`,
    `  a message sent ${sent}, on a plain page after ${plain.message} ms`,
    `  a message that comes ${come}`,
    `  ${scrolling} frames a second while scrolling, ${plainScrolling}`,
    `  ${pulling}`,
  ]
}
