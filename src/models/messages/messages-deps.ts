import type { Observable } from 'rxjs'
import type { Reducer } from '@/core/framework'
import type { ActionWorkDeps } from '@/core/work'
import type { createSendQueue } from '@/models/chat/send-queue'
import type { VideoThumbnail } from '@/platform/pictures/video-thumbnail'
import type { DialogHistory } from './dialog-history'
import type { MessagesApi } from './messages-api'
import type { createMessagesReducers } from './messages-reducers'
import type { MessagesState } from './messages-state'
import type { PendingMessageChanges } from './pending-message-changes'

/** The state and the functions that the use cases of one-to-one chats need. */
export interface MessagesDeps extends ActionWorkDeps, MessagesApi, ReturnType<typeof createMessagesReducers> {
  getCurrentUserId: () => string
  getCurrentUserName: () => string
  /** Returns the ids of the totems that the user knows. Null until these ids are loaded. */
  getKnownTotemsIds: () => readonly string[] | null
  getState: () => MessagesState
  /** Emits the chat once. If the chat isn't in memory, loads it from storage first. */
  openDialog: (userId: string) => Observable<DialogHistory>
  /** Opens a chat, and calls `work` with this chat. */
  inDialog: (userId: string, work: (dialog: DialogHistory) => void) => void
  /** Emits once, as soon as `fetchMessages` isn't fetching the newest messages. */
  whenOpened: (dialog: DialogHistory) => Observable<unknown>
  /** Whether the chat is in memory. False after the chat was removed. */
  isOpen: (dialog: DialogHistory) => boolean
  /** Stores the chat. Resolves with false if the chat isn't in memory, or storing fails. */
  persist: (userId: string) => Promise<boolean>
  changes: PendingMessageChanges
  removeMessages: Reducer<{ userId: string }>
  reset: Reducer<void>
  /** Sends requests with the same key one after another. Doesn't wait long for a late response. */
  sendInOrder: ReturnType<typeof createSendQueue>
  generateThumbnail: typeof VideoThumbnail.generateThumbnailFor
}
