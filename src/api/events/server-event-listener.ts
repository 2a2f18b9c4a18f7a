import type { Subscription } from 'rxjs'
import { useCaseFailures$ } from '@/core/framework'
import { serverEvents$ } from './events-inbox'
import type { WsEventPayloads } from './payloads'
import type { WsEventType } from './ws-event-type'

/**
 * Returns a function that subscribes to server events: `const onEvent = createServerEventListener('likes')`. An error
 * in `react` is reported, and doesn't stop later events. Pass `label` to the reducers, for the debug log.
 */
export const createServerEventListener =
  (listener: string, isHeard: (type: WsEventType) => boolean = () => true) =>
  <Type extends WsEventType>(
    type: Type,
    react: (payload: WsEventPayloads[Type], label: string) => void,
  ): Subscription =>
    serverEvents$(type).subscribe((payload) => {
      if (!isHeard(type)) return
      const label = `${listener}.ws-event.${type}`
      try {
        react(payload, label)
      } catch (error) {
        useCaseFailures$.next({ type: label, error })
      }
    })
