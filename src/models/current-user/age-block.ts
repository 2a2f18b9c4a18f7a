import { takeUntil } from 'rxjs'
import { UserTagType } from '@/core/enums'
import { initialLocalStorage, remember, StorageKeys } from '@/core/storage'
import { triesOf } from '@/core/tries'
import { ownerChanged$ } from '@/core/work'
import { applyUserTagAction } from './use-cases/tags'

/** Whether the person on this phone was found to be under age. */
export const isBlockedByAge = () => initialLocalStorage[StorageKeys.BlockedByAge] === true

/** Gives the account its mark, as often as it takes: without it another phone would let the same person in. */
export const markUnderAge = () => {
  triesOf(applyUserTagAction, { tag: UserTagType.Scam }).pipe(takeUntil(ownerChanged$)).subscribe()
}

/** The phone remembers it, whatever becomes of the request. */
export const blockByAge = () => {
  void remember(StorageKeys.BlockedByAge, true)
  markUnderAge()
}

export const liftAgeBlock = () => remember(StorageKeys.BlockedByAge, false)
