import { Observable } from 'rxjs'
import { useCaseFailures$ } from '@/core/framework'
import { persistedOnDemand, remove, type StorageKeys } from '@/core/storage'

interface ChatsOptions<Chat, Stored> {
  key: StorageKeys
  restore: (id: string, stored: Partial<Stored>) => Chat
  toStored: (chat: Chat) => Stored
  /** A chat has been read from the store. */
  onRestored: (id: string) => void
  /** What older versions stored under the key itself, as one value. */
  former?: Record<string, Stored>
}

/**
 * The chats of which something is held, each with a key of its own in the store. That is read before anything happens in
 * the chat, so that nothing written later replaces its history.
 */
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

  /** Calls at once for an open chat, else as soon as it has been read. */
  const open = (id: string, work: (chat: Chat) => void) => {
    const chat = held.get(id)
    if (chat) return work(chat)
    const waiting = opening.get(id)
    if (waiting) return void waiting.push(work)
    const queue = [work]
    opening.set(id, queue)
    storage.load(id).then((stored) => opening.get(id) === queue && finishOpening(id, stored))
  }

  /** Tells whether what the chat holds now is stored. */
  const persist = (id: string) => {
    const chat = held.get(id)
    return chat ? storage.write(id, () => toStored(chat)) : Promise.resolve(false)
  }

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
    /** To be called for open chats. */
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
