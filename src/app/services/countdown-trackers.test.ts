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

/** Moves what Anna has had so far into the past. */
const age = (type: UserEventType, time: number) => {
  for (const event of getUserEvents(person('Anna'), type)) event.timestamp = new Date(Date.now() - time).toISOString()
}

/** However long it has taken to get here: a minute more has gone by. */
const letMinutePass = () => vi.mocked(getServerDate).mockImplementation(() => Date.now() + MINUTE)

it('follows the perfect match until its first message, and announces each one once', async () => {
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

it('announces also a perfect match without a photo, but nobody with whom the user talks by then', async () => {
  person('Tomás').media = []
  await outcomeOf(context.matches.actions.fetchMatches, undefined)
  PerfectMatchTracker.start()
  expect(showPopup).toHaveBeenCalledOnce()

  write('Tomás')
  await vi.waitFor(() => expect(perfectMatchSubject.value.isExpired).toBe(true))
  const [[popup] = []] = showPopup.mock.calls
  await lastValueFrom(popup?.() ?? NEVER, { defaultValue: 'over' }) // one that opens would wait for a screen
})

it.each([
  ['nobody waits', [], 1],
  ['one waits', ['Tomás'], 0],
])('tells once how many days are left until the next perfect match if %s', async (_, waiting, times) => {
  if (waiting.length === 0) write('Tomás')
  await outcomeOf(context.contacts.actions.fetchContacts, undefined)
  await outcomeOf(context.matches.actions.fetchMatches, undefined)
  expect(context.matches.selectors.perfectMatchesIds).toEqual(waiting.map((name) => person(name).id))
  await outcomeOf(context.currentUser.actions.fetchUser, undefined)
  PerfectMatchTracker.start()

  await vi.waitFor(() => expect(context.matches.selectors.nextPerfectMatch).toBeGreaterThan(0))
  expect(showPopup).toHaveBeenCalledTimes(waiting.length + times)
})

it('gives a perfect match up when its time is over, and goes on with the next one', async () => {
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

it('takes a perfect match away whose time ran out while the application was behind others', async () => {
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

it('tells with whom of the stars the user has talked, and when it was everybody but who is blocked', async () => {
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

it('lets the stars go after a day, but not those who have come since', async () => {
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
