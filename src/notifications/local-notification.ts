import type { ChatMessage, UserEvent } from '@/api/rest/records'
import type { ChatGroup } from '@/models/group-chats/chat-group'
import type { GroupChatMessage } from '@/models/group-chats/group-message'

/** What a banner can tell. A new kind needs its view in `notification-components.ts` and its cause in `notices.ts`. */
export enum NotificationType {
  Message = 'message',
  GroupMessage = 'group-message',
  GroupMessageAuto = 'group-message-auto',
  GroupChatReshuffled = 'group-chat-reshuffled',
  Like = 'like-user',
  Match = 'match',
  InvitesChanged = 'invites-changed',
  ProfileBoosted = 'profile-boosted',
  ProfileBoostEnded = 'profile-boost-ended',
  PhotoVerified = 'photo-verified',
  EmailVerification = 'email-verification',
  PhotoSent = 'photo-sent',
  PasswordChanged = 'password-changed',
  EmailChanged = 'email-changed',
  NameValidationError = 'name-validation-error',
}

/** What a kind brings along. Most say everything by themselves. */
interface PayloadsOfSome {
  /** As the server tells of it: `timestamp` in seconds. */
  [NotificationType.Message]: ChatMessage
  [NotificationType.GroupMessage]: GroupChatMessage
  /** Reminds of what was written there. */
  [NotificationType.GroupMessageAuto]: { groupId: string }
  [NotificationType.GroupChatReshuffled]: ChatGroup
  [NotificationType.Like]: UserEvent
  [NotificationType.Match]: UserEvent
  [NotificationType.InvitesChanged]: { change: number; balance: number }
  [NotificationType.EmailVerification]: { verified: boolean }
  [NotificationType.NameValidationError]: { title: string; subtitle: string }
}
export type NoticePayload<Type extends NotificationType> = Type extends keyof PayloadsOfSome
  ? PayloadsOfSome[Type]
  : null

export type LocalNotification<Type extends NotificationType = NotificationType> = {
  [Kind in Type]: { type: Kind; payload: NoticePayload<Kind> }
}[Type]

export type ShownNotification = LocalNotification & {
  id: number
  /** Lets the next one follow. */
  hide: () => void
}

/** Those that a visitor sees, too. */
export const signedOutNotificationTypes: ReadonlySet<NotificationType> = new Set([
  NotificationType.PasswordChanged,
  NotificationType.NameValidationError,
])
