import { map, merge, Observable } from 'rxjs'
import { serverListener, type WsEventPayloads, WsEventType } from '@/api/events'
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

const onEvent = serverListener('notifications')

/** A notice for each event that is worth one. */
const noticesOf = <Type extends WsEventType>(
  type: Type,
  noticeOf: (payload: WsEventPayloads[Type]) => LocalNotification | false,
) =>
  new Observable<LocalNotification>((notices) =>
    onEvent(type, (payload) => {
      const notice = noticeOf(payload)
      if (notice) notices.next(notice)
    }),
  )

/** What the back end tells of the signed-in user. */
export const noticesForUser$: Observable<LocalNotification> = merge(
  noticesOf(UserTagSet, (tag) => isOwnBoost(tag) && { type: NotificationType.ProfileBoosted, payload: null }),
  noticesOf(UserTagUnset, (tag) => isOwnBoost(tag) && { type: NotificationType.ProfileBoostEnded, payload: null }),
  noticesOf(
    UserTagUnset,
    ({ tag }) =>
      tag === UserTagType.EmailConfirmed && {
        type: NotificationType.EmailVerification,
        payload: { verified: false },
      },
  ),
  noticesOf(
    UserVerificationTagReplaced,
    ({ tags }) => tags?.[0] === VerificationTag.Verified && { type: NotificationType.PhotoVerified, payload: null },
  ),
)
