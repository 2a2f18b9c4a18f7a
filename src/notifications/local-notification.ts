import type { ChatMessage, UserEvent } from '@/api/rest/records'
import type { ChatGroup } from '@/models/group-chats/chat-group'
import type { GroupChatMessage } from '@/models/group-chats/group-message'

/**
 * The types of notices, which the application shows in a banner. A new type needs a view in
 * `notification-components.ts`.
 */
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

/** The payload of each type of notice. Types that aren't listed have none. */
interface PayloadsOfSome {
  /** The message as the server sends it, with `timestamp` in seconds. */
  [NotificationType.Message]: ChatMessage
  [NotificationType.GroupMessage]: GroupChatMessage
  /** For a reminder that the group has unread messages. */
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
  /** Ends the notice, so that the next one can be shown. */
  hide: () => void
}

/** The types of notices that are also shown while no user is signed in. */
export const signedOutNotificationTypes: ReadonlySet<NotificationType> = new Set([
  NotificationType.PasswordChanged,
  NotificationType.NameValidationError,
])
