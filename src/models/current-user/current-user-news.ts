import type { GrantedRewards } from '@/api/rest/records'
import { createBufferedStream } from '@/core/buffered-stream'
import type { ProfileEdits } from './current-user-state'

/**
 * What the user is to be told, for popups, notices and navigation. They listen themselves, because none of them can be
 * imported here.
 */

export const badgeAchieved$ = createBufferedStream<{ badgeId: string }>()
export const levelAchieved$ = createBufferedStream<{ level: number }>()
export const friendshipGrown$ = createBufferedStream<{ level: number }>()
export const totemGiftsReceived$ = createBufferedStream<{ rewards: GrantedRewards }>()

export const verificationPhotoSent$ = createBufferedStream<void>()
export const emailVerified$ = createBufferedStream<{ verified: boolean }>()
/** The user has come by the link of the e-mail and is waiting to see where it leads. */
export const confirmationLinkChecked$ = createBufferedStream<{ verified: boolean }>()
/** The back end doesn't take these fields as the user has changed them. */
export const editRefused$ = createBufferedStream<{ fields: (keyof ProfileEdits)[]; error: unknown }>()
