import { createElement, type ReactNode } from 'react'
import { getGroupChatDestination } from '@/components/group-chat-destination'
import { context } from '@/context'
import { PurchaseType } from '@/core/enums'
import { openFromOutside } from '@/navigation/navigation-block'
import type { Destination } from '@/navigation/route-params'
import { ContactRoutes, RootRoutes } from '@/navigation/routes'
import { type LocalNotification, type NoticePayload, NotificationType } from './local-notification'
import {
  EmailChangedNotification,
  EmailVerificationNotification,
  PasswordChangedNotification,
  PhotoSentNotification,
  PhotoVerifiedNotification,
} from './views/account-notifications'
import { ProfileBoostEndedNotification, ProfileBoostedNotification } from './views/boost-notifications'
import {
  GroupChatReshuffledNotification,
  GroupMessageAutoNotification,
  GroupMessageNotification,
} from './views/group-notifications'
import { InvitesNotification } from './views/invites-notification'
import { NameValidationNotification } from './views/name-validation-notification'
import type { NoticeProps } from './views/notice-row'
import { LikeNotification, MatchNotification, MessageNotification } from './views/people-notifications'

const notificationComponents: { [Type in NotificationType]: (props: NoticeProps<Type>) => ReactNode } = {
  [NotificationType.Message]: MessageNotification,
  [NotificationType.GroupMessage]: GroupMessageNotification,
  [NotificationType.GroupMessageAuto]: GroupMessageAutoNotification,
  [NotificationType.GroupChatReshuffled]: GroupChatReshuffledNotification,
  [NotificationType.Like]: LikeNotification,
  [NotificationType.Match]: MatchNotification,
  [NotificationType.InvitesChanged]: InvitesNotification,
  [NotificationType.ProfileBoosted]: ProfileBoostedNotification,
  [NotificationType.ProfileBoostEnded]: ProfileBoostEndedNotification,
  [NotificationType.EmailVerification]: EmailVerificationNotification,
  [NotificationType.PhotoSent]: PhotoSentNotification,
  [NotificationType.PhotoVerified]: PhotoVerifiedNotification,
  [NotificationType.PasswordChanged]: PasswordChangedNotification,
  [NotificationType.EmailChanged]: EmailChangedNotification,
  [NotificationType.NameValidationError]: NameValidationNotification,
}

const knownGroupChat = ({ groupId }: { groupId: string }) =>
  getGroupChatDestination(context.groupChats.selectors.getGroupById(groupId) ?? { groupId, name: '', thumbnail: '' })

const boosts = (): Destination => [RootRoutes.BuyPower, { type: PurchaseType.Boost }]

/** The screen that a press on the banner opens. For types that aren't listed, a press only closes the banner. */
const destinations: { [Type in NotificationType]?: (payload: NoticePayload<Type>) => Destination } = {
  [NotificationType.Message]: ({ sender }) => [RootRoutes.Chat, { userId: sender, name: '', screen: 'in-app' }],
  [NotificationType.GroupMessage]: knownGroupChat,
  [NotificationType.GroupMessageAuto]: knownGroupChat,
  [NotificationType.GroupChatReshuffled]: getGroupChatDestination,
  [NotificationType.Like]: () => [ContactRoutes.Likes],
  [NotificationType.Match]: () => [ContactRoutes.Matches],
  [NotificationType.InvitesChanged]: () => [RootRoutes.BuyPower, { type: PurchaseType.Invite }],
  [NotificationType.ProfileBoosted]: boosts,
  [NotificationType.ProfileBoostEnded]: boosts,
}

export const openNoticeDestination = <Type extends NotificationType>({ type, payload }: LocalNotification<Type>) => {
  const destination = destinations[type]?.(payload)
  if (destination) openFromOutside(...destination)
}

export const renderNotice = <Type extends NotificationType>(
  { type, payload }: LocalNotification<Type>,
  onReady: () => void,
) => createElement<NoticeProps<Type>>(notificationComponents[type], { payload, onReady })
