import type { keyValueStore } from '@/platform/key-value-store'

type Change = { value: unknown } | 'removed'

interface Waiting {
  change: Change
  tellAll: ((isDone: boolean) => void)[]
}

/** Between two writes. Long enough for a burst, short enough that a crash loses nothing that anyone would miss. */
const PAUSE = 250

/** Orders all writes: one after the other, of a burst only the newest, and nothing old after a removal. */
export const createWriteQueue = (target: typeof keyValueStore) => {
  const waiting = new Map<string, Waiting>()
  let ended = Promise.resolve()
  let timer: ReturnType<typeof setTimeout> | undefined
  let lastFlush = 0

  const inTurn = (work: () => Promise<void>) => {
    const done = ended.then(work)
    ended = done.catch(() => {})
    return done
  }

  const apply = async (key: string, { change, tellAll }: Waiting) => {
    const isRemoval = change === 'removed'
    try {
      await (isRemoval ? target.removeMany([key]) : target.set(key, JSON.stringify(change.value)))
      for (const tell of tellAll) tell(true)
    } catch (error) {
      console.error(isRemoval ? '[remove] error' : '[store] error', error)
      for (const tell of tellAll) tell(false)
    }
  }

  const flush = () => {
    clearTimeout(timer)
    timer = undefined
    lastFlush = Date.now()
    const changes = [...waiting] // taken now, so that a wipe asked for later comes later
    waiting.clear()
    return inTurn(async () => {
      await Promise.all(changes.map(([key, change]) => apply(key, change)))
    })
  }

  const change = (key: string, next: Change) =>
    new Promise<boolean>((tell) => {
      waiting.set(key, { change: next, tellAll: [...(waiting.get(key)?.tellAll ?? []), tell] })
      const rest = lastFlush + PAUSE - Date.now() // more than a pause when the phone's clock was set back
      timer ??= setTimeout(flush, Math.min(PAUSE, Math.max(0, rest)))
    })

  return {
    flush,
    write: (key: string, value: unknown) => change(key, { value }),
    remove: (key: string) => change(key, 'removed'),
    /** Removes every key but the kept ones. Writes that were asked for before are dropped, later ones stay. */
    wipe: (isKept: (key: string) => boolean) => {
      for (const [key, { tellAll }] of waiting) {
        if (isKept(key)) continue
        waiting.delete(key)
        for (const tell of tellAll) tell(true)
      }
      return inTurn(async () => {
        const keys = (await target.keys()).filter((key) => !isKept(key))
        if (keys.length > 0) await target.removeMany(keys)
      })
    },
  }
}
