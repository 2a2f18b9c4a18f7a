import type { Browser, Page } from '@playwright/test'
import { ACTION_INTERVAL, repeatAction } from './frame-rate'

export interface DelayMeasurement {
  /** The DOM event that starts the measurement. If `key` is set, only this key starts it. */
  from: string
  key?: string
  /**
   * The selector of an element. The measurement ends when the element's content changes. By default, it ends with an
   * `input` event.
   */
  within?: string
}

const SOCKET_EVENT = 'socket-message'

/** Code that emits a DOM event for each WebSocket message. Run it before the scripts of the page. */
export const socketEventsScript = `WebSocket = class extends WebSocket {
  constructor(...options) {
    super(...options)
    this.addEventListener('message', () => dispatchEvent(new Event('${SOCKET_EVENT}')))
  }
}`

/**
 * This code runs in the browser. It is a string, because compiled functions need helpers that the page doesn't have.
 */
const probe = ({ from, key = '', within = '' }: DelayMeasurement) => `{
  globalThis.end?.abort()
  end = new AbortController()
  delays = []
  let begun
  const show = () => {
    if (begun === undefined) return
    const since = begun
    begun = undefined
    const drawn = () => delays.push(performance.now() - since)
    requestAnimationFrame(() => scheduler.postTask(drawn, { priority: 'user-blocking' })) // before all that waits, too
  }
  const begin = (event) => {
    if (!'${key}' || event.key === '${key}') begun = event.timeStamp
  }
  const options = { capture: true, signal: end.signal }
  addEventListener('${from}', begin, options)
  if ('${within}') {
    const coming = new MutationObserver(show)
    coming.observe(document.querySelector('${within}'), { childList: true, subtree: true })
    end.signal.addEventListener('abort', () => coming.disconnect())
  } else addEventListener('input', show, options)
}`

export const typedLetterDelay: DelayMeasurement = { from: 'keydown' }
export const sentMessageDelay: DelayMeasurement = { from: 'keydown', key: 'Enter', within: '[role=log]' }
export const receivedMessageDelay: DelayMeasurement = { from: SOCKET_EVENT, within: '[role=log]' }

export const sendShortMessage = async (page: Page) => {
  await page.keyboard.press('a')
  await page.waitForTimeout(ACTION_INTERVAL)
  await page.keyboard.press('Enter')
}

/** Repeats an action. Returns the median delay until its result is visible, in ms. */
export const measureDelay = async (page: Page, delay: DelayMeasurement, act: (time: number) => unknown) => {
  await page.evaluate(probe(delay))
  await repeatAction(page, act)
  const delays = (await page.evaluate('delays')) as number[]
  return Math.round(delays.sort((one, other) => one - other)[Math.floor(delays.length / 2)] ?? Number.NaN)
}

/**
 * Code for a simple page without the application. When the user presses Enter, the text in the field becomes a new
 * line.
 */
const sendPlainly = `document.querySelector('textarea').addEventListener('keydown', (event) => {
  if (event.key !== 'Enter') return
  event.preventDefault()
  const line = document.createElement('p')
  line.textContent = event.target.value
  document.querySelector('[role=log]').append(line)
  event.target.value = ''
})`

/**
 * Measures the delays on a page that contains only a text field and lines of text. The application can't be faster than
 * this page.
 */
export const measurePlainPageDelays = async (browser: Browser, slowed: number) => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } })
  const page = await context.newPage()
  const lines = Array.from({ length: 50 }, (_, line) => `<p>Message ${line}</p>`)
  await page.setContent(`<div role="log">${lines.join('')}</div><textarea></textarea>`)
  await page.evaluate(sendPlainly)
  const devTools = await context.newCDPSession(page)
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowed })
  await page.focus('textarea')
  const letter = await measureDelay(page, typedLetterDelay, () => page.keyboard.press('a'))
  const message = await measureDelay(page, sentMessageDelay, () => sendShortMessage(page))
  await context.close()
  return { letter, message }
}
