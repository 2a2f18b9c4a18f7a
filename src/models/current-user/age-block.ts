import { takeUntil } from 'rxjs'
import { UserTagType } from '@/core/enums'
import { repeatUntilDone } from '@/core/retries'
import { initialLocalStorage, StorageKeys, storeAndCache } from '@/core/storage'
import { signedInUserChanged$ } from '@/core/work'
import { applyUserTagAction } from './use-cases/tags'

/** Whether the person on this phone was found to be under age. */
export const isBlockedByAge = () => initialLocalStorage[StorageKeys.BlockedByAge] === true

/** Gives the account its mark, as often as it takes: without it another phone would let the same person in. */
export const markUserAsUnderAge = () => {
  repeatUntilDone(applyUserTagAction, { tag: UserTagType.Scam }).pipe(takeUntil(signedInUserChanged$)).subscribe()
}

/** The phone remembers it, whatever becomes of the request. */
export const blockUnderAgeUser = () => {
  void storeAndCache(StorageKeys.BlockedByAge, true)
  markUserAsUnderAge()
}

export const removeAgeBlock = () => storeAndCache(StorageKeys.BlockedByAge, false)
