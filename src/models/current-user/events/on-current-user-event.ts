import { createServerEventListener, WsEventType } from '@/api/events'
import { isBlockedByAge } from '../age-block'

/** The server events about the user's tags. One of these tags blocks a user who is under age. */
const unblocking = [WsEventType.UserTagSet, WsEventType.UserTagUnset]

/**
 * Subscribes to a server event. If the user is blocked as under age, receives only events about tags, because these can
 * end the block.
 */
export const onEvent = createServerEventListener(
  'current-user',
  (type) => !isBlockedByAge() || unblocking.includes(type),
)
