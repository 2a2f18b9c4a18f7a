// @vitest-environment happy-dom
import { act } from 'react'
import { concat, defer, ignoreElements, NEVER, of } from 'rxjs'
import { beforeEach, expect, it, vi } from 'vitest'
import type { UserBadge } from '@/api/rest/records'
import { Annals } from '@/core/analytics'
import { renderHook } from '@/hooks/testing/render-hook'
import {
  advanceClockByOneMinute,
  errorResponse,
  simulatedPhone,
  successResponse,
} from '@/models/current-user/testing/simulated-phone'
import { showAlert } from '@/platform/dialogs/alert'
import { useWornBadges } from './use-worn-badges'

vi.mock('@/context', () => ({
  context: {
    get currentUser() {
      return simulatedPhone.currentUser
    },
  },
}))
vi.mock('@/platform/dialogs/alert', () => ({ showAlert: vi.fn() }))
vi.spyOn(Annals, 'trackEvent').mockReturnValue()

const spark = 'get1match-firstSpark'
const media = 'upload3media-nowYouSeeMe'
const star = 'get10likes-risingStar'
const swipes = 'swipe25-justStarting'

/** The badges on the simulated server. A new badge replaces the previous one at the same position. */
let badges: UserBadge[]
const putBadge = (_: string, { badgeId, place }: Pick<UserBadge, 'badgeId' | 'place'>) =>
  defer(() => {
    const placeOf = (badge: UserBadge) => (badge.place === place ? null : badge.place)
    badges = badges.map((badge) => ({ ...badge, place: badge.badgeId === badgeId ? place : placeOf(badge) }))
    return successResponse()
  })
const apiPutBadge = vi.fn(putBadge)

beforeEach(() => {
  const badge = (badgeId: string, place: UserBadge['place']): UserBadge => ({ badgeId, status: 'achieved', place })
  badges = [badge(spark, 0), badge(media, 1), badge(star, 2), badge(swipes, null)]
  simulatedPhone.restart({ apiPutBadge, apiGetUserBadges: () => defer(() => of({ badges })) })
})

const openScreen = async () => {
  const screen = renderHook(useWornBadges)
  expect(screen.now.worn).toEqual([]) // shows no badges until they are fetched
  act(() => simulatedPhone.currentUser.actions.fetchBadges())
  await act(advanceClockByOneMinute)
  expect(screen.now.worn).toEqual([spark, media, star])
  return screen
}

it('updates the user’s badges optimistically', async () => {
  const screen = await openScreen()
  act(() => screen.now.equip(swipes)) // changes nothing, because the user already wears three badges
  expect(screen.now.worn).toEqual([spark, media, star])

  act(() => screen.now.takeOff(spark))
  expect(screen.now.worn).toEqual([media, star])
  act(() => screen.now.equip(swipes))
  expect(screen.now.worn).toEqual([media, star, swipes])

  await act(advanceClockByOneMinute)
  expect(badges.map(({ place }) => place)).toEqual([null, 0, 1, 2])
  expect(screen.now.worn).toEqual([media, star, swipes])
  expect(showAlert).not.toHaveBeenCalled()
})

it('shows the same badges as the server after several quick changes', async () => {
  const screen = await openScreen()
  apiPutBadge.mockImplementationOnce((_, badge) => concat(putBadge(_, badge).pipe(ignoreElements()), NEVER))
  for (const badgeId of [spark, media, star]) act(() => screen.now.takeOff(badgeId))
  act(() => screen.now.equip(spark))

  await act(() => vi.advanceTimersByTimeAsync(15_000))
  expect(screen.now.worn).toEqual([spark])
  expect(badges.map(({ place }) => place)).toEqual([0, null, null, null])
  expect(showAlert).not.toHaveBeenCalled()
})

it('rolls back a change of the badges if the server refuses it', async () => {
  const screen = await openScreen()
  apiPutBadge.mockReturnValueOnce(errorResponse())
  act(() => screen.now.takeOff(spark))
  expect(screen.now.worn).toEqual([media, star])

  await act(advanceClockByOneMinute)
  expect(screen.now.worn).toEqual([spark, media, star])
  expect(badges.map(({ place }) => place)).toEqual([0, 1, 2, null])
  expect(showAlert).toHaveBeenCalledOnce()
})
