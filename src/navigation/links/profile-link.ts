import { commonStrings } from '@/resources/strings/en/common'
import { APP_DOMAIN } from './link-paths'

export const USER_PROFILE_QUERY_PREFIX = '?userId='

/** The text that is copied when the user shares a profile. */
export const getUserProfileLink = (userId: string) =>
  `${commonStrings['omg-look-who-i-met']}\n\n ${APP_DOMAIN}/${USER_PROFILE_QUERY_PREFIX}${userId}`
