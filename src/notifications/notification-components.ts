import { createElement, type ReactNode } from 'react'
import { openGroupChat } from '@/components/open-group-chat'
import { context } from '@/context'
import { PurchaseType } from '@/core/enums'
import { Navigator } from '@/navigation/navigator'
import { ContactRoutes, RootRoutes } from '@/navigation/routes'
import { type LocalNotification, NotificationType, type PayloadOf } from './local-notification'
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

/** The view of each kind. */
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

const openGroup = ({ groupId }: { groupId: string }) =>
  openGroupChat(context.groupChats.selectors.getGroupById(groupId) ?? { groupId, name: '', thumbnail: '' })

const openBoosts = () => Navigator.navigate(RootRoutes.BuyPower, { type: PurchaseType.Boost })

/** Where a press on the banner leads. Most only go away. */
const destinations: { [Type in NotificationType]?: (payload: PayloadOf<Type>) => void } = {
  [NotificationType.Message]: ({ sender }) =>
    Navigator.navigate(RootRoutes.Chat, { userId: sender, name: '', screen: 'in-app' }),
  [NotificationType.GroupMessage]: openGroup,
  [NotificationType.GroupMessageAuto]: openGroup,
  [NotificationType.GroupChatReshuffled]: openGroupChat,
  [NotificationType.Like]: () => Navigator.navigate(ContactRoutes.Likes),
  [NotificationType.Match]: () => Navigator.navigate(ContactRoutes.Matches),
  [NotificationType.InvitesChanged]: () => Navigator.navigate(RootRoutes.BuyPower, { type: PurchaseType.Invite }),
  [NotificationType.ProfileBoosted]: openBoosts,
  [NotificationType.ProfileBoostEnded]: openBoosts,
}

export const openNotice = <Type extends NotificationType>({ type, payload }: LocalNotification<Type>) =>
  destinations[type]?.(payload)

export const drawNotice = <Type extends NotificationType>(
  { type, payload }: LocalNotification<Type>,
  onReady: () => void,
) => createElement<NoticeProps<Type>>(notificationComponents[type], { payload, onReady })
