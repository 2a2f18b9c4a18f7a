import { isRecord } from '../utilities/is-record'
import { type Parser, parseAnything, withDefault } from '../utilities/parsing'
import { initialLocalStorage, load, remove, removeStoredValuesExcept, store } from './storage'
import type { StorageKeys } from './storage-keys'

type Parsers<State> = { [Field in keyof State]?: Parser<State[Field]> }

/** Merges a stored state into the defaults. Invalid fields get their default, if there is one. */
export const mergeStored = <State extends object>(
  defaults: State,
  stored: unknown,
  parsers: Parsers<State> = {},
): State => {
  if (!isRecord(stored)) return defaults
  const fields = Object.entries(stored).map(([name, value]) => {
    const field = name as keyof State
    return [name, withDefault<unknown, unknown>(defaults[field] ?? value, parsers[field] ?? parseAnything)(value)]
  })
  return { ...defaults, ...Object.fromEntries(fields) }
}

/** Stores a model's state. Pass `parsers` for fields whose invalid values would break a screen. */
export const persisted = <State extends object>(key: StorageKeys, parsers?: Parsers<State>) => ({
  seed: (defaults: State): State => mergeStored(defaults, initialLocalStorage[key], parsers),
  storeToPersistence: (state: Partial<State>) => store(key, state),
  removeFromPersistence: () => {
    delete initialLocalStorage[key]
    return remove(key)
  },
})

/** Stores values by id, such as the messages of each chat. A value is loaded when it is needed, not at launch. */
export const persistedOnDemand = <Value extends object>(key: StorageKeys) => {
  const prefix = `${key}:`
  return {
    /** Resolves with the stored value, or with undefined if it is missing, is invalid or can't be loaded. */
    load: async (id: string) => {
      const stored = await load(prefix + id)
      return isRecord(stored) ? (stored as Partial<Value>) : undefined
    },
    /** `value` returns the value to store. If there are several quick changes, only the newest `value` is called. */
    write: (id: string, value: () => Value) => store(prefix + id, { toJSON: value }),
    remove: (id: string) => remove(prefix + id),
    removeFromPersistence: () => removeStoredValuesExcept((place) => !place.startsWith(prefix)),
  }
}
