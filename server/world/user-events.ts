import { sendServerEvent } from './server-events'
import type { User } from './user'
import type { World } from './world'
import type { UserEvent, UserEventType } from './world-types'

const shortNames: Record<UserEventType, string> = {
  message: 'm',
  'like.user': 'l',
  'my.like.user': 'y',
  match: 'a',
  star: 's',
}

const eventId = (type: UserEventType, ownerId: string, otherId: string) => `${shortNames[type]}-${ownerId}-${otherId}`

export const findUserEvent = (owner: User, otherId: string, type: UserEventType): UserEvent | undefined =>
  owner.events.get(eventId(type, owner.id, otherId))

/** Returns the id of the other person in a user event. */
export const getOtherUserId = (owner: User, event: UserEvent) =>
  event['holder-id'] === owner.id ? event['user-id'] : event['holder-id']

/** Stores a user event without sending it. Replaces the previous event of the same type with the same person. */
export const storeUserEvent = (
  owner: User,
  otherId: string,
  type: UserEventType,
  fields: Partial<UserEvent> = {},
): UserEvent => {
  const [holderId, userId] = type === 'my.like.user' ? [otherId, owner.id] : [owner.id, otherId]
  const event: UserEvent = {
    'event-id': eventId(type, owner.id, otherId),
    type,
    'holder-id': holderId,
    'user-id': userId,
    timestamp: new Date().toISOString(),
    stack: 1,
    stale: false,
    payload: { meta: {} },
    ...fields,
  }
  owner.events.set(event['event-id'], event)
  return event
}

export const addUserEvent = (
  world: World,
  owner: User,
  otherId: string,
  type: UserEventType,
  fields: Partial<UserEvent> = {},
) => {
  sendServerEvent(world, owner.id, 'event.users.events.added', storeUserEvent(owner, otherId, type, fields))
}

const nameOf = (event: UserEvent) => ({
  'event-id': event['event-id'],
  type: event.type,
  'holder-id': event['holder-id'],
  'user-id': event['user-id'],
})

export const markUserEventAsSeen = (world: World, owner: User, event: UserEvent) => {
  event.stale = true
  event.stack = 0
  sendServerEvent(world, owner.id, 'event.users.events.staled', nameOf(event))
}

export const removeUserEvent = (world: World, owner: User, otherId: string, type: UserEventType) => {
  const event = findUserEvent(owner, otherId, type)
  if (!event) return
  owner.events.delete(event['event-id'])
  sendServerEvent(world, owner.id, 'event.users.events.removed', nameOf(event))
}

export const getUserEvents = (owner: User, type: UserEventType): UserEvent[] =>
  [...owner.events.values()]
    .filter((event) => event.type === type)
    .sort((one, other) => other.timestamp.localeCompare(one.timestamp))
