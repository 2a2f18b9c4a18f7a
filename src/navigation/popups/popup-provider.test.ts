import { NEVER, Subject, throwError } from 'rxjs'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { signedOut$ } from '@/models/auth/auth-news'
import { PopupProvider } from './popup-provider'
import { delayPopups } from './popup-timing'

const aPopup = () => {
  const screen$ = new Subject<true>()
  return { open: vi.fn(() => screen$), close: () => screen$.complete() }
}

beforeEach(() => void PopupProvider.start())
afterEach(() => PopupProvider.stop())

describe('the popup queue', () => {
  it('opens a popup when the previous one has closed', () => {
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
  ])('opens the next popup if the previous one %s', (_, broken) => {
    vi.spyOn(console, 'error').mockImplementation(() => {})
    const next = aPopup()
    PopupProvider.showPopup(broken)
    PopupProvider.showPopup(next.open)

    expect(next.open).toHaveBeenCalledOnce()
  })

  it('drops all popups at the sign-out', () => {
    const [waiting, later] = [aPopup(), aPopup()]
    PopupProvider.showPopup(() => NEVER)
    PopupProvider.showPopup(waiting.open)

    signedOut$.next({ userId: 'ann', streamingJWT: '' })
    PopupProvider.showPopup(later.open)

    expect(waiting.open).not.toHaveBeenCalled()
    expect(later.open).toHaveBeenCalledOnce()
  })

  it('waits while a sheet is open, but not forever', () => {
    vi.useFakeTimers()
    const popups = [aPopup(), aPopup()] as const
    const letGoOfSheet = delayPopups()
    for (const { open } of popups) PopupProvider.showPopup(open)
    vi.advanceTimersByTime(60_000)
    letGoOfSheet()
    vi.advanceTimersByTime(500)
    const letGoOfPicker = delayPopups()
    vi.advanceTimersByTime(60_000)
    expect(popups[0].open).not.toHaveBeenCalled()

    letGoOfPicker()
    vi.advanceTimersByTime(2000)
    expect(popups[0].open).toHaveBeenCalledOnce()
    const leave = delayPopups()
    popups[0].close()
    expect(popups[1].open).not.toHaveBeenCalled()

    vi.advanceTimersByTime(180_000)
    expect(popups[1].open).toHaveBeenCalledOnce()
    leave()
    vi.useRealTimers()
  })

  it('keeps waiting while the user writes', () => {
    vi.useFakeTimers()
    const popup = aPopup()
    const leave = delayPopups()
    PopupProvider.showPopup(popup.open)
    let letters = 1
    const field = {
      get value() {
        return 'a'.repeat(letters++)
      },
    }
    vi.stubGlobal('document', { activeElement: field })
    vi.advanceTimersByTime(180_000)
    expect(popup.open).not.toHaveBeenCalled()

    vi.unstubAllGlobals()
    vi.advanceTimersByTime(2000)
    expect(popup.open).toHaveBeenCalledOnce()
    leave()
    vi.useRealTimers()
  })

  it('ignores new popups while the queue is stopped', () => {
    PopupProvider.stop()
    const popup = aPopup()
    PopupProvider.showPopup(popup.open)
    PopupProvider.start()

    expect(popup.open).not.toHaveBeenCalled()
  })
})
