import { createServerEventListener, WsEventType } from '@/api/events'
import { isBlockedByAge } from '../age-block'

/** The events that may end the block of somebody who is too young. */
const unblocking = [WsEventType.UserTagSet, WsEventType.UserTagUnset]

export const onEvent = createServerEventListener(
  'current-user',
  (type) => !isBlockedByAge() || unblocking.includes(type),
)
