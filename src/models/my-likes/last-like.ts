import { remember, StorageKeys, storedText } from '@/core/storage'

/** Notices tell by it whether a match is with the person liked last. Gives the way back. */
export const rememberLastLike = (userId: string) => {
  const before = storedText(StorageKeys.LastLike) ?? null
  remember(StorageKeys.LastLike, userId)
  return () => {
    if (storedText(StorageKeys.LastLike) === userId) remember(StorageKeys.LastLike, before)
  }
}
