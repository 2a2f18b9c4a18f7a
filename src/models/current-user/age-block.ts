import { initialLocalStorage, remember, StorageKeys } from '@/core/storage'

/** Whether the person on this phone was found to be under age. */
export const isBlockedByAge = () => initialLocalStorage[StorageKeys.BlockedByAge] === true

export const liftAgeBlock = () => remember(StorageKeys.BlockedByAge, false)
