import type { MessageChange } from '@/api/rest/records'
import type { MessageReactionType } from '@/core/enums'
import { persistedRecords, StorageKeys } from '@/core/storage'
import type { DialogMessage } from './dialog-message'

/** The user's edit, removal or reaction that the server hasn't confirmed yet. */
export interface PendingMessageChange {
  userId: string
  message: Pick<DialogMessage, 'id' | 'tag' | 'sender' | 'recipient'>
  what: MessageChange | { reactionTypes: MessageReactionType[] } | { isRemovedForBoth: true }
}

export const toPendingMessageChange = (
  userId: string,
  { id, tag, sender, recipient }: DialogMessage,
  what: PendingMessageChange['what'],
): PendingMessageChange => ({ userId, message: { id, tag, sender, recipient }, what })

export const isMessageRemoval = ({ what }: PendingMessageChange) => 'isRemovedForBoth' in what || 'sent' in what

export type PendingMessageChanges = ReturnType<typeof createPendingMessageChanges>

/** Stores the user's newest change to each message until the server has accepted or refused the change. */
export const createPendingMessageChanges = () => {
  const records = persistedRecords<PendingMessageChange>(StorageKeys.Messages, 'changes')
  const held = new Map(Object.entries(records.seed()))
  const left = [...held.values()]
  const isLatest = (change: PendingMessageChange) => held.get(change.message.tag) === change

  return {
    get: (tag: string) => held.get(tag),
    isLatest,
    removedIn: (userId: string) =>
      [...held].flatMap(([tag, change]) => (change.userId === userId && isMessageRemoval(change) ? [tag] : [])),
    put: (change: PendingMessageChange) => {
      held.set(change.message.tag, change)
      records.write({ [change.message.tag]: change })
    },
    settle: (change: PendingMessageChange) => {
      if (!isLatest(change)) return
      held.delete(change.message.tag)
      records.remove([change.message.tag])
    },
    /**
     * Returns the changes that weren't delivered before the application was closed. A second call returns an empty
     * list.
     */
    takeLeft: () => left.splice(0).filter(isLatest),
    clear: () => {
      held.clear()
      records.removeFromPersistence()
    },
  }
}
