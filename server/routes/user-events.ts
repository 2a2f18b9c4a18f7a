import { HttpError } from '../requests/http-error'
import { type Routes, requireSession, type SignedInRouteCall } from '../transport/routes'
import { deleteChat } from '../world/chat'
import { createPublicUserRecord } from '../world/records'
import type { User } from '../world/user'
import { getOtherUserId, getUserEvents, markUserEventAsSeen, removeUserEvent } from '../world/user-events'
import type { UserEvent, UserEventType } from '../world/world-types'

const types: readonly UserEventType[] = ['message', 'like.user', 'my.like.user', 'match', 'star']

interface Listed {
  event: UserEvent
  other: User
}

/**
 * Sorts user events, such as likes: first by whether the user has seen them, then by whether the person is online, and
 * then by the person's newest visit.
 */
const byPresence = (one: Listed, other: Listed) =>
  Number(one.event.stale) - Number(other.event.stale) ||
  Number(other.other.isOnline) - Number(one.other.isOnline) ||
  other.other.lastVisit - one.other.lastVisit

const listed = ({ world, me, query }: SignedInRouteCall): Listed[] => {
  const type = types.find((known) => `+${known}` === query.get('types'))
  if (!type) throw new HttpError(400, `Unknown type "${query.get('types')}"`)
  const events = getUserEvents(me, type).flatMap((event) => {
    const other = world.users.get(getOtherUserId(me, event))
    return other ? [{ event, other }] : []
  })
  return query.has('orderByExpr') ? events.sort(byPresence) : events
}

const ownEvent = ({ me, params }: SignedInRouteCall): UserEvent => {
  const event = me.events.get(params.eventId ?? '')
  if (!event) throw new HttpError(404, 'No such event')
  return event
}

export const userEventRoutes: Routes = {
  'GET /users/:me/events': requireSession((call) => {
    const events = listed(call)
    // If the header "Accept" contains "numeric", the response is only the number of events.
    if (call.request.headers.get('accept')?.includes('numeric')) return { value: events.length }
    const from = Number(call.query.get('omit') ?? 0)
    return events
      .slice(from, from + Number(call.query.get('select') ?? 50))
      .map(({ event, other }) => ({ ...event, 'user-details': createPublicUserRecord(other) }))
  }),
  'PUT /users/:me/events/:eventId': requireSession((call) => markUserEventAsSeen(call.world, call.me, ownEvent(call))),
  'DELETE /users/:me/events/:eventId': requireSession((call) => {
    const event = ownEvent(call)
    const otherId = getOtherUserId(call.me, event)
    if (event.type === 'message') deleteChat(call.world, call.me, otherId)
    else removeUserEvent(call.world, call.me, otherId, event.type)
  }),
}
