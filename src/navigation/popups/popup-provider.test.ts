import { NEVER, Subject, throwError } from 'rxjs'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { signedOut$ } from '@/models/auth/auth-news'
import { PopupProvider } from './popup-provider'

const aPopup = () => {
  const screen$ = new Subject<true>()
  return { open: vi.fn(() => screen$), close: () => screen$.complete() }
}

beforeEach(() => void PopupProvider.start())
afterEach(() => PopupProvider.stop())

describe('the popup queue', () => {
  it('opens a popup when the one before is over', () => {
    const [first, second] = [aPopup(), aPopup()]
    PopupProvider.showPopup(first.open)
    PopupProvider.showPopup(second.open)
    expect(second.open).not.toHaveBeenCalled()

    first.close()

    expect(second.open).toHaveBeenCalledOnce()
  })

  it.each([
    [
      'throws',
      () => {
        throw new Error('no user')
      },
    ],
    ['fails later', () => throwError(() => new Error('no picture'))],
  ])('goes on after a popup that %s', (_, broken) => {
    vi.spyOn(console, 'error').mockImplementation(() => {})
    const next = aPopup()
    PopupProvider.showPopup(broken)
    PopupProvider.showPopup(next.open)

    expect(next.open).toHaveBeenCalledOnce()
  })

  it('ends the running popup and drops the waiting ones at sign-out', () => {
    const [waiting, later] = [aPopup(), aPopup()]
    PopupProvider.showPopup(() => NEVER)
    PopupProvider.showPopup(waiting.open)

    signedOut$.next({ userId: 'ann', streamingJWT: '' })
    PopupProvider.showPopup(later.open)

    expect(waiting.open).not.toHaveBeenCalled()
    expect(later.open).toHaveBeenCalledOnce()
  })

  it('shows nothing raised while it is stopped', () => {
    PopupProvider.stop()
    const popup = aPopup()
    PopupProvider.showPopup(popup.open)
    PopupProvider.start()

    expect(popup.open).not.toHaveBeenCalled()
  })
})
