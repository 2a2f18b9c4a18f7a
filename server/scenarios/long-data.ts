import { MINUTE } from '@/core/utilities/duration'
import { DELIVERED, dialogOf, listChat } from '../world/dialogs'
import type { User } from '../world/user'
import { keepEvent } from '../world/user-events'
import type { World } from '../world/world'
import { addAnna, addSupport } from './accounts'
import { addPeople } from './people'

const PEOPLE = 2000
const MESSAGES = 10_000

/** They write in turn, a message a minute until `end`. */
const fillChat = (world: World, me: User, other: User, count: number, end: number) => {
  dialogOf(world, me.id, other.id).messages = Array.from({ length: count }, (_, index) => {
    const [sender, recipient] = index % 3 === 1 ? [me.id, other.id] : [other.id, me.id]
    return {
      id: String(world.nextMessageId++),
      tag: `${sender}_${index}`,
      sender,
      recipient,
      read: true,
      status: DELIVERED,
      timestamp: end - (count - 1 - index) * MINUTE,
      text: `Message ${index + 1}`,
      meta: {},
      reactions: [],
    }
  })
  listChat(world, me, other.id)
}

/**
 * Anna has 2,000 chats, the newest with 10,000 messages, 2,000 matches who wait for a first message, and 2,000 likes:
 * for measuring, and for lists that have to stay quick.
 */
export const fillLongData = (world: World) => {
  const anna = addAnna(world)
  addSupport(world)
  const now = Date.now()
  for (const [index, other] of addPeople(world, 3 * PEOPLE).entries()) {
    const [list, place] = [Math.floor(index / PEOPLE), index % PEOPLE]
    const end = now - place * MINUTE
    const timestamp = new Date(end).toISOString()
    if (list === 2) {
      other.opinions.set(anna.id, 'like')
      keepEvent(anna, other.id, 'like.user', { timestamp })
      continue
    }
    anna.opinions.set(other.id, 'like')
    keepEvent(anna, other.id, 'match', { timestamp })
    if (list === 0) fillChat(world, anna, other, place === 0 ? MESSAGES : 1, end)
  }
}
