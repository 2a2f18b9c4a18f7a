import { MINUTE } from '@/core/utilities/duration'
import { DELIVERED, dialogOf, listChat } from '../world/dialogs'
import { keepEvent } from '../world/user-events'
import type { World } from '../world/world'
import { addAnna, addSupport } from './accounts'
import { addPeople } from './people'

const CONTACTS = 2000
const MESSAGES = 10_000

/** 2,000 matches, and 10,000 messages with the first of them: for measuring, and for lists that have to stay quick. */
export const fillLongData = (world: World) => {
  const anna = addAnna(world)
  addSupport(world)
  const contacts = addPeople(world, CONTACTS)
  for (const contact of contacts) {
    anna.opinions.set(contact.id, 'like')
    keepEvent(anna, contact.id, 'match')
  }

  const [friend] = contacts
  if (!friend) return
  const start = Date.now() - MESSAGES * MINUTE
  dialogOf(world, anna.id, friend.id).messages = Array.from({ length: MESSAGES }, (_, index) => {
    const [sender, recipient] = index % 3 === 0 ? [anna.id, friend.id] : [friend.id, anna.id]
    return {
      id: String(world.nextMessageId++),
      tag: `${sender}_${index}`,
      sender,
      recipient,
      read: true,
      status: DELIVERED,
      timestamp: start + index * MINUTE,
      text: `Message ${index + 1}`,
      meta: {},
      reactions: [],
    }
  })
  listChat(world, anna, friend.id)
}
