import type { GrantedRewards } from '@/api/rest/records'
import { createNews } from '@/core/news'
import type { Edits } from './current-user-state'

/**
 * What the user is to be told, for popups, notices and navigation. They listen themselves, because none of them can be
 * imported here.
 */

export const badgeAchieved$ = createNews<{ badgeId: string }>()
export const levelAchieved$ = createNews<{ level: number }>()
export const friendshipGrown$ = createNews<{ level: number }>()
export const totemGiftsReceived$ = createNews<{ rewards: GrantedRewards }>()

export const verifyPhotoSent$ = createNews<void>()
export const emailVerified$ = createNews<{ verified: boolean }>()
/** The user has come by the link of the e-mail and is waiting to see where it leads. */
export const emailLinkAnswered$ = createNews<{ verified: boolean }>()
/** The back end doesn't take these fields as the user has changed them. */
export const editRefused$ = createNews<{ fields: (keyof Edits)[]; error: unknown }>()
