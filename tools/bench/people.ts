import { outcomeOf } from '@/core/framework'
import { load } from '@/core/storage'
import { createLikesModel } from '@/models/likes/create-likes-model'
import { createTestEvent, FakePeopleServer } from '@/models/people/testing/fake-people-server'
import { formatRatio, measureCallsPerSecond } from './measure'

const ROUNDS = 10
const TIMES = 500
const ACTIVE = 20

/**
 * Creates a list of `count` people who like the user. Returns how many more likes from them the list can handle per
 * second.
 */
const rateAmong = async (count: number) => {
  const server = new FakePeopleServer()
  const likes = createLikesModel({ checkLikedUsers: () => {}, getCurrentUserId: () => 'me' }, server.api)
  server.events = Array.from({ length: count }, (_, index) => createTestEvent(String(index), count - index))
  await outcomeOf(likes.actions.fetchLikes, undefined)
  likes.selectors.unreadMessages$.subscribe(() => {})
  await load('') // `load` first writes all pending changes to the storage

  let second = count
  const perSecond = measureCallsPerSecond(TIMES, () => {
    second += 1
    const userId = String(((second % ACTIVE) * count) / ACTIVE)
    likes.actions.addLike({ userId, event: createTestEvent(userId, second) })
  })
  if (likes.selectors.likesIds.length !== count) throw new Error('Somebody was lost')
  likes.actions.reset()
  likes.dispose()
  return perSecond
}

/** Compares the time for another like from a person in a list of 20 people and in a list of 2,000 people. */
export const benchPeople = async () => {
  let [few, many] = [0, 0]
  for (let round = 0; round < ROUNDS; round += 1) {
    few = Math.max(few, await rateAmong(ACTIVE))
    many = Math.max(many, await rateAmong(2_000))
  }
  return [`An event into a list of 2,000 people against one of 20: ${formatRatio(few, many)} times the cost`]
}
