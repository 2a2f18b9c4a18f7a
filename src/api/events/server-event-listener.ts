import type { Subscription } from 'rxjs'
import { useCaseFailures$ } from '@/core/framework'
import { serverEvents$ } from './events-inbox'
import type { WsEventPayloads } from './payloads'
import type { WsEventType } from './ws-event-type'

/**
 * How a model listens to the server: `const onEvent = serverListener('likes')`. An odd event is reported, and the next
 * one is served. `label` is what reducers want to know.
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
