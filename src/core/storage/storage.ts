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

/** What the store held at the start. Models seed from it, because they are made without waiting. */
export const initialLocalStorage: Record<string, unknown> = {}

const queue = createWriteQueue(keyValueStore)
onApplicationStateChange((state) => {
  if (state !== 'active') void queue.flush()
})

/** Keys that hold a text may hold it raw, as older versions wrote it; there even digits are a text. */
const parse = (key: string, text: string): unknown =>
  keysWithTextValues.has(key) && !/^("|null$)/.test(text) ? text : JSON.parse(text)

/** An unreadable text counts as absent. */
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

/** Fills the snapshot. Whatever can't be read is left out; the start goes on with the rest. */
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

/** The stored value; null when there is none, undefined when it can't be read. */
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
 * Writes soon, and only the newest value of a burst. Never fails, so nobody has to wait for it; it tells whether the
 * value, or a newer one, was written.
 */
export const store = (key: string, value: unknown) => queue.write(key, value)

export const remove = (key: string) => queue.remove(key)

/** Stores what others look up in the snapshot each time they need it. */
export const storeAndCache = (key: StorageKeys, value: unknown) => {
  initialLocalStorage[key] = value
  return store(key, value)
}

/** The text that the snapshot holds; nothing where there is none. */
export const getStoredText = (key: StorageKeys) => {
  const value = initialLocalStorage[key]
  return typeof value === 'string' && value !== '' ? value : undefined
}

/** Removes all but the kept keys, from the store and from the snapshot. What fails is done again at the next start. */
export const removeStoredValuesExcept = (isKept: (key: string) => boolean) => {
  for (const key of Object.keys(initialLocalStorage)) if (!isKept(key)) delete initialLocalStorage[key]
  return queue.wipe(isKept)
}

export const empty = () => removeStoredValuesExcept(() => false)

/** What a sign-out removes. */
export const emptyWithoutHostsAndNotificationsRequest = () => removeStoredValuesExcept(isKeyKeptAtSignOut)

/** What somebody finds of another person, whose session was lost. */
export const clearStorageForNextUser = () =>
  removeStoredValuesExcept((key) => isKeyKeptAtSignOut(key) || isKeyKeptForNextUser(key))
