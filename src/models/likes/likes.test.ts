import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { wsEvents } from '@/api/events'
import { outcomeOf } from '@/core/framework'
import { blockUser, likeUser } from '../../../server/world/relations'
import { simulateRestart } from '../testing/simulate-restart'
import { testSession } from '../testing/test-session'
import { createLikesModel } from './create-likes-model'
import { LikesError } from './likes-state'

let likes: ReturnType<typeof createLikesModel>
const checkLikedUsers = vi.fn()

const start = () => {
  likes?.dispose()
  likes = createLikesModel({ ...testSession, checkLikedUsers })
}
beforeEach(() => {
  start()
  wsEvents.start(testSession.userId)
})
afterEach(() => {
  wsEvents.stop()
  likes.dispose()
})

/** The newest first. */
const names = () => likes.selectors.likesIds.map((userId) => likes.selectors.likeById(userId)?.['user-details']?.name)

const fetchLikes = async () => {
  likes.actions.fetchLikes()
  await vi.waitFor(() => expect(names()).toHaveLength(3))
}

it('holds who likes the user, and still does after a restart', async () => {
  await fetchLikes()
  expect(names().toSorted()).toEqual(['Aiko', 'Kwame', 'Robin'])

  await simulateRestart()
  start()
  expect(names().toSorted()).toEqual(['Aiko', 'Kwame', 'Robin'])
})

it('puts a new like first, and takes it out once it is a match', async () => {
  await fetchLikes()
  const [anna, zoe] = [testSession.person('Anna'), testSession.person('Zoë')]
  likeUser(testSession.backEnd.world, zoe, anna)
  await vi.waitFor(() => expect(names()[0]).toBe('Zoë'))
  expect(likes.selectors.unreadMessages).toBe(4)

  likeUser(testSession.backEnd.world, anna, zoe)
  await vi.waitFor(() => expect(names()).not.toContain('Zoë'))
  expect(likes.selectors.unreadMessages).toBe(3)
})

it('lets a like go that has ended on the server, as by a block', async () => {
  await fetchLikes()
  blockUser(testSession.backEnd.world, testSession.person('Anna'), testSession.person('Aiko'))
  await vi.waitFor(() => expect(names()).not.toContain('Aiko'))
})

it('adds nobody who has become a match before their profile was read', async () => {
  await fetchLikes()
  const [anna, zoe] = [testSession.person('Anna'), testSession.person('Zoë')]
  const profile = { path: `/users/${zoe.id}` }
  testSession.backEnd.faults.delay(profile, 100)
  likeUser(testSession.backEnd.world, zoe, anna)
  await vi.waitFor(() => expect(testSession.backEnd.requests.find(profile)).toHaveLength(1))
  likeUser(testSession.backEnd.world, anna, zoe)
  await new Promise((passed) => setTimeout(passed, 200))
  expect(names()).not.toContain('Zoë')
})

it('keeps a like read that the server still lists as new', async () => {
  await fetchLikes()
  testSession.backEnd.faults.delay({ method: 'PUT' }, 100)
  const marking = outcomeOf(likes.actions.markAsRead, { userId: testSession.person('Aiko').id })
  await outcomeOf(likes.actions.fetchLikes, undefined)
  await marking
  expect(likes.selectors.unreadMessages).toBe(2)
})

it('keeps a like read, and tells the error, when the server refuses', async () => {
  await fetchLikes()
  testSession.backEnd.faults.fail({ method: 'PUT' }, 500)
  likes.actions.markAsRead({ userId: testSession.person('Aiko').id })
  expect(likes.selectors.unreadMessages).toBe(2)
  await vi.waitFor(() => expect(likes.selectors.error).toBe(LikesError.Unknown))
  expect(likes.selectors.unreadMessages).toBe(2)
})

it('asks after the answers to likes that the server still lists', async () => {
  await fetchLikes()
  const [{ weightedIds }] = checkLikedUsers.mock.lastCall ?? [{}]
  expect(weightedIds).toEqual(likes.selectors.likesIds)
})

it('tells a list that couldn’t be read from one without anybody', async () => {
  await testSession.signIn('newcomer@example.org')
  expect(likes.selectors.isUnknown).toBe(false)
  testSession.backEnd.faults.fail({ method: 'GET' }, 503, 1)
  await outcomeOf(likes.actions.fetchLikes, undefined)
  expect(likes.selectors.isUnknown).toBe(true)
  await outcomeOf(likes.actions.fetchLikes, undefined)
  expect(likes.selectors).toMatchObject({ likesIds: [], isUnknown: false })
})

it('leaves the next person nothing, not even of a fetch that was under way', async () => {
  await fetchLikes()
  testSession.backEnd.faults.delay({ path: /events$/ }, 100)
  likes.actions.fetchLikes()
  testSession.signOut()
  await testSession.signIn('newcomer@example.org')
  await new Promise((passed) => setTimeout(passed, 200))
  expect(likes.selectors).toMatchObject({ likesIds: [], unreadMessages: 0 })

  await simulateRestart()
  start()
  expect(names()).toEqual([])
})
