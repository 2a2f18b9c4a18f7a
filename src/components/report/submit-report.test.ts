import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { AlertButton } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'
import { submitReport } from './submit-report'

const alerts = vi.hoisted(() => [] as { message?: string; buttons?: AlertButton[] }[])
vi.mock('@/platform/dialogs/alert', () => ({
  showAlert: (_: string, message?: string, buttons?: AlertButton[]) => alerts.push({ message, buttons }),
}))

beforeEach(() => {
  alerts.length = 0
  vi.useFakeTimers()
})
afterEach(() => void vi.useRealTimers())

const after = (seconds: number, isReceived: boolean) => () =>
  new Promise<boolean>((answer) => setTimeout(answer, 1000 * seconds, isReceived))

const received = strings['report-alert-success-message']
const sent = strings['report-alert-sent-message']
const refused = strings['report-error']

it.each([
  { answer: 'a success', send: after(1, true), isSent: true, told: [received] },
  { answer: 'a refusal', send: after(1, false), isSent: false, told: [] },
  { answer: 'a late success', send: after(9, true), isSent: true, told: [sent] },
  { answer: 'a late refusal', send: after(9, false), isSent: true, told: [sent, refused] },
  { answer: 'no response', send: after(60, false), isSent: true, told: [sent] },
])('shows the right alerts when sending a report ends with $answer', async ({ send, isSent, told }) => {
  const submitting = submitReport(send)
  await vi.advanceTimersByTimeAsync(5000)
  expect(await submitting).toBe(isSent)
  await vi.advanceTimersByTimeAsync(60_000)
  expect(alerts.map(({ message }) => message)).toEqual(told)
})

it('sends a failed report again if the user presses “Try again”', async () => {
  const send = vi.fn(after(9, false))
  void submitReport(send)
  await vi.advanceTimersByTimeAsync(9000)
  send.mockImplementation(after(1, true))
  alerts.at(-1)?.buttons?.at(-1)?.onPress?.()
  await vi.advanceTimersByTimeAsync(1000)
  expect(send).toHaveBeenCalledTimes(2)
  expect(alerts.at(-1)?.message).toBe(received)
})
