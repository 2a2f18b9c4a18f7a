import { VerificationTag } from '@/core/enums'
import { isBlockedByAge } from './age-block'
import type { CurrentUserRecord } from './current-user-state'

/** Whether something has to be settled before this person may meet or write to anybody but the support team. */
export const isUserRestricted = ({ verification }: Pick<CurrentUserRecord, 'verification'>) =>
  isBlockedByAge() || verification === VerificationTag.Required
