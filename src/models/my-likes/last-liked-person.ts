import { getStoredText, StorageKeys, storeAndCache } from '@/core/storage'

/** Notices tell by it whether a match is with the person liked last. Gives the way back. */
export const storeLastLikedPerson = (userId: string) => {
  const before = getStoredText(StorageKeys.LastLike) ?? null
  storeAndCache(StorageKeys.LastLike, userId)
  return () => {
    if (getStoredText(StorageKeys.LastLike) === userId) storeAndCache(StorageKeys.LastLike, before)
  }
}
