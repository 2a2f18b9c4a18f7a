import { isRecord } from '../utilities/is-record'
import { initialLocalStorage, remove, store } from './storage'
import type { StorageKeys } from './storage-keys'

/** A model's place in the store. What was stored lies over the defaults, as far as it is a record at all. */
export const persisted = <State extends object>(key: StorageKeys) => ({
  seed: (defaults: State): State => {
    const stored = initialLocalStorage[key]
    return isRecord(stored) ? { ...defaults, ...stored } : defaults
  },
  storeToPersistence: (state: Partial<State>) => store(key, state),
  removeFromPersistence: () => {
    delete initialLocalStorage[key]
    return remove(key)
  },
})
