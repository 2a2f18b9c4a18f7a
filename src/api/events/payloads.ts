import type { ChatMessage, GrantedRewards, ItemCount, TotemFriendship, TotemState, UserEvent } from '@/api/rest/records'
import type { MessageReactionType, VerificationTag } from '@/core/enums'
import type { WsEventType } from './ws-event-type'

/** The payload of server events without data. */
type Nothing = Record<string, never>

type LastMessage = { id: string; text: string; 'sender-id': string }

interface MessageChanged {
  id: string
  senderId: string
  recipientId: string
  tag: string
  isLast: boolean
  /** The chat's newest message after the change. Undefined if the chat is empty. */
  lastMessage?: LastMessage
}

type UserEventKey = Pick<UserEvent, 'event-id' | 'type' | 'holder-id' | 'user-id'>

/** `holder-id` is the id of the person who has set the tag. It is empty for the user's own tags, such as a boost. */
interface UserTagChanged {
  'holder-id': string
  'user-id': string
  tag: string
}

/** A change of a balance. `balance` is the new amount, and `change` is the difference from the previous one. */
interface BalanceChanged {
  balance: number
  change: number
}

/**
 * `tag` says what the user owns. If `tag` is undefined, the type of the event says whether it is a boost or a
 * superlike.
 */
interface OwnedTagsChanged extends BalanceChanged {
  tag?: string
}

interface LeavesChanged {
  currency: string
  balance: number
}

export interface WsEventPayloads {
  [WsEventType.BadgeAchieved]: { 'badge-id': string }
  [WsEventType.CoinsChanged]: { balance: number }
  /** `consumables` has only the treats (the totem's food and toys) whose number has changed. */
  [WsEventType.ConsumablesChanged]: { consumables: ItemCount[] }
  [WsEventType.CurrenciesCredited]: LeavesChanged
  [WsEventType.CurrenciesDebited]: LeavesChanged
  [WsEventType.DailyRewardsUpdated]: Nothing
  [WsEventType.GroupReshuffled]: { groupId: string }
  [WsEventType.InvitesChanged]: BalanceChanged
  [WsEventType.LevelUpdated]: { level: number }
  /** The message's `timestamp` is in seconds here, but in ms in REST responses. */
  [WsEventType.Message]: ChatMessage
  [WsEventType.MessagesSeen]: { sender: string; recipient: string }
  /** If `sent` is true, the message was edited. If `sent` is false, the message was removed for this user only. */
  [WsEventType.MessageUpdated]: MessageChanged & { text: string; sent: boolean }
  [WsEventType.MessageRemoved]: MessageChanged
  [WsEventType.MessagesReactionsUpdated]: {
    lower: string
    higher: string
    messageId: string
    reactionTypes: MessageReactionType[]
  }
  [WsEventType.ModerationProfileUpdated]: Nothing
  /** The user's number of boosts has changed. `ttl` is how long a boost lasts, such as "1.00:00:00" for one day. */
  [WsEventType.OwnedTagsChanged]: OwnedTagsChanged & { ttl?: string }
  [WsEventType.OutfitAdded]: { outfitId: string; type: 'skin' | 'eye' | 'skinTone' | 'accessory' | 'room' }
  [WsEventType.PasswordChanged]: Nothing
  /** The user's number of superlikes has changed. */
  [WsEventType.PersonalOwnedTagsChanged]: OwnedTagsChanged
  [WsEventType.RewardsGranted]: { rewards: GrantedRewards }
  [WsEventType.SearchUpdated]: Nothing
  [WsEventType.SkinAdded]: { 'skin-id': string }
  [WsEventType.TaskCompleted]: { 'task-id': string }
  [WsEventType.TotemsKnownAdded]: { 'totem-id': string }
  [WsEventType.TotemStateChanged]: Partial<TotemState>
  [WsEventType.TotemFriendshipChanged]: FriendshipChanged
  [WsEventType.TotemFriendshipLevelChanged]: FriendshipChanged
  [WsEventType.TotemUpdated]: Record<'skin-id' | 'eye-id' | 'skin-tone-id' | 'accessory-id' | 'room-id', string | null>
  [WsEventType.UserAddedToGroup]: { groupId: string }
  [WsEventType.UserCreated]: { userId: string }
  [WsEventType.UserEventsAdded]: UserEvent
  [WsEventType.UserEventsStaled]: UserEventKey
  [WsEventType.UserEventsRemoved]: UserEventKey
  [WsEventType.UserExperienceUpdated]: { experience: number }
  [WsEventType.UserTagSet]: UserTagChanged
  [WsEventType.UserTagUnset]: UserTagChanged
  [WsEventType.UserVerificationTagReplaced]: { tags: VerificationTag[] }
}

interface FriendshipChanged extends Pick<TotemFriendship, 'level' | 'value'> {
  'user-id': string
  'level-previous'?: number
  'next-level-time'?: string
}
