import { secureStore } from '@/platform/storage/secure-store'
import { errorMessageOf } from '../errors'
import { persisted } from './persisted'
import { initialLocalStorage, storeAndCache } from './storage'
import { StorageKeys } from './storage-keys'

let ended: Promise<unknown> = Promise.resolve()

/** One operation at a time, so that a quick sign-out and sign-in can't delete the new session. */
const inTurn = <T>(work: () => Promise<T>): Promise<T | undefined> => {
  const done = ended.then(work).catch((error) => {
    console.error('[secrets] error', errorMessageOf(error))
    return undefined
  })
  ended = done
  return done
}

/** What should be gone, but still stands, such as the session of somebody who has signed out. */
const unremoved = (): string[] => {
  const listed = initialLocalStorage[StorageKeys.UnremovedSecrets]
  return Array.isArray(listed) ? listed : []
}

const list = (key: string) => {
  if (!unremoved().includes(key)) storeAndCache(StorageKeys.UnremovedSecrets, [...unremoved(), key])
}
const unlist = (key: string) => {
  const others = unremoved().filter((other) => other !== key)
  if (others.length === unremoved().length) return
  if (others.length > 0) storeAndCache(StorageKeys.UnremovedSecrets, others)
  else persisted(StorageKeys.UnremovedSecrets).removeFromPersistence()
}

const removeNow = async (key: string) => {
  try {
    await secureStore.remove(key)
    unlist(key)
    return true
  } catch (error) {
    list(key)
    throw error
  }
}

/** The secret, null when there is none; undefined when it can't be read. One that had to go is removed in its place. */
export const loadSecret = (key: string) =>
  inTurn(async () => {
    if (!unremoved().includes(key)) return secureStore.get(key)
    await removeNow(key)
    return null
  })

/** Tells whether the secret is safely stored. */
export const storeSecret = async (key: string, secret: string) => {
  const write = async () => {
    await secureStore.set(key, secret)
    unlist(key)
    return true
  }
  return (await inTurn(write)) ?? false
}

/** It counts as gone from now on, also when the application ends before the store is done. */
export const removeSecret = async (key: string) => {
  list(key)
  return (await inTurn(() => removeNow(key))) ?? false
}
