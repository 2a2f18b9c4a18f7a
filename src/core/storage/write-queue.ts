import type { keyValueStore } from '@/platform/storage/key-value-store'
import { parseIfJson } from '../utilities/parse-if-json'

type Change = { value: unknown } | 'removed'

interface Waiting {
  change: Change
  /** Resolves with whether the newest change of the key was written. */
  isDone: Promise<boolean>
  tell: (isDone: boolean) => void
}

/** In ms. The usual pause between two writes. Changes during the pause are written together. */
const PAUSE = 250

/** The storage key of the list of unfinished removals. With this list, the next launch can finish them. */
const REMOVALS = 'unfinished-removals'

/**
 * Creates a queue for all changes of the storage. If a key changes several times before a write, only the newest change
 * is written.
 */
export const createWriteQueue = (target: typeof keyValueStore) => {
  const waiting = new Map<string, Waiting>()
  /** Keys that should be removed but may still exist. They count as removed until they are written again. */
  const unremoved = new Set<string>()
  /** The keys that were found or changed since the launch. This list is used if the storage can't list its keys. */
  const known = new Set<string>()
  let ended: Promise<unknown> = Promise.resolve()
  let timer: ReturnType<typeof setTimeout> | undefined
  let lastFlush = 0

  const inTurn = <T>(work: () => Promise<T>) => {
    const done = ended.then(work)
    ended = done.catch(() => {})
    return done
  }

  /** Resolves with whether the work succeeded. */
  const attempt = async (name: string, work: () => Promise<void>) => {
    try {
      await work()
      return true
    } catch (error) {
      console.error(`[${name}] error`, error)
      return false
    }
  }

  const listRemovals = () => attempt('store', () => target.set(REMOVALS, JSON.stringify([...unremoved])))

  /**
   * Removes all keys in `unremoved`. Stores the list of these keys first, and removes this list last. After a crash,
   * the next launch can then continue.
   */
  const finishRemovals = async () => {
    if (unremoved.size === 0) return true
    unremoved.delete(REMOVALS)
    unremoved.add(REMOVALS)
    await listRemovals()
    const isDone = await attempt('remove', () => target.removeMany([...unremoved]))
    if (isDone) unremoved.clear()
    return isDone
  }

  const apply = async (key: string, { change, tell }: Waiting) => {
    const isDone =
      change === 'removed'
        ? await attempt('remove', () => target.removeMany([key]))
        : await attempt('store', () => target.set(key, JSON.stringify(change.value)))
    known.add(key)
    if (isDone) unremoved.delete(key)
    else if (change === 'removed') unremoved.add(key)
    tell(isDone)
  }

  const flush = () => {
    clearTimeout(timer)
    timer = undefined
    lastFlush = Date.now()
    // Copies the changes now, before earlier work is done. Otherwise, a waiting `wipe` call could remove changes that
    // were made after the call.
    const changes = [...waiting]
    waiting.clear()
    return inTurn(async () => {
      await finishRemovals()
      await Promise.all(changes.map(([key, change]) => apply(key, change)))
      if (unremoved.size > 0) await listRemovals()
    })
  }

  const change = (key: string, next: Change) => {
    const asked = waiting.get(key)
    if (asked) {
      asked.change = next
      return asked.isDone
    }
    let tell: Waiting['tell'] = () => {}
    const isDone = new Promise<boolean>((resolve) => {
      tell = resolve
    })
    waiting.set(key, { change: next, isDone, tell })
    const rest = lastFlush + PAUSE - Date.now()
    // Never waits longer than `PAUSE`. `rest` is too long if the phone's clock was set back.
    timer ??= setTimeout(flush, Math.min(PAUSE, Math.max(0, rest)))
    return isDone
  }

  return {
    flush,
    write: (key: string, value: unknown) => change(key, { value }),
    remove: (key: string) => change(key, 'removed'),
    read: async (key: string) => {
      await flush()
      return unremoved.has(key) ? null : target.get(key)
    },
    /** Resolves with all stored keys. First finishes the removals that have failed in earlier launches. */
    keys: () =>
      inTurn(async () => {
        const keys = await target.keys()
        for (const key of keys) known.add(key)
        if (!keys.includes(REMOVALS)) return keys
        const listed: unknown = parseIfJson((await target.get(REMOVALS)) ?? '')
        const gone = new Set([REMOVALS, ...(Array.isArray(listed) ? listed.map(String) : [])])
        for (const key of gone) unremoved.add(key)
        await finishRemovals()
        return keys.filter((key) => !gone.has(key))
      }),
    /**
     * Removes all keys for which `isKept` returns false, and drops their waiting writes. Resolves with whether this
     * succeeded.
     */
    wipe: async (isKept: (key: string) => boolean) => {
      const dropped = [...waiting].filter(([key]) => !isKept(key))
      for (const [key] of dropped) waiting.delete(key)
      const isDone = await inTurn(async () => {
        const keys = await target.keys().catch(() => known)
        for (const key of keys) if (!isKept(key)) unremoved.add(key)
        return finishRemovals()
      })
      for (const [, { tell }] of dropped) tell(isDone)
      return isDone
    },
  }
}
