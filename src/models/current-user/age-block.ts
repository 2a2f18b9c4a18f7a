import { takeUntil } from 'rxjs'
import { UserTagType } from '@/core/enums'
import { repeatUntilDone } from '@/core/retries'
import { initialLocalStorage, StorageKeys, storeAndCache } from '@/core/storage'
import { signedInUserChanged$ } from '@/core/work'
import { applyUserTagAction } from './use-cases/tags'

/** Whether this phone is blocked because the user is under age. */
export const isBlockedByAge = () => initialLocalStorage[StorageKeys.BlockedByAge] === true

/**
 * Sets the "scam" tag, which marks the account as under age. Retries until the server has set the tag, or the user
 * signs out.
 */
export const markUserAsUnderAge = () => {
  repeatUntilDone(applyUserTagAction, { tag: UserTagType.Scam }).pipe(takeUntil(signedInUserChanged$)).subscribe()
}

/** Blocks a user who is under age. This phone is blocked at once, even if the request to block the account fails. */
export const blockUnderAgeUser = () => {
  void storeAndCache(StorageKeys.BlockedByAge, true)
  markUserAsUnderAge()
}

export const removeAgeBlock = () => storeAndCache(StorageKeys.BlockedByAge, false)
