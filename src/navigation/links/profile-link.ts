import { commonStrings } from '@/resources/strings/en/common'
import { APP_DOMAIN } from './link-paths'

export const USER_PROFILE_QUERY_PREFIX = '?userId='

/** What is copied to show somebody's profile to a friend. */
export const getUserProfileLink = (userId: string) =>
  `${commonStrings['omg-look-who-i-met']}\n\n ${APP_DOMAIN}/${USER_PROFILE_QUERY_PREFIX}${userId}`
