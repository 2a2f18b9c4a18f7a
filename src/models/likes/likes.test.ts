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

/** The names of the people who like the user, newest first. */
const names = () => likes.selectors.likesIds.map((userId) => likes.selectors.likeById(userId)?.['user-details']?.name)

const fetchLikes = async () => {
  likes.actions.fetchLikes()
  await vi.waitFor(() => expect(names()).toHaveLength(3))
}

it('lists the people who like the user, also after a restart', async () => {
  await fetchLikes()
  expect(names().toSorted()).toEqual(['Aiko', 'Kwame', 'Robin'])

  await simulateRestart()
  start()
  expect(names().toSorted()).toEqual(['Aiko', 'Kwame', 'Robin'])
})

it('lists a new like first, and removes it when it becomes a match', async () => {
  await fetchLikes()
  const [anna, zoe] = [testSession.person('Anna'), testSession.person('Zoë')]
  likeUser(testSession.backEnd.world, zoe, anna)
  await vi.waitFor(() => expect(names()[0]).toBe('Zoë'))
  expect(likes.selectors.unreadMessages).toBe(4)

  likeUser(testSession.backEnd.world, anna, zoe)
  await vi.waitFor(() => expect(names()).not.toContain('Zoë'))
  expect(likes.selectors.unreadMessages).toBe(3)
})

it('removes the like of a blocked person', async () => {
  await fetchLikes()
  blockUser(testSession.backEnd.world, testSession.person('Anna'), testSession.person('Aiko'))
  await vi.waitFor(() => expect(names()).not.toContain('Aiko'))
})

it('doesn’t list a person who becomes a match before the profile is fetched', async () => {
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

it('keeps a like marked as read when an older response lists it as unread', async () => {
  await fetchLikes()
  testSession.backEnd.faults.delay({ method: 'PUT' }, 100)
  const marking = outcomeOf(likes.actions.markAsRead, { userId: testSession.person('Aiko').id })
  await outcomeOf(likes.actions.fetchLikes, undefined)
  await marking
  expect(likes.selectors.unreadMessages).toBe(2)
})

it('keeps a like marked as read even if the server fails', async () => {
  await fetchLikes()
  testSession.backEnd.faults.fail({ method: 'PUT' }, 500)
  likes.actions.markAsRead({ userId: testSession.person('Aiko').id })
  expect(likes.selectors.unreadMessages).toBe(2)
  await vi.waitFor(() => expect(likes.selectors.error).toBe(LikesError.Unknown))
  expect(likes.selectors.unreadMessages).toBe(2)
})

it('checks whether the user has already liked the people in the list', async () => {
  await fetchLikes()
  const [{ weightedIds }] = checkLikedUsers.mock.lastCall ?? [{}]
  expect(weightedIds).toEqual(likes.selectors.likesIds)
})

it('doesn’t show a failed fetch as an empty list of likes', async () => {
  await testSession.signIn('newcomer@example.org')
  expect(likes.selectors.isUnknown).toBe(false)
  testSession.backEnd.faults.fail({ method: 'GET' }, 503, 1)
  await outcomeOf(likes.actions.fetchLikes, undefined)
  expect(likes.selectors.isUnknown).toBe(true)
  await outcomeOf(likes.actions.fetchLikes, undefined)
  expect(likes.selectors).toMatchObject({ likesIds: [], isUnknown: false })
})

it('clears the likes at sign-out, and ignores a pending fetch', async () => {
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
