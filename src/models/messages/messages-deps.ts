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

/** All that a use case may touch. */
export interface MessagesDeps extends ActionWorkDeps, MessagesApi, ReturnType<typeof createMessagesReducers> {
  getCurrentUserId: () => string
  getCurrentUserName: () => string
  /** Null until they have been read. */
  getKnownTotemsIds: () => readonly string[] | null
  getState: () => MessagesState
  /** With what is stored of it. */
  openDialog: (userId: string) => Observable<DialogHistory>
  /** The same at once, where it's open already. */
  inDialog: (userId: string, work: (dialog: DialogHistory) => void) => void
  /** Tells when its newest messages aren't being read any more. */
  whenOpened: (dialog: DialogHistory) => Observable<unknown>
  /** Whether it is still held: what is done to another one is lost. */
  isOpen: (dialog: DialogHistory) => boolean
  /** Tells whether what the dialog holds now is stored. */
  persist: (userId: string) => Promise<boolean>
  changes: PendingMessageChanges
  removeMessages: Reducer<{ userId: string }>
  reset: Reducer<void>
  inTurn: ReturnType<typeof createSendQueue>
  generateThumbnail: typeof VideoThumbnail.generateThumbnailFor
}
