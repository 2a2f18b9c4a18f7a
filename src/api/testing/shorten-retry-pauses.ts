import { onTestFinished, vi } from 'vitest'

/** Until the test ends, pauses between tries pass ten times as fast. The back end takes as long as ever. */
export const shortenRetryPauses = () => {
  const passing = setInterval(() => vi.advanceTimersByTime(100), 10)
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  onTestFinished(() => {
    vi.useRealTimers()
    clearInterval(passing)
  })
}
