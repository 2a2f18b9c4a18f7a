import { isRecord } from '../utilities/is-record'
import { initialLocalStorage, load, remove, store, wipe } from './storage'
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
    removeFromPersistence: () => wipe((place) => !place.startsWith(beneath)),
  }
}
