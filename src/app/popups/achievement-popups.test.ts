import { type Observable, of, Subject, throwError } from 'rxjs'
import { beforeEach, expect, it, vi } from 'vitest'
import { showTotemGiftsModal } from './achievement-popups'

const { server, showScreen } = vi.hoisted(() => ({
  server: { history: (): Observable<unknown> => new Subject() },
  showScreen: vi.fn(),
}))
vi.mock('@/api/rest', () => ({
  api: { userId: 'ann', benefits: { rewards: () => ({ history: { get$: () => server.history() } }) } },
}))
vi.mock('@/navigation/popups/show-screen-as-popup', () => ({ showScreenAsPopup: showScreen }))

const none = { consumables: [], invites: 0, boosts: 0, superlikes: 0 }
const received = { ...none, invites: 1 }

beforeEach(() => {
  vi.useFakeTimers()
  showScreen.mockReset().mockReturnValue(of(true))
})

it.each([
  {
    when: 'more gifts have arrived in the meantime',
    history: () => of({ rewards: { ...received, boosts: 2 } }),
    shown: { boosts: 2 },
  },
  { when: 'an earlier popup has shown all of them', history: () => of({ rewards: none }), shown: undefined },
  { when: 'the request fails', history: () => throwError(() => ({ status: 500 })), shown: received },
])('shows the right gifts, or none, if $when', ({ history, shown }) => {
  server.history = history
  const ended = vi.fn()
  showTotemGiftsModal(received)().subscribe({ complete: ended })
  vi.runAllTimers()
  expect(showScreen.mock.calls).toEqual(shown ? [['TotemGifts', { rewards: expect.objectContaining(shown) }]] : [])
  expect(ended).toHaveBeenCalledOnce()
})
