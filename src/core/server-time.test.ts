import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { getServerDate, updateServerDate } from './server-time'

const MINUTE = 60_000

beforeEach(() => void vi.useFakeTimers({ now: Date.UTC(2024, 4, 17, 12) }))
afterEach(() => void vi.useRealTimers())

const lead = () => getServerDate() - Date.now()

/** Answers of a server whose clock is that much ahead. Each is written a quarter of a second after its request. */
const hear = (truth: number) => {
  const leads = Array.from({ length: 20 }, () => {
    const sentAt = Date.now()
    vi.advanceTimersByTime(250)
    const header = new Date(Date.now() + truth).toUTCString()
    vi.advanceTimersByTime(250)
    updateServerDate(header, sentAt)
    vi.advanceTimersByTime(1230)
    return lead()
  })
  return [...new Set(leads)]
}

it('is the phone’s time as long as answers agree with it, else the server’s', () => {
  updateServerDate(null, Date.now())
  updateServerDate('soon', Date.now())
  expect(hear(0)).toEqual([0])

  for (const truth of [5 * MINUTE, -5 * MINUTE]) {
    hear(truth)
    expect(Math.abs(lead() - truth)).toBeLessThan(500)
  }
})
