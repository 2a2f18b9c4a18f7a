import { getStoredText, StorageKeys, storeAndCache } from '@/core/storage'

/**
 * Stores the id of the person whom the user has just liked, for match notices. Returns a function that restores the
 * previous id.
 */
export const storeLastLikedPerson = (userId: string) => {
  const before = getStoredText(StorageKeys.LastLike) ?? null
  storeAndCache(StorageKeys.LastLike, userId)
  return () => {
    if (getStoredText(StorageKeys.LastLike) === userId) storeAndCache(StorageKeys.LastLike, before)
  }
}
