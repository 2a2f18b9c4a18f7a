import { isRecord } from '../utilities/is-record'
import { type Parser, parseAnything, withDefault } from '../utilities/parsing'
import { initialLocalStorage, load, remove, removeStoredValuesExcept, store } from './storage'
import type { StorageKeys } from './storage-keys'

type Parsers<State> = { [Field in keyof State]?: Parser<State[Field]> }

/** What was stored lies over the defaults, as far as it can be used. */
export const mergeStored = <State extends object>(
  defaults: State,
  stored: unknown,
  readers: Parsers<State> = {},
): State => {
  if (!isRecord(stored)) return defaults
  const fields = Object.entries(stored).map(([name, value]) => {
    const field = name as keyof State
    return [name, withDefault<unknown, unknown>(defaults[field] ?? value, readers[field] ?? parseAnything)(value)]
  })
  return { ...defaults, ...Object.fromEntries(fields) }
}

/** A model's place in the store. `readers` are for what screens couldn't draw if it were odd. */
export const persisted = <State extends object>(key: StorageKeys, readers?: Parsers<State>) => ({
  seed: (defaults: State): State => mergeStored(defaults, initialLocalStorage[key], readers),
  storeToPersistence: (state: Partial<State>) => store(key, state),
  removeFromPersistence: () => {
    delete initialLocalStorage[key]
    return remove(key)
  },
})

/** Values of which few are needed at a time, such as each chat's messages. The start leaves them alone. */
export const persistedOnDemand = <Value extends object>(key: StorageKeys) => {
  const beneath = `${key}:`
  return {
    /** Nothing when none is stored, or none that can be read. */
    load: async (id: string) => {
      const stored = await load(beneath + id)
      return isRecord(stored) ? (stored as Partial<Value>) : undefined
    },
    /** The value is made when it is written: once for a whole burst of changes. */
    write: (id: string, value: () => Value) => store(beneath + id, { toJSON: value }),
    remove: (id: string) => remove(beneath + id),
    removeFromPersistence: () => removeStoredValuesExcept((place) => !place.startsWith(beneath)),
  }
}
