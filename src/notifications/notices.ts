import { defer, delayWhen, filter, map, merge, mergeMap, Observable, takeUntil, timer } from 'rxjs'
import { createServerEventListener, type WsEventPayloads, WsEventType } from '@/api/events'
import { api } from '@/api/rest'
import type { UserEvent } from '@/api/rest/records'
import { context } from '@/context'
import { FeatureResolver } from '@/core/configuration'
import { ApiMessageDeliveryStatus, ExperimentTags, UserEventType, UserTagType, VerificationTag } from '@/core/enums'
import { getStoredText, StorageKeys } from '@/core/storage'
import { emailChanged$, isEmailChanging$, passwordChanged$ } from '@/models/auth/auth-news'
import { emailVerified$, verificationPhotoSent$ } from '@/models/current-user/current-user-news'
import { getPerfectMatchData, otherUserIdOf } from '@/models/people/user-event'
import { Navigator } from '@/navigation/navigator'
import { PopupProvider } from '@/navigation/popups/popup-provider'
import { RootRoutes } from '@/navigation/routes'
import { groupNotices$ } from './group-notices'
import { type LocalNotification, NotificationType } from './local-notification'
import { showMatchCongratulationsModal, showVerifyPhotoScreen } from './status-popups'

const { InvitesChanged, Message, UserEventsAdded, UserTagSet, UserTagUnset, UserVerificationTagReplaced } = WsEventType

const give = (notification: LocalNotification) => map(() => notification)

/**
 * Notices that may also be created while no user is signed in. Then only those in `signedOutNotificationTypes` appear.
 */
export const noticesForEveryone$: Observable<LocalNotification> = merge(
  passwordChanged$.pipe(give({ type: NotificationType.PasswordChanged, payload: null })),
  emailChanged$.pipe(give({ type: NotificationType.EmailChanged, payload: null })),
  verificationPhotoSent$.pipe(give({ type: NotificationType.PhotoSent, payload: null })),
  emailVerified$.pipe(map((payload) => ({ type: NotificationType.EmailVerification as const, payload }))),
)

const isOwnBoost = ({ 'holder-id': holderId, 'user-id': userId, tag }: WsEventPayloads[typeof UserTagSet]) =>
  tag === UserTagType.Boost && !holderId && userId === api.userId

const onEvent = createServerEventListener('notifications')

/** Emits notices for the server events of one type. `noticeOf` returns false if an event needs no notice. */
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

const eventsWithPeople = (type: UserEventType) =>
  new Observable<{ userId: string; event: UserEvent }>((events) =>
    onEvent(UserEventsAdded, (event) => {
      if (event.type === type) events.next({ userId: otherUserIdOf(event, api.userId), event })
    }),
  )
const matches$ = eventsWithPeople(UserEventType.Match)

/** In ms. If a like leads to a match, the match arrives within this time. Then only the match gets a notice. */
const ANSWER_TIME = 500

const noticesOfLikes = eventsWithPeople(UserEventType.Like).pipe(
  mergeMap(({ userId, event }) =>
    timer(ANSWER_TIME).pipe(
      takeUntil(matches$.pipe(filter((match) => match.userId === userId))),
      map(() => ({ type: NotificationType.Like as const, payload: event })),
    ),
  ),
)

/**
 * Whether the match is a new perfect match, a match with a time limit. `perfect-match-tracker` already shows a popup
 * for it.
 */
const isAnnounced = (match: UserEvent, userId: string) =>
  getPerfectMatchData(match) !== undefined &&
  FeatureResolver.innerResolve(ExperimentTags.PerfectMatch) &&
  !context.contacts.store.contacts.state.people.isListed(userId)

/**
 * A match opens a screen if the feed is open and the match answers the user's newest like. Other matches get a notice,
 * except new perfect matches.
 */
const noticesOfMatches = new Observable<LocalNotification>((notices) =>
  matches$.subscribe(({ userId, event }) => {
    if (isAnnounced(event, userId)) return
    const tellInBanner = () => notices.next({ type: NotificationType.Match, payload: event })
    const isLikedLast = userId === getStoredText(StorageKeys.LastLike)
    if (!isLikedLast || !Navigator.canShowMatchScreen) return tellInBanner()
    PopupProvider.showPopup(showMatchCongratulationsModal(event, tellInBanner))
  }),
)

/** Notices of messages. The server may send a message twice, but the user gets only one notice of it. */
const noticesOfMessages = defer(() => {
  let lastId = ''
  return noticesOf(Message, (message) => {
    if (message.status !== ApiMessageDeliveryStatus.Delivered || message.sender === api.userId) return false
    const isRepeated = message.id === lastId
    lastId = message.id
    return !isRepeated && { type: NotificationType.Message, payload: message }
  })
})

/**
 * Whether the screen that sells invites is open. An invite that is bought for a chat is used at once, which needs no
 * notice.
 */
const isSpentWhereBought = () => Navigator.currentRoute === RootRoutes.BuyPower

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
  ).pipe(delayWhen(() => isEmailChanging$.pipe(filter((isChanging) => !isChanging)))),
  noticesOfLikes,
  noticesOfMatches,
  noticesOfMessages,
  groupNotices$,
  noticesOf(
    InvitesChanged,
    ({ change, balance = 0 }) =>
      change < 0 && !isSpentWhereBought() && { type: NotificationType.InvitesChanged, payload: { change, balance } },
  ),
  noticesOf(UserVerificationTagReplaced, ({ tags }) => {
    if (tags?.[0] === VerificationTag.Required) PopupProvider.showPopup(showVerifyPhotoScreen)
    return tags?.[0] === VerificationTag.Verified && { type: NotificationType.PhotoVerified, payload: null }
  }),
)
