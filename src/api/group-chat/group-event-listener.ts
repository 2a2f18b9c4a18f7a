import type { Subscription } from 'rxjs'
import type { GroupMessageRecord, GroupRecord } from '@/api/rest/records'
import { useCaseFailures$ } from '@/core/framework'
import { GCConnection } from './gc-connection'
import { JSONRPCEvents } from './json-rpc'

/** What each event brings. The others say nothing that anybody wants to know. */
interface GroupEventPayloads {
  [JSONRPCEvents.MessageCreated]: { message: GroupMessageRecord }
  [JSONRPCEvents.MessageUpdated]: {
    updates: { messageId: string; changes: Partial<Pick<GroupMessageRecord, 'text' | 'references'>> }[]
  }
  [JSONRPCEvents.MessageRemoved]: { messageIds: string[] }
  /** `group`: as it was before the notice of the joining. */
  [JSONRPCEvents.MemberAdded]: {
    groupId: string
    memberId: string
    member?: Record<string, unknown>
    group?: GroupRecord
  }
  [JSONRPCEvents.MemberRemoved]: { groupId: string; memberId: string }
  [JSONRPCEvents.GroupRemoved]: { groupId: string }
}

/**
 * How to listen to the group chats: `const onEvent = groupListener('group-chats')`. An odd event is reported, and the
 * next one is served. `label` is what reducers want to know.
 */
export const createGroupEventListener =
  (listener: string) =>
  <Event extends keyof GroupEventPayloads>(
    event: Event,
    react: (payload: GroupEventPayloads[Event], label: string) => void,
  ): Subscription =>
    GCConnection.events$.subscribe(({ params }) => {
      if (params.event !== event) return
      const label = `${listener}.ws-event.${event}`
      try {
        react(params as unknown as GroupEventPayloads[Event], label)
      } catch (error) {
        useCaseFailures$.next({ type: label, error })
      }
    })
