import { onApplicationStateChange } from '@/platform/device/app-state'
import { keyValueStore } from '@/platform/storage/key-value-store'
import {
  isKeyKeptAtSignOut,
  isKeyKeptForNextUser,
  isKeyLoadedOnDemand,
  keysWithTextValues,
  type StorageKeys,
} from './storage-keys'
import { createWriteQueue } from './write-queue'

/**
 * The stored values that are loaded at launch. Models get their initial state from this object, because they can't wait
 * for the storage.
 */
export const initialLocalStorage: Record<string, unknown> = {}

const queue = createWriteQueue(keyValueStore)
onApplicationStateChange((state) => {
  if (state !== 'active') void queue.flush()
})

/** Parses a stored value. Older versions stored some strings without quotes. Such strings aren't parsed as JSON. */
const parse = (key: string, text: string): unknown =>
  keysWithTextValues.has(key) && !/^("|null$)/.test(text) ? text : JSON.parse(text)

/** Parses a stored value, or returns undefined if it is invalid. */
const parseIfReadable = (key: string, text: string) => {
  try {
    return parse(key, text)
  } catch {
    return undefined
  }
}

const readAll = async () => {
  const keys = (await queue.keys()).filter((key) => !isKeyLoadedOnDemand(key))
  try {
    return await keyValueStore.getMany(keys)
  } catch (error) {
    console.error('[getAllStorage] error', error)
    const readOne = async (key: string) => [key, await keyValueStore.get(key).catch(() => null)] as const
    return Promise.all(keys.map(readOne))
  }
}

/**
 * Loads the stored values into `initialLocalStorage`. Leaves out values that can't be loaded, and those that are only
 * loaded on demand.
 */
export const getStorage = async () => {
  const entries = await readAll().catch((error) => {
    console.error('[getAllStorage] error', error)
    return []
  })
  for (const [key, text] of entries) {
    const value = text ? parseIfReadable(key, text) : undefined
    if (value !== undefined) initialLocalStorage[key] = value
  }
  return initialLocalStorage
}

/** Resolves with the stored value, with null if there is none, or with undefined if it can't be loaded. */
export const load = async (key: string): Promise<unknown> => {
  try {
    const text = await queue.read(key)
    return text ? parse(key, text) : null
  } catch (error) {
    console.error('[load] error', error)
    return undefined
  }
}

/**
 * Writes a value after a short delay. If a key gets several values during the delay, only the newest is written.
 * Resolves with whether this succeeded. Never rejects.
 */
export const store = (key: string, value: unknown) => queue.write(key, value)

export const remove = (key: string) => queue.remove(key)

/** Stores a value, and also updates it in `initialLocalStorage`. */
export const storeAndCache = (key: StorageKeys, value: unknown) => {
  initialLocalStorage[key] = value
  return store(key, value)
}

/** Returns the string in `initialLocalStorage`, or undefined if it is missing or empty. */
export const getStoredText = (key: StorageKeys) => {
  const value = initialLocalStorage[key]
  return typeof value === 'string' && value !== '' ? value : undefined
}

/**
 * Removes all stored values, except those whose key is kept. If the removal fails, the next write or launch repeats it.
 */
export const removeStoredValuesExcept = (isKept: (key: string) => boolean) => {
  for (const key of Object.keys(initialLocalStorage)) if (!isKept(key)) delete initialLocalStorage[key]
  return queue.wipe(isKept)
}

export const empty = () => removeStoredValuesExcept(() => false)

/** Removes the user's data. Call this when the user signs out. */
export const emptyWithoutHostsAndNotificationsRequest = () => removeStoredValuesExcept(isKeyKeptAtSignOut)

/**
 * Removes the previous user's data. Call this when another user signs in, but the previous user hasn't signed out.
 * Keeps what the new user has entered before the sign-in.
 */
export const clearStorageForNextUser = () =>
  removeStoredValuesExcept((key) => isKeyKeptAtSignOut(key) || isKeyKeptForNextUser(key))
