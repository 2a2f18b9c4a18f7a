import {
  type ChatMessage,
  parseGrantedRewards,
  parseItemCount,
  parseUserEvent,
  totemStateFieldParsers,
} from '@/api/rest/records'
import type { MessageReactionType, UserEventType, VerificationTag } from '@/core/enums'
import {
  answerOf,
  anything,
  flag,
  key,
  listOf,
  number,
  optional,
  or,
  type Reader,
  someOf,
  text,
  word,
} from '@/core/utilities/reading'
import type { WsEventPayloads } from './payloads'
import { WsEventType } from './ws-event-type'

const nothing = answerOf<Record<string, never>>({})
const name = or('', text)

const messageNames = { id: name, tag: name, senderId: name, recipientId: name }
const messageChanged = {
  ...messageNames,
  isLast: or(false, flag),
  lastMessage: optional(answerOf({ id: name, text: name, 'sender-id': name })),
}
const userEventKey = answerOf({ 'event-id': name, type: word<UserEventType>(), 'holder-id': name, 'user-id': name })
const userTag = answerOf({ 'holder-id': name, 'user-id': name, tag: text })
const balance = { balance: number, change: or(0, number) }
const friendship = answerOf({
  level: number,
  value: or(0, number),
  'user-id': name,
  'level-previous': optional(number),
  'next-level-time': optional(text),
})
const leaves = answerOf({ currency: text, balance: number })
const itemId = or(null, text)

/** How the payload of each event is read. One that is worth nothing is reported, and nobody hears of it. */
export const eventPayloadParsers: { [Type in WsEventType]: Reader<WsEventPayloads[Type]> } = {
  [WsEventType.BadgeAchieved]: answerOf({ 'badge-id': key }),
  [WsEventType.CoinsChanged]: answerOf({ balance: number }),
  [WsEventType.ConsumablesChanged]: answerOf({ consumables: someOf(parseItemCount) }),
  [WsEventType.CurrenciesCredited]: leaves,
  [WsEventType.CurrenciesDebited]: leaves,
  [WsEventType.DailyRewardsUpdated]: nothing,
  [WsEventType.GroupReshuffled]: answerOf({ groupId: name }),
  [WsEventType.InvitesChanged]: answerOf(balance),
  [WsEventType.LevelUpdated]: answerOf({ level: number }),
  /** Its adapter looks at it, as at those that are read. */
  [WsEventType.Message]: anything as Reader<ChatMessage>,
  [WsEventType.MessagesSeen]: answerOf({ sender: name, recipient: name }),
  [WsEventType.MessageUpdated]: answerOf({ ...messageChanged, text: name, sent: or(true, flag) }),
  [WsEventType.MessageRemoved]: answerOf(messageChanged),
  [WsEventType.MessagesReactionsUpdated]: answerOf({
    lower: name,
    higher: name,
    messageId: name,
    reactionTypes: listOf(word<MessageReactionType>()),
  }),
  [WsEventType.ModerationProfileUpdated]: nothing,
  [WsEventType.OwnedTagsChanged]: answerOf({ ...balance, tag: optional(text), ttl: optional(text) }),
  [WsEventType.OutfitAdded]: answerOf({
    outfitId: key,
    type: word<WsEventPayloads[WsEventType.OutfitAdded]['type']>(),
  }),
  [WsEventType.PasswordChanged]: nothing,
  [WsEventType.PersonalOwnedTagsChanged]: answerOf({ ...balance, tag: optional(text) }),
  [WsEventType.RewardsGranted]: answerOf({ rewards: parseGrantedRewards }),
  [WsEventType.SearchUpdated]: nothing,
  [WsEventType.SkinAdded]: answerOf({ 'skin-id': key }),
  [WsEventType.TaskCompleted]: answerOf({ 'task-id': name }),
  [WsEventType.TotemsKnownAdded]: answerOf({ 'totem-id': key }),
  [WsEventType.TotemStateChanged]: answerOf(totemStateFieldParsers),
  [WsEventType.TotemFriendshipChanged]: friendship,
  [WsEventType.TotemFriendshipLevelChanged]: friendship,
  [WsEventType.TotemUpdated]: answerOf({
    'skin-id': itemId,
    'eye-id': itemId,
    'skin-tone-id': itemId,
    'accessory-id': itemId,
    'room-id': itemId,
  }),
  [WsEventType.UserAddedToGroup]: answerOf({ groupId: name }),
  [WsEventType.UserCreated]: answerOf({ userId: name }),
  [WsEventType.UserEventsAdded]: parseUserEvent,
  [WsEventType.UserEventsStaled]: userEventKey,
  [WsEventType.UserEventsRemoved]: userEventKey,
  [WsEventType.UserExperienceUpdated]: answerOf({ experience: number }),
  [WsEventType.UserTagSet]: userTag,
  [WsEventType.UserTagUnset]: userTag,
  [WsEventType.UserVerificationTagReplaced]: answerOf({ tags: someOf(word<VerificationTag>()) }),
}
