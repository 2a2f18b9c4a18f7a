import type { GrantedRewards } from '@/api/rest/records'
import { createBufferedStream } from '@/core/buffered-stream'
import type { ProfileEdits } from './current-user-state'

/**
 * News for the user. The modules for popups and notices subscribe to these streams. The current-user model can't call
 * those modules directly, because that would create an import cycle.
 */

export const badgeAchieved$ = createBufferedStream<{ badgeId: string }>()
export const levelAchieved$ = createBufferedStream<{ level: number }>()
export const friendshipGrown$ = createBufferedStream<{ level: number }>()
export const totemGiftsReceived$ = createBufferedStream<{ rewards: GrantedRewards }>()

export const verificationPhotoSent$ = createBufferedStream<void>()
export const emailVerified$ = createBufferedStream<{ verified: boolean }>()
/** Emits when the link in the confirmation e-mail was checked. `verified` decides which screen opens. */
export const confirmationLinkChecked$ = createBufferedStream<{ verified: boolean }>()
/** Emits the profile fields whose new values the server has refused. */
export const editRefused$ = createBufferedStream<{ fields: (keyof ProfileEdits)[]; error: unknown }>()
