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
    when: 'more have come meanwhile',
    history: () => of({ rewards: { ...received, boosts: 2 } }),
    shown: { boosts: 2 },
  },
  { when: 'a popup before has shown them', history: () => of({ rewards: none }), shown: undefined },
  { when: 'nobody can tell', history: () => throwError(() => ({ status: 500 })), shown: received },
])('shows the gifts that the user hasn’t seen, when $when', ({ history, shown }) => {
  server.history = history
  const ended = vi.fn()
  showTotemGiftsModal(received)().subscribe({ complete: ended })
  vi.runAllTimers()
  expect(showScreen.mock.calls).toEqual(shown ? [['TotemGifts', { rewards: expect.objectContaining(shown) }]] : [])
  expect(ended).toHaveBeenCalledOnce()
})
