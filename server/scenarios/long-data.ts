import { MINUTE } from '@/core/utilities/duration'
import { getOneToOneChat, MESSAGE_DELIVERED, setChatListEntry } from '../world/one-to-one-chats'
import type { User } from '../world/user'
import { storeUserEvent } from '../world/user-events'
import type { World } from '../world/world'
import { addAnna, addSupportAccount } from './accounts'
import { addPeople } from './people'

const MANY = 2000
const FEW = 100
const MESSAGES = 10_000

/** Fills a chat with `count` messages, one for each minute. `end` is the time of the newest, in ms since 1970. */
const fillChat = (world: World, me: User, other: User, count: number, end: number) => {
  getOneToOneChat(world, me.id, other.id).messages = Array.from({ length: count }, (_, index) => {
    const [sender, recipient] = index % 3 === 1 ? [me.id, other.id] : [other.id, me.id]
    return {
      id: String(world.nextMessageId++),
      tag: `${sender}_${index}`,
      sender,
      recipient,
      read: true,
      status: MESSAGE_DELIVERED,
      timestamp: end - (count - 1 - index) * MINUTE,
      text: `Message ${index + 1}`,
      meta: {},
      reactions: [],
    }
  })
  setChatListEntry(world, me, other.id)
}

/**
 * Adds Anna with very long lists, to measure their speed. She has 2,000 chats, 2,000 likes and 200 matches. Her newest
 * chat has 10,000 messages.
 */
export const fillLongDataScenario = (world: World) => {
  const anna = addAnna(world)
  addSupportAccount(world)
  const people = addPeople(world, 2 * MANY + FEW)
  const now = Date.now()
  const ago = (place: number) => ({ timestamp: new Date(now - place * MINUTE).toISOString() })

  for (const [place, friend] of people.slice(0, MANY).entries()) {
    fillChat(world, anna, friend, place === 0 ? MESSAGES : 1, now - place * MINUTE)
  }
  for (const [place, match] of people.slice(MANY - FEW, MANY + FEW).entries()) {
    anna.opinions.set(match.id, 'like')
    storeUserEvent(anna, match.id, 'match', ago(place))
  }
  for (const [place, admirer] of people.slice(MANY + FEW).entries()) {
    admirer.opinions.set(anna.id, 'like')
    storeUserEvent(anna, admirer.id, 'like.user', ago(place))
  }
}
