import { VerificationTag } from '@/core/enums'
import { isBlockedByAge } from './age-block'
import type { CurrentUserRecord } from './current-user-state'

/** Whether the user is under age, or has to send a selfie for verification. */
export const isUserRestricted = ({ verification }: Pick<CurrentUserRecord, 'verification'>) =>
  isBlockedByAge() || verification === VerificationTag.Required
