import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { wsEvents } from '@/api/events'
import { outcomeOf } from '@/core/framework'
import { countDaysUntil } from '@/core/utilities/duration'
import { addPeople } from '../../../server/scenarios/people'
import { deleteChat, postMessage } from '../../../server/world/chat'
import { blockUser, createMatch, likeUser } from '../../../server/world/relations'
import { storeUserEvent } from '../../../server/world/user-events'
import { createContactsModel } from '../contacts/create-contacts-model'
import { simulateRestart } from '../testing/simulate-restart'
import { testSession } from '../testing/test-session'
import { createMatchesModel } from './create-matches-model'

let contacts: ReturnType<typeof createContactsModel>
let matches: ReturnType<typeof createMatchesModel>

/** Creates the models of chats and matches, and connects them as in the application. */
const start = () => {
  stop()
  contacts = createContactsModel({
    getCurrentUserId: testSession.getCurrentUserId,
    removeMatch: (payload) => matches.actions.removeMatch(payload),
    relistMatch: (payload) => matches.actions.relistMatch(payload),
    removeMessages: () => {},
    readMessages: async () => 'done',
    hasMessages: () => true,
  })
  matches = createMatchesModel({
    getCurrentUserId: testSession.getCurrentUserId,
    hasChat: (userId) => contacts.selectors.hasChat(userId),
  })
}
const stop = () => {
  contacts?.dispose()
  matches?.dispose()
}
beforeEach(() => {
  start()
  wsEvents.start(testSession.userId)
})
afterEach(() => {
  wsEvents.stop()
  stop()
})

const nameOf = (userId: string) => testSession.backEnd.world.users.get(userId)?.name
const matchNames = () => matches.selectors.matchesIds.map(nameOf).toSorted()
const chatNames = () => contacts.selectors.contactsIds.map(nameOf).toSorted()

const fetchMatches = () => outcomeOf(matches.actions.fetchMatches, undefined)
const fetchContacts = () => outcomeOf(contacts.actions.fetchContacts, undefined)

it.each([
  ['matches', 'chats'],
  ['chats', 'matches'],
])('hides a match that has a chat, when the %s are fetched before the %s', async (first) => {
  const reads = [fetchMatches, fetchContacts]
  for (const read of first === 'matches' ? reads : reads.toReversed()) await read()
  expect(matchNames()).toEqual(['Noor', 'Tomás'])
  expect(chatNames()).toEqual(['Ben', 'Maya', 'Tovra Support'])
  const ben = testSession.person('Ben').id
  expect(matches.selectors.matchById(ben)).toBeDefined()

  await simulateRestart()
  start()
  expect(matchNames()).toEqual(['Noor', 'Tomás'])
  expect(matches.selectors.matchById(ben)).toBeDefined()
})

it('shows a match until its new chat appears in the list of chats', async () => {
  await fetchMatches()
  const [anna, zoe] = [testSession.person('Anna'), testSession.person('Zoë')]
  const { world, faults, requests } = testSession.backEnd
  likeUser(world, zoe, anna)
  likeUser(world, anna, zoe)
  await vi.waitFor(() => expect(nameOf(matches.selectors.matchesIds[0] ?? '')).toBe('Zoë'))

  const profile = { path: `/users/${zoe.id}` }
  faults.fail(profile, 500, 1)
  requests.clear()
  postMessage(world, zoe, anna, { tag: 'first', text: 'Hi!' })
  await vi.waitFor(() => expect(requests.find(profile)[0]?.status).toBe(500))
  expect(matchNames()).toContain('Zoë')

  await vi.waitFor(() => expect(chatNames()).toContain('Zoë'), { timeout: 5000 })
  expect(matchNames()).not.toContain('Zoë')
  expect(contacts.selectors.unreadMessages).toBeGreaterThan(0)
})

it('removes a match after the user has blocked the person', async () => {
  await fetchMatches()
  blockUser(testSession.backEnd.world, testSession.person('Anna'), testSession.person('Noor'))
  await vi.waitFor(() => expect(matchNames()).not.toContain('Noor'))
})

it.each([
  ['at once', true],
  ['after the next fetch', false],
])('after a chat was deleted, a new match with the same person appears %s', async (_, isOn) => {
  const fetchAll = () => Promise.all([fetchMatches(), fetchContacts()])
  await fetchAll()
  if (!isOn) wsEvents.stop()
  const [anna, ben] = [testSession.person('Anna'), testSession.person('Ben')]
  deleteChat(testSession.backEnd.world, anna, ben.id)
  createMatch(testSession.backEnd.world, anna, ben)
  if (!isOn) await fetchAll()
  await vi.waitFor(() => expect(matchNames()).toContain('Ben'))
})

it('removes a match when it expires or its chat is deleted', async () => {
  await fetchMatches()
  await fetchContacts()
  const [tomas, ben] = [testSession.person('Tomás').id, testSession.person('Ben').id]
  matches.actions.removeMatch({ userId: tomas })
  await outcomeOf(contacts.actions.deleteContact, { userId: ben })
  expect([tomas, ben].map(matches.selectors.matchById)).toEqual([undefined, undefined])
  expect(matchNames()).toEqual(['Noor'])
})

it('hides a match without a photo', async () => {
  const noor = testSession.person('Noor')
  noor.media = []
  await fetchMatches()
  await outcomeOf(matches.actions.fetchMatchesSortedByStatus, undefined)
  expect(matches.selectors.matchById(noor.id)).toBeDefined()
  expect([...matches.selectors.matchesIds, ...matches.selectors.matchesSortedByStatusIds]).not.toContain(noor.id)
})

it('places people who are online at the top', async () => {
  const online = testSession.person('Noor')
  for (const user of testSession.backEnd.world.users.values()) user.isOnline = user === online
  await fetchMatches()
  await outcomeOf(matches.actions.fetchMatchesSortedByStatus, undefined)
  expect(matches.selectors.matchesSortedByStatusIds.map(nameOf)[0]).toBe('Noor')
  expect(matches.selectors.matchesSortedByStatusIds).toHaveLength(matches.selectors.matchesIds.length)
})

it('sorts more matches by online status while the user scrolls', async () => {
  const { world, requests } = testSession.backEnd
  const anna = testSession.person('Anna')
  anna.events.clear()
  const people = addPeople(world, 230)
  for (const [place, person] of people.entries()) {
    Object.assign(person, { isOnline: place % 3 === 0, lastVisit: (place * 7919) % 1000 })
    storeUserEvent(anna, person.id, 'match', { timestamp: new Date(1_700_000_000_000 + place * 1000).toISOString() })
  }
  const inOrder = people
    .toSorted((one, other) => Number(other.isOnline) - Number(one.isOnline) || other.lastVisit - one.lastVisit)
    .map(({ id }) => id)
  await fetchMatches()
  await outcomeOf(matches.actions.fetchMatchesSortedByStatus, undefined)
  const pages = () => requests.find({ path: /events$/ }).filter(({ query }) => query.orderByExpr).length
  const beginsInOrder = (count: number) =>
    expect(matches.selectors.matchesSortedByStatusIds.slice(0, count)).toEqual(inOrder.slice(0, count))

  await outcomeOf(matches.actions.fetchNextByStatus, { seen: 4 })
  beginsInOrder(50)
  expect(pages()).toBe(1)
  await outcomeOf(matches.actions.fetchNextByStatus, { seen: 120 })
  beginsInOrder(150)
  await outcomeOf(matches.actions.fetchMatchesSortedByStatus, undefined)
  beginsInOrder(150)
  await outcomeOf(matches.actions.fetchNextByStatus, { seen: 229 })
  await outcomeOf(matches.actions.fetchNextByStatus, { seen: 229 })
  beginsInOrder(230)
  expect(pages()).toBe(8)
})

it('remembers the time of the next perfect match after a restart', async () => {
  await outcomeOf(matches.actions.fetchPerfectMatchTimeLeft, undefined)
  expect(countDaysUntil(matches.selectors.nextPerfectMatch)).toBeGreaterThan(1)
  await simulateRestart()
  start()
  expect(countDaysUntil(matches.selectors.nextPerfectMatch)).toBeGreaterThan(1)

  testSession.signOut()
  expect(matches.selectors.nextPerfectMatch).toBe(0)
})
