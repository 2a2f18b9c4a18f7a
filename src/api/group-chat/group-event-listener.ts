import type { Subscription } from 'rxjs'
import type { GroupMessageRecord, GroupRecord } from '@/api/rest/records'
import { useCaseFailures$ } from '@/core/framework'
import { GCConnection } from './gc-connection'
import { JSONRPCEvents } from './json-rpc'

/** The payload of each event in a group chat. Events that the application doesn't use are left out. */
interface GroupEventPayloads {
  [JSONRPCEvents.MessageCreated]: { message: GroupMessageRecord }
  [JSONRPCEvents.MessageUpdated]: {
    updates: { messageId: string; changes: Partial<Pick<GroupMessageRecord, 'text' | 'references'>> }[]
  }
  [JSONRPCEvents.MessageRemoved]: { messageIds: string[] }
  /** `group` doesn't contain the system message about the new member yet. */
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
 * Returns a function that subscribes to events in group chats: `const onEvent =
 * createGroupEventListener('group-chats')`. An error in `react` is reported, and doesn't stop later events. Pass
 * `label` to the reducers, for the debug log.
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
