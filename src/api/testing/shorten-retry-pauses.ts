import { onTestFinished, vi } from 'vitest'

/** Makes pauses between attempts ten times shorter until the test ends. The stand-in server's delays stay the same. */
export const shortenRetryPauses = () => {
  const passing = setInterval(() => vi.advanceTimersByTime(100), 10)
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  onTestFinished(() => {
    vi.useRealTimers()
    clearInterval(passing)
  })
}
