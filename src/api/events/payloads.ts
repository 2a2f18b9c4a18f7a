import type { ChatMessage, GrantedRewards, ItemCount, TotemFriendship, TotemState, UserEvent } from '@/api/rest/records'
import type { MessageReactionType, VerificationTag } from '@/core/enums'
import type { WsEventType } from './ws-event-type'

/** Says only that something has happened. */
type Nothing = Record<string, never>

type LastMessage = { id: string; text: string; 'sender-id': string }

interface MessageChanged {
  id: string
  senderId: string
  recipientId: string
  tag: string
  isLast: boolean
  /** The chat's last message after the change; missing in an empty chat. */
  lastMessage?: LastMessage
}

type UserEventKey = Pick<UserEvent, 'event-id' | 'type' | 'holder-id' | 'user-id'>

/** `holder-id` is empty for a tag of the user's own. */
interface UserTagChanged {
  'holder-id': string
  'user-id': string
  tag: string
}

/** `balance` is what there is now. */
interface BalanceChanged {
  balance: number
  change: number
}

/** `tag` says of what, where there is more than one kind. */
interface OwnedTagsChanged extends BalanceChanged {
  tag?: string
}

interface LeavesChanged {
  currency: string
  balance: number
}

/** What each event brings. */
export interface WsEventPayloads {
  [WsEventType.BadgeAchieved]: { 'badge-id': string }
  [WsEventType.CoinsChanged]: { balance: number }
  /** The changed treats only; a `count` of 0 means that it is gone. */
  [WsEventType.ConsumablesChanged]: { consumables: ItemCount[] }
  [WsEventType.CurrenciesCredited]: LeavesChanged
  [WsEventType.CurrenciesDebited]: LeavesChanged
  [WsEventType.DailyRewardsUpdated]: Nothing
  [WsEventType.GroupReshuffled]: { groupId: string }
  [WsEventType.InvitesChanged]: BalanceChanged
  [WsEventType.LevelUpdated]: { level: number }
  /** `timestamp` is in seconds here. */
  [WsEventType.Message]: ChatMessage
  [WsEventType.MessagesSeen]: { sender: string; recipient: string }
  /** An edit has `sent` true; with `sent` false the message is removed for this user alone. */
  [WsEventType.MessageUpdated]: MessageChanged & { text: string; sent: boolean }
  [WsEventType.MessageRemoved]: MessageChanged
  [WsEventType.MessagesReactionsUpdated]: {
    lower: string
    higher: string
    messageId: string
    reactionTypes: MessageReactionType[]
  }
  [WsEventType.ModerationProfileUpdated]: Nothing
  /** Boosts. `ttl` is a duration: "1.00:00:00". */
  [WsEventType.OwnedTagsChanged]: OwnedTagsChanged & { ttl?: string }
  [WsEventType.OutfitAdded]: { outfitId: string; type: 'skin' | 'eye' | 'skinTone' | 'accessory' | 'room' }
  [WsEventType.PasswordChanged]: Nothing
  /** Superlikes. */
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
