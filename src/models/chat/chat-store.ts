import { Observable } from 'rxjs'
import { useCaseFailures$ } from '@/core/framework'
import { persistedOnDemand, remove, type StorageKeys } from '@/core/storage'

interface ChatsOptions<Chat, Stored> {
  key: StorageKeys
  restore: (id: string, stored: Partial<Stored>) => Chat
  toStored: (chat: Chat) => Stored
  /** Called when a chat was added to memory. */
  onRestored: (id: string) => void
  /** The chats that an older version of the application has stored together, under `key`. */
  former?: Record<string, Stored>
}

/** Creates a store that loads each chat from storage when it is needed, and then keeps the chat in memory. */
export const createChatStore = <Chat extends object, Stored extends object>({
  key,
  restore,
  toStored,
  onRestored,
  former = {},
}: ChatsOptions<Chat, Stored>) => {
  const storage = persistedOnDemand<Stored>(key)
  const held = new Map<string, Chat>()
  const opening = new Map<string, ((chat: Chat) => void)[]>()
  const unsplit = new Map(Object.entries(former))

  const restoreIfReadable = (id: string, stored: Partial<Stored>) => {
    try {
      return restore(id, stored)
    } catch (error) {
      useCaseFailures$.next({ type: key, error })
      return restore(id, {})
    }
  }

  const finishOpening = (id: string, stored: Partial<Stored> = unsplit.get(id) ?? {}) => {
    const chat = restoreIfReadable(id, stored)
    const waiting = opening.get(id) ?? []
    held.set(id, chat)
    opening.delete(id)
    onRestored(id)
    for (const work of waiting) {
      try {
        work(chat)
      } catch (error) {
        useCaseFailures$.next({ type: key, error })
      }
    }
  }

  /** Calls `work` with the chat. If the chat isn't in memory, loads it from storage first. */
  const open = (id: string, work: (chat: Chat) => void) => {
    const chat = held.get(id)
    if (chat) return work(chat)
    const waiting = opening.get(id)
    if (waiting) return void waiting.push(work)
    const queue = [work]
    opening.set(id, queue)
    storage.load(id).then((stored) => opening.get(id) === queue && finishOpening(id, stored))
  }

  /** Stores the chat. Resolves with false if the chat isn't in memory, or storing fails. */
  const persist = (id: string) => {
    const chat = held.get(id)
    return chat ? storage.write(id, () => toStored(chat)) : Promise.resolve(false)
  }

  /** Older versions stored all chats as one value. Stores each chat separately. */
  const split = async () => {
    const entries = [...unsplit]
    const isStored = await Promise.all(entries.map(async ([id]) => (await storage.load(id)) !== undefined))
    const written = entries.map(([id, stored], place) => {
      if (isStored[place] || !unsplit.has(id)) return true
      return held.has(id) ? persist(id) : storage.write(id, () => stored)
    })
    if (unsplit.size > 0 && (await Promise.all(written)).every(Boolean)) remove(key)
  }
  void split()

  return {
    held: held as ReadonlyMap<string, Chat>,
    open,
    open$: (id: string) =>
      new Observable<Chat>((listener) =>
        open(id, (chat) => {
          listener.next(chat)
          listener.complete()
        }),
      ),
    persist,
    /** Removes a chat from memory and storage. Don't call this while the chat is being loaded. */
    remove(id: string) {
      held.delete(id)
      unsplit.delete(id)
      return storage.remove(id)
    },
    removeAll() {
      held.clear()
      opening.clear()
      unsplit.clear()
      return storage.removeFromPersistence()
    },
  }
}
