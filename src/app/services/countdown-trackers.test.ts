import { BehaviorSubject, lastValueFrom, NEVER } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { wsEvents } from '@/api/events'
import { connectToBackEnd, connectToEvents } from '@/api/testing/back-end'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { getServerDate } from '@/core/server-time'
import { Session } from '@/core/session'
import { empty } from '@/core/storage'
import { DAY, HOUR, MINUTE } from '@/core/utilities/duration'
import { perfectMatchSubject, perfectMatchTimeLeftSubject } from '@/models/matches/perfect-match'
import { newStarsSubject, newStarsTimeLeftSubject } from '@/models/new-stars/new-stars-period'
import { PopupProvider } from '@/navigation/popups/popup-provider'
import type { BackEnd } from '../../../server/back-end'
import { postMessage } from '../../../server/world/chat'
import { blockUser, createMatch, suggestPerson } from '../../../server/world/relations'
import { getUserEvents } from '../../../server/world/user-events'
import type { UserEventType } from '../../../server/world/world-types'
import { NewStarsTracker } from './new-stars-tracker'
import { PerfectMatchTracker } from './perfect-match-tracker'

vi.mock('@/core/server-time', { spy: true })
const showPopup = vi.spyOn(PopupProvider, 'showPopup')
let backEnd: BackEnd

beforeEach(async () => {
  await empty()
  showPopup.mockClear()
  backEnd = await connectToBackEnd()
  await outcomeOf(context.auth.actions.signInByEmail, { email: 'anna@example.org', password: 'secret1' })
  await connectToEvents(backEnd, context.auth.selectors.userId)
  Session.start({ trackAppOpen: () => {} })
})
afterEach(async () => {
  vi.mocked(getServerDate).mockReset()
  PerfectMatchTracker.stop()
  NewStarsTracker.stop()
  Session.stop()
  wsEvents.stop()
  context.auth.actions.logout()
  await backEnd.close()
})

const person = (name: string) => {
  const user = [...backEnd.world.users.values()].find((one) => one.name === name)
  if (!user) throw new Error(`${name} is missing`)
  return user
}
const write = (name: string) => postMessage(backEnd.world, person(name), person('Anna'), { tag: name, text: 'Hi!' })

/** Sets the age of all of Anna's user events of one type. `time` is in ms. */
const age = (type: UserEventType, time: number) => {
  for (const event of getUserEvents(person('Anna'), type)) event.timestamp = new Date(Date.now() - time).toISOString()
}

/** Moves the phone's estimate of the server's time one minute ahead. */
const letMinutePass = () => vi.mocked(getServerDate).mockImplementation(() => Date.now() + MINUTE)

it('shows a perfect match until the first message', async () => {
  await outcomeOf(context.matches.actions.fetchMatches, undefined)
  age('match', HOUR)
  PerfectMatchTracker.start()
  const tomas = person('Tomás').id
  expect(perfectMatchSubject.value).toMatchObject({ matchId: tomas, color: '#38FF34', isExpired: false })
  expect(showPopup).toHaveBeenCalledOnce()

  createMatch(backEnd.world, person('Anna'), person('Zoë'), { type: 'friends', percent: 80 })
  await vi.waitFor(() => expect(showPopup).toHaveBeenCalledTimes(2))
  expect(perfectMatchSubject.value.matchId).toBe(tomas)

  write('Tomás')
  await vi.waitFor(() => expect(perfectMatchSubject.value.matchId).toBe(person('Zoë').id))
  write('Zoë')
  await vi.waitFor(() => expect(perfectMatchSubject.value).toEqual({ color: 'transparent', isExpired: true }))
  expect(perfectMatchTimeLeftSubject.value).toBe(0)
  PerfectMatchTracker.stop()
  PerfectMatchTracker.start()
  expect(showPopup).toHaveBeenCalledTimes(2)
})

it('doesn’t open the popup for a perfect match that already has a message', async () => {
  person('Tomás').media = []
  await outcomeOf(context.matches.actions.fetchMatches, undefined)
  PerfectMatchTracker.start()
  expect(showPopup).toHaveBeenCalledOnce()

  write('Tomás')
  await vi.waitFor(() => expect(perfectMatchSubject.value.isExpired).toBe(true))
  const [[popup] = []] = showPopup.mock.calls
  // The stream of the popup completes without opening the popup.
  await lastValueFrom(popup?.() ?? NEVER, { defaultValue: 'over' })
})

it.each([
  ['none', [], 1],
  ['one', ['Tomás'], 0],
])('announces the next perfect match only if the user has none (has now: %s)', async (_, waiting, times) => {
  if (waiting.length === 0) write('Tomás')
  await outcomeOf(context.contacts.actions.fetchContacts, undefined)
  await outcomeOf(context.matches.actions.fetchMatches, undefined)
  expect(context.matches.selectors.perfectMatchesIds).toEqual(waiting.map((name) => person(name).id))
  await outcomeOf(context.currentUser.actions.fetchUser, undefined)
  PerfectMatchTracker.start()

  await vi.waitFor(() => expect(context.matches.selectors.nextPerfectMatch).toBeGreaterThan(0))
  expect(showPopup).toHaveBeenCalledTimes(waiting.length + times)
})

it('removes an expired perfect match, and shows the next one', async () => {
  age('match', 12 * HOUR - MINUTE)
  await outcomeOf(context.matches.actions.fetchMatches, undefined)
  PerfectMatchTracker.start()
  const [tomas, zoe] = [person('Tomás').id, person('Zoë')]
  expect(perfectMatchSubject.value).toMatchObject({ matchId: tomas, color: '#FF6019' })

  createMatch(backEnd.world, person('Anna'), zoe, { type: 'friends', percent: 80 })
  letMinutePass()
  await vi.waitFor(() => expect(perfectMatchSubject.value.matchId).toBe(zoe.id))
  expect(context.matches.selectors.matchById(tomas)).toBeUndefined()
})

it('removes a perfect match that has expired in the background', async () => {
  const active$ = new BehaviorSubject(false)
  const state = vi.spyOn(Session, 'active$', 'get').mockReturnValue(active$)
  age('match', 12 * HOUR - MINUTE)
  await outcomeOf(context.matches.actions.fetchMatches, undefined)
  PerfectMatchTracker.start()
  const [tomas, zoe] = [person('Tomás').id, person('Zoë')]
  letMinutePass()
  createMatch(backEnd.world, person('Anna'), zoe, { type: 'friends', percent: 80 })
  await vi.waitFor(() => expect(context.matches.selectors.perfectMatchesIds).toContain(zoe.id))

  active$.next(true)
  state.mockRestore()
  expect(perfectMatchSubject.value.matchId).toBe(zoe.id)
  expect(context.matches.selectors.matchById(tomas)).toBeUndefined()
})

it('marks suggested people as expired when the user has messages with all of them', async () => {
  NewStarsTracker.start()
  await vi.waitFor(() => expect(Object.keys(newStarsSubject.value.newStars)).toHaveLength(4))
  expect(newStarsSubject.value).toMatchObject({ isExpiredByTime: false, bannerEnable: true })
  write('Zoë')
  await vi.waitFor(() => expect(newStarsSubject.value.newStars[person('Zoë').id]?.hasMessages).toBe(true))
  expect(newStarsSubject.value.isExpiredByMessages).toBe(false)
  for (const name of ['Sasha', 'Jonas']) write(name)
  blockUser(backEnd.world, person('Anna'), person('Leila'))
  await vi.waitFor(() => expect(newStarsSubject.value.isExpiredByMessages).toBe(true))

  const { timestamp = 0 } = newStarsSubject.value
  context.newStars.actions.hideNewStarBanner({ timestamp })
  expect(newStarsSubject.value.bannerEnable).toBe(false)
})

it('removes suggested people after a day', async () => {
  const anna = person('Anna')
  NewStarsTracker.start()
  await vi.waitFor(() => expect(newStarsSubject.value.isExpiredByTime).toBe(false))
  context.newStars.actions.removeNewStars()
  age('star', DAY - MINUTE)
  for (const payload of getUserEvents(anna, 'star'))
    backEnd.send(anna.id, { label: 'event.users.events.added', payload })
  await vi.waitFor(() => expect(context.newStars.selectors.newStarsIds).toHaveLength(4))
  expect(newStarsTimeLeftSubject.value).toBeLessThan(MINUTE)

  suggestPerson(backEnd.world, anna, person('Priya'))
  letMinutePass()
  await vi.waitFor(() => expect(context.newStars.selectors.newStarsIds).toEqual([person('Priya').id]))
  await vi.waitFor(() => expect(newStarsTimeLeftSubject.value).toBeGreaterThan(DAY - HOUR))
})
