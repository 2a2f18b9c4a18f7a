import type * as wire from '@/api/rest/records'
import { type UserDetails, userDetailsAdapter } from './user-details'

type WireMeta = NonNullable<wire.UserEvent['payload']['meta']>

/** What connects the user with another person: a chat, a like, a match, or a suggestion by the server. */
export interface UserEvent extends Omit<wire.UserEvent, 'timestamp' | 'user-details' | 'payload'> {
  /** In ms. 0 if the time is unknown. */
  timestamp: number
  'user-details'?: UserDetails
  payload?: Omit<wire.UserEvent['payload'], 'meta'> & { meta?: WireMeta & { idealMatch?: WireMeta['ideal-match'] } }
  /** Whether the event stays on the phone although the server has removed it from its list. */
  _isUnlisted?: boolean
}

/** A user event from one of the server's lists. It contains the other person's profile. */
export type EventWithPerson = wire.UserEvent & { 'user-details': wire.UserRecord & Pick<wire.PublicUser, 'id'> }

export const userEventAdapter = (event: EventWithPerson): UserEvent => {
  const idealMatch = event.payload?.meta?.['ideal-match']
  return {
    ...wsUserEventAdapter(event),
    'user-details': userDetailsAdapter(event['user-details']),
    payload: { ...event.payload, meta: { ...event.payload?.meta, ...(idealMatch && { idealMatch }) } },
  }
}

/** Returns the number of unread items. The server may send this number as a string. */
const unreadOf = (stack: number | string) => {
  const unread = Number(stack)
  return Number.isInteger(unread) && unread > 0 ? unread : 0
}

/** Converts a user event without the other person's profile. */
export const wsUserEventAdapter = (event: Omit<wire.UserEvent, 'user-details'>): UserEvent => ({
  ...event,
  timestamp: Date.parse(event.timestamp) || 0,
  stack: unreadOf(event.stack),
})

/**
 * Whether a user event is outdated or already loaded. If the server has removed the loaded event, any other event is
 * new.
 */
export const isKnownEvent = ({ timestamp, payload }: UserEvent, held?: UserEvent) => {
  if (!held?.['event-id']) return false
  const isOlder = timestamp > 0 && timestamp < held.timestamp
  return isOlder || (timestamp === held.timestamp && payload?.id === held.payload?.id)
}

/** Returns the id of the other person in a user event. Throws if this id is missing. */
export const otherUserIdOf = (event: Pick<wire.UserEvent, 'holder-id' | 'user-id'>, me: string) => {
  const userId = event['holder-id'] === me ? event['user-id'] : event['holder-id']
  if (!userId) throw new Error('The event is about nobody')
  return userId
}

/** Returns the data of a perfect match. Undefined for other matches. */
export const getPerfectMatchData = ({ payload }: Pick<UserEvent, 'payload'>) =>
  payload?.meta?.idealMatch ?? payload?.meta?.['ideal-match']

/** Whether a like is a superlike, or a match began with a superlike. */
export const isSuperlike = (event?: UserEvent) => event?.payload?.meta?.super === true

export const hasMedia = ({ 'user-details': user }: UserEvent) => Boolean(user?.media?.length)
