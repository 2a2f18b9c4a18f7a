import { NEVER } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { UserEvent } from '@/api/rest/records'
import { testSession } from '@/models/testing/test-session'
import { BEN_ID } from '../../server/testing/client'
import { showMatchCongratulationsModal } from './status-popups'

const { showScreen, loadImage } = vi.hoisted(() => ({ showScreen: vi.fn(), loadImage: vi.fn() }))
vi.mock('@/navigation/popups/show-screen-as-popup', () => ({ showScreenAsPopup: showScreen }))
vi.mock('@/platform/pictures/load-image', () => ({ loadImage }))

const tellInBanner = vi.fn()
const onEnd = vi.fn()
const match = (isSuper = false) => {
  const event = {
    'user-id': testSession.userId,
    'holder-id': BEN_ID,
    payload: { meta: { super: isSuper } },
  } as UserEvent
  return showMatchCongratulationsModal(event, tellInBanner)().subscribe({ complete: onEnd })
}

beforeEach(() => {
  for (const mock of [showScreen, tellInBanner, onEnd]) mock.mockReset()
  showScreen.mockReturnValue(NEVER)
  loadImage.mockReset().mockRejectedValue(new Error('no photo'))
})
afterEach(() => vi.useRealTimers())

it.each([
  [false, 'MatchCongratulationsModal'],
  [true, 'SuperMatchCongratulationsModal'],
])('opens the match popup even if the photos don’t load', async (isSuper, screen) => {
  const popup = match(isSuper)
  await vi.waitFor(() => expect(showScreen).toHaveBeenCalled())
  expect(showScreen).toHaveBeenCalledWith(screen, {
    currentUser: expect.objectContaining({ id: testSession.userId }),
    matchedUser: expect.objectContaining({ id: BEN_ID, thumbnail: expect.any(String) }),
  })
  expect(tellInBanner).not.toHaveBeenCalled()
  popup.unsubscribe()
})

it('shows a notice instead of the match popup if a person can’t be fetched', async () => {
  testSession.backEnd.faults.fail({ path: `/users/${BEN_ID}` }, 500)
  match()
  await vi.waitFor(() => expect(onEnd).toHaveBeenCalled())
  expect(tellInBanner).toHaveBeenCalledOnce()
  expect(showScreen).not.toHaveBeenCalled()
})

it('shows a notice instead of the match popup if the server doesn’t respond within a minute', async () => {
  vi.useFakeTimers()
  const end = testSession.backEnd.faults.silence({ path: `/users/${BEN_ID}` })
  match()
  await vi.advanceTimersByTimeAsync(61_000)
  end()
  expect(onEnd).toHaveBeenCalled()
  expect(tellInBanner).toHaveBeenCalledOnce()
  expect(showScreen).not.toHaveBeenCalled()
})
