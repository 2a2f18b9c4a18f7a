import { Subject } from 'rxjs'
import type { RewardHistory } from '@/api/rest/records'
import type { Edits } from './current-user-state'

/**
 * What the user is to be told, for popups, notices and navigation. They listen themselves, because none of them can be
 * imported here.
 */

export const badgeAchieved$ = new Subject<{ badgeId: string }>()
export const levelAchieved$ = new Subject<{ level: number }>()
export const friendshipGrown$ = new Subject<{ level: number }>()
export const totemGiftsReceived$ = new Subject<{ rewards: RewardHistory }>()

export const verifyPhotoSent$ = new Subject<void>()
export const emailVerified$ = new Subject<{ verified: boolean }>()
/** The user has come by the link of the e-mail and is waiting to see where it leads. */
export const emailLinkAnswered$ = new Subject<{ verified: boolean }>()
/** The back end doesn't take these fields as the user has changed them. */
export const editRefused$ = new Subject<{ fields: (keyof Edits)[]; error: unknown }>()
