import type { Observable } from 'rxjs'
import type { Reducer } from '@/core/framework'
import type { ActionWorkDeps } from '@/core/work'
import type { createSendQueue } from '@/models/chat/send-queue'
import type { VideoThumbnail } from '@/platform/pictures/video-thumbnail'
import type { GroupChatsApi } from './group-chats-api'
import type { createGroupChatsReducers } from './group-chats-reducers'
import type { GroupChatsState } from './group-chats-state'
import type { GroupHistory } from './group-history'

/** What the other models know and do. */
export interface GroupChatsModelOptions {
  getCurrentUserId: () => string
  /** Reads whether the user has muted the group. */
  fetchGroupChatNotificationStatus: (payload: { groupId: string }) => void
}

/** All that a use case may touch. */
export interface GroupChatsDeps
  extends ActionWorkDeps,
    GroupChatsApi,
    GroupChatsModelOptions,
    Omit<ReturnType<typeof createGroupChatsReducers>, 'reset'> {
  getCurrentUserId: () => string
  getState: () => GroupChatsState
  state$: Observable<GroupChatsState>
  /** With what is stored of it. */
  openHistory: (groupId: string) => Observable<GroupHistory>
  /** The same at once, where it's open already. */
  inHistory: (groupId: string, work: (history: GroupHistory) => void) => void
  /** Whether it is still held: what is done to another one is lost. */
  isOpen: (history: GroupHistory) => boolean
  /** Tells whether what is held of the group's messages is stored. */
  persist: (groupId: string) => Promise<boolean>
  inTurn: ReturnType<typeof createSendQueue>
  generateThumbnail: typeof VideoThumbnail.generateThumbnailFor
  reset: Reducer<void>
}
