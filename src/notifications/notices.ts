import { filter, map, merge, type Observable } from 'rxjs'
import { serverEvents$, type WsEventPayloads, WsEventType } from '@/api/events'
import { api } from '@/api/rest'
import { UserTagType, VerificationTag } from '@/core/enums'
import { emailChanged$, passwordChanged$ } from '@/models/auth/auth-news'
import { emailVerified$, verifyPhotoSent$ } from '@/models/current-user/current-user-news'
import { type LocalNotification, NotificationType } from './local-notification'

const { UserTagSet, UserTagUnset, UserVerificationTagReplaced } = WsEventType

const give = (notification: LocalNotification) => map(() => notification)

/** What the models tell, whether or not somebody is signed in. */
export const noticesForAnybody$: Observable<LocalNotification> = merge(
  passwordChanged$.pipe(give({ type: NotificationType.PasswordChanged, payload: null })),
  emailChanged$.pipe(give({ type: NotificationType.EmailChanged, payload: null })),
  verifyPhotoSent$.pipe(give({ type: NotificationType.PhotoSent, payload: null })),
  emailVerified$.pipe(map((payload) => ({ type: NotificationType.EmailVerification as const, payload }))),
)

const isOwnBoost = ({ 'holder-id': holderId, 'user-id': userId, tag }: WsEventPayloads[typeof UserTagSet]) =>
  tag === UserTagType.Boost && !holderId && userId === api.userId

/** What the back end tells of the signed-in user. */
export const noticesForUser$: Observable<LocalNotification> = merge(
  serverEvents$(UserTagSet).pipe(filter(isOwnBoost), give({ type: NotificationType.ProfileBoosted, payload: null })),
  serverEvents$(UserTagUnset).pipe(
    filter(isOwnBoost),
    give({ type: NotificationType.ProfileBoostEnded, payload: null }),
  ),
  serverEvents$(UserTagUnset).pipe(
    filter(({ tag }) => tag === UserTagType.EmailConfirmed),
    give({ type: NotificationType.EmailVerification, payload: { verified: false } }),
  ),
  serverEvents$(UserVerificationTagReplaced).pipe(
    filter(({ tags }) => tags?.[0] === VerificationTag.Verified),
    give({ type: NotificationType.PhotoVerified, payload: null }),
  ),
)
