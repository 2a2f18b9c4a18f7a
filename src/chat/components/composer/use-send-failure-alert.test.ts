// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { renderHook } from '@/hooks/testing/render-hook'
import { useSendFailureAlert } from './use-send-failure-alert'

const showAlert = vi.hoisted(() => vi.fn())
vi.mock('@/platform/dialogs/alert', () => ({ showAlert }))
vi.mock('@/hooks', () => ({ useIsScreenFocused: () => true }))

it('shows the same alert only once if several messages fail together', () => {
  vi.useFakeTimers()
  const alertFor = renderHook(() => useSendFailureAlert('Ben')).now
  const send = () => {
    vi.advanceTimersByTime(100)
    return alertFor()
  }
  const fail = (tell: ReturnType<typeof send>, text = 'Try again') => {
    vi.advanceTimersByTime(100)
    tell(text, { isSaidInChat: false })
  }
  const [one, two, photo] = [send(), send(), send()]
  fail(one)
  fail(two)
  fail(photo, 'Upload failed')
  fail(send())
  vi.useRealTimers()
  expect(showAlert.mock.calls.map(([, text]) => text)).toEqual(['Try again', 'Upload failed', 'Try again'])
})
