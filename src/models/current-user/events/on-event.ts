import { filter, type Subscription } from 'rxjs'
import type { WsEventPayloads } from '@/api/events'
import { serverEvents$, WsEventType } from '@/api/events'
import { useCaseFailures$ } from '@/core/framework'
import { initialLocalStorage, StorageKeys } from '@/core/storage'

/** The events that may end the block of somebody who is too young. */
const unblocking = [WsEventType.UserTagSet, WsEventType.UserTagUnset]

const isHeard = (type: WsEventType) =>
  initialLocalStorage[StorageKeys.BlockedByAge] !== true || unblocking.includes(type)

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
