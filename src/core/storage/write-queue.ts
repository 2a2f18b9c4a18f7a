import type { keyValueStore } from '@/platform/storage/key-value-store'
import { parseIfJson } from '../utilities/parse-if-json'

type Change = { value: unknown } | 'removed'

interface Waiting {
  change: Change
  /** For all that have asked for a change of this key since the last flush. */
  isDone: Promise<boolean>
  tell: (isDone: boolean) => void
}

/** Between two writes. Long enough for a burst, short enough that a crash loses nothing that anyone would miss. */
const PAUSE = 250

/** Lists the keys that have to go. It stands while they are being removed, and longer when that fails. */
const REMOVALS = 'unfinished-removals'

/** Orders all writes: one after the other, of a burst only the newest, and nothing old after a removal. */
export const createWriteQueue = (target: typeof keyValueStore) => {
  const waiting = new Map<string, Waiting>()
  /** What should be gone, but may still stand. It counts as absent until it is written anew. */
  const unremoved = new Set<string>()
  /** What a wipe goes by when the store can't list its keys. */
  const known = new Set<string>()
  let ended: Promise<unknown> = Promise.resolve()
  let timer: ReturnType<typeof setTimeout> | undefined
  let lastFlush = 0

  const inTurn = <T>(work: () => Promise<T>) => {
    const done = ended.then(work)
    ended = done.catch(() => {})
    return done
  }

  /** Tells whether the work was done. */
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

  /** They are listed first, so that the next start can go on where this one ends. The list itself goes last. */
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
    const changes = [...waiting] // taken now, so that a wipe asked for later comes later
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
    const rest = lastFlush + PAUSE - Date.now() // more than a pause when the phone's clock was set back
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
    /** All keys that count. First goes what an earlier start had to remove and didn't. */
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
     * Removes every key but the kept ones, and tells whether they are gone. Writes that were asked for before are
     * dropped, later ones stay.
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
