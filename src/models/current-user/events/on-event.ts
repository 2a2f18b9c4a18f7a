import { filter, type Subscription } from 'rxjs'
import { serverEvents$, type WsEventPayloads, WsEventType } from '@/api/events'
import { useCaseFailures$ } from '@/core/framework'
import { isBlockedByAge } from '../age-block'

/** The events that may end the block of somebody who is too young. */
const unblocking = [WsEventType.UserTagSet, WsEventType.UserTagUnset]

const isHeard = (type: WsEventType) => !isBlockedByAge() || unblocking.includes(type)

/** Reacts to one event. An incomplete one is reported, and the next one is served. */
export const onEvent = <Type extends WsEventType>(
  type: Type,
  react: (payload: WsEventPayloads[Type], label: string) => void,
): Subscription =>
  serverEvents$(type)
    .pipe(filter(() => isHeard(type)))
    .subscribe((payload) => {
      const label = `current-user.ws-event.${type}`
      try {
        react(payload, label)
      } catch (error) {
        useCaseFailures$.next({ type: label, error })
      }
    })
