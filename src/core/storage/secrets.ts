import { secureStore } from '@/platform/storage/secure-store'
import { errorMessageOf } from '../errors'
import { persisted } from './persisted'
import { initialLocalStorage, storeAndCache } from './storage'
import { StorageKeys } from './storage-keys'

let ended: Promise<unknown> = Promise.resolve()

/** Runs one operation after another. Otherwise, a slow sign-out could delete the session of the next sign-in. */
const inTurn = <T>(work: () => Promise<T>): Promise<T | undefined> => {
  const done = ended.then(work).catch((error) => {
    console.error('[secrets] error', errorMessageOf(error))
    return undefined
  })
  ended = done
  return done
}

/** The keys of secrets that should be removed but may still exist, such as the session of a user who has signed out. */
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

/**
 * Resolves with the secret, with null if there is none, or with undefined if it can't be loaded. If an earlier removal
 * has failed, this repeats the removal and never resolves with the secret.
 */
export const loadSecret = (key: string) =>
  inTurn(async () => {
    if (!unremoved().includes(key)) return secureStore.get(key)
    await removeNow(key)
    return null
  })

/** Resolves with whether the secret is stored. */
export const storeSecret = async (key: string, secret: string) => {
  const write = async () => {
    await secureStore.set(key, secret)
    unlist(key)
    return true
  }
  return (await inTurn(write)) ?? false
}

/** Resolves with whether the secret is removed. If the removal fails, the next call of `loadSecret` tries it again. */
export const removeSecret = async (key: string) => {
  list(key)
  return (await inTurn(() => removeNow(key))) ?? false
}
