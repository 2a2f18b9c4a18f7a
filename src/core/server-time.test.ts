import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { getServerDate, updateServerDate } from './server-time'

const MINUTE = 60_000

beforeEach(() => void vi.useFakeTimers({ now: Date.UTC(2024, 4, 17, 12) }))
afterEach(() => void vi.useRealTimers())

const lead = () => getServerDate() - Date.now()

/**
 * Simulates responses of a server whose clock is `truth` ms ahead. Returns the differences that the phone has computed.
 */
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

it('returns the server’s time even if the phone’s clock is wrong', () => {
  updateServerDate(null, Date.now())
  updateServerDate('soon', Date.now())
  expect(hear(0)).toEqual([0])

  for (const truth of [5 * MINUTE, -5 * MINUTE]) {
    hear(truth)
    expect(Math.abs(lead() - truth)).toBeLessThan(500)
  }
})
