import { first } from 'rxjs'
import { createState } from '@/core/framework'
import { persisted, remove, StorageKeys } from '@/core/storage'
import { isRecord } from '@/core/utilities/is-record'
import { createChatStore } from '@/models/chat/chat-store'
import { createSendQueue } from '@/models/chat/send-queue'
import { VideoThumbnail } from '@/platform/pictures/video-thumbnail'
import { createDialogHistory, persistenceMessagesAdapter, type StoredPersonalChat } from './dialog-history'
import type { MessagesApi } from './messages-api'
import type { MessagesDeps } from './messages-deps'
import { MessagesError } from './messages-error'
import { createMessagesReducers } from './messages-reducers'
import type { MessagesState } from './messages-state'
import { createPendingMessageChanges } from './pending-message-changes'

export type MessagesModelOptions = Pick<MessagesDeps, 'getCurrentUserId' | 'getCurrentUserName' | 'getKnownTotemsIds'>

/** Creates the state of all one-to-one chats, and the functions that the use cases need. */
export const createMessagesDeps = (partners: MessagesModelOptions, api: MessagesApi) => {
  const { users } = persisted<{ users: Record<string, StoredPersonalChat> }>(StorageKeys.Messages).seed({ users: {} })
  const changes = createPendingMessageChanges()
  const chats = createChatStore({
    key: StorageKeys.Messages,
    restore: (userId, stored: Partial<StoredPersonalChat>) => createDialogHistory(userId, stored, changes),
    toStored: persistenceMessagesAdapter,
    onRestored: () => reducers.tell('messages.restore'),
    former: isRecord(users) ? users : {},
  })
  const { subject, stream, current } = createState<MessagesState>({ users: chats.held })
  const reducers = createMessagesReducers(subject)
  const deps: MessagesDeps = {
    ...api,
    ...partners,
    ...reducers,
    getState: () => subject.value,
    onFailure: (label) => reducers.setError(label, { error: MessagesError.Unknown }),
    openDialog: chats.open$,
    inDialog: chats.open,
    whenOpened: ({ reads }) => stream.pipe(first(() => !reads.has('newest'))),
    isOpen: (dialog) => chats.held.get(dialog.userId) === dialog,
    persist: chats.persist,
    changes,
    sendInOrder: createSendQueue(),
    generateThumbnail: VideoThumbnail.generateThumbnailFor,
    removeMessages: (label, { userId }) =>
      chats.open(userId, ({ messages }) => {
        messages.clear() // running requests may use this list later, so it has to be empty
        chats.remove(userId)
        reducers.tell(label)
      }),
    reset: (label) => {
      chats.removeAll()
      changes.clear()
      remove(StorageKeys.Messages)
      reducers.forget(label)
    },
  }
  return { subject, stream, current, deps }
}
