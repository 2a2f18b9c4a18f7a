import type { Observable } from 'rxjs'
import type { Reducer } from '@/core/framework'
import type { ActionWorkDeps } from '@/core/work'
import type { createSendQueue } from '@/models/chat/send-queue'
import type { VideoThumbnail } from '@/platform/pictures/video-thumbnail'
import type { GroupChatsApi } from './group-chats-api'
import type { createGroupChatsReducers } from './group-chats-reducers'
import type { GroupChatsState } from './group-chats-state'
import type { GroupHistory } from './group-history'

/** The functions of other models that the group chats need. */
export interface GroupChatsModelOptions {
  getCurrentUserId: () => string
  /** Fetches whether the user has turned off the notifications of the group. */
  fetchGroupChatNotificationStatus: (payload: { groupId: string }) => void
}

/** The state and the functions that the use cases of group chats need. */
export interface GroupChatsDeps
  extends ActionWorkDeps,
    GroupChatsApi,
    GroupChatsModelOptions,
    Omit<ReturnType<typeof createGroupChatsReducers>, 'reset'> {
  getCurrentUserId: () => string
  getState: () => GroupChatsState
  state$: Observable<GroupChatsState>
  /** Emits the group's messages once. If they aren't in memory, loads them from storage first. */
  openHistory: (groupId: string) => Observable<GroupHistory>
  /** Like `openHistory`, but calls `work` with the messages. */
  inHistory: (groupId: string, work: (history: GroupHistory) => void) => void
  /** Whether the group's messages are in memory. False after they were removed. */
  isOpen: (history: GroupHistory) => boolean
  /** Stores the group's newest messages. Resolves with false if the messages aren't in memory, or storing fails. */
  persist: (groupId: string) => Promise<boolean>
  /** Sends requests with the same key one after another. Doesn't wait long for a late response. */
  sendInOrder: ReturnType<typeof createSendQueue>
  generateThumbnail: typeof VideoThumbnail.generateThumbnailFor
  reset: Reducer<void>
}
