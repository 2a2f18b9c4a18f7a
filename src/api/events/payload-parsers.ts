import {
  type ChatMessage,
  parseGrantedRewards,
  parseItemCount,
  parseUserEvent,
  totemStateFieldParsers,
} from '@/api/rest/records'
import type { MessageReactionType, UserEventType, VerificationTag } from '@/core/enums'
import {
  enumParser,
  listOf,
  listOrEmpty,
  optional,
  type Parser,
  parseAnything,
  parseBoolean,
  parseNonEmptyString,
  parseNumber,
  parseString,
  responseParser,
  withDefault,
} from '@/core/utilities/parsing'
import type { WsEventPayloads } from './payloads'
import { WsEventType } from './ws-event-type'

const nothing = responseParser<Record<string, never>>({})
const name = withDefault('', parseString)

const messageNames = { id: name, tag: name, senderId: name, recipientId: name }
const messageChanged = {
  ...messageNames,
  isLast: withDefault(false, parseBoolean),
  lastMessage: optional(responseParser({ id: name, text: name, 'sender-id': name })),
}
const userEventKey = responseParser({
  'event-id': name,
  type: enumParser<UserEventType>(),
  'holder-id': name,
  'user-id': name,
})
const userTag = responseParser({ 'holder-id': name, 'user-id': name, tag: parseString })
const balance = { balance: parseNumber, change: withDefault(0, parseNumber) }
const friendship = responseParser({
  level: parseNumber,
  value: withDefault(0, parseNumber),
  'user-id': name,
  'level-previous': optional(parseNumber),
  'next-level-time': optional(parseString),
})
const leaves = responseParser({ currency: parseString, balance: parseNumber })
const itemId = withDefault(null, parseString)

/**
 * The parser for the payload of each server event. An event with an invalid payload is reported as an error, and not
 * emitted.
 */
export const eventPayloadParsers: { [Type in WsEventType]: Parser<WsEventPayloads[Type]> } = {
  [WsEventType.BadgeAchieved]: responseParser({ 'badge-id': parseNonEmptyString }),
  [WsEventType.CoinsChanged]: responseParser({ balance: parseNumber }),
  [WsEventType.ConsumablesChanged]: responseParser({ consumables: listOrEmpty(parseItemCount) }),
  [WsEventType.CurrenciesCredited]: leaves,
  [WsEventType.CurrenciesDebited]: leaves,
  [WsEventType.DailyRewardsUpdated]: nothing,
  [WsEventType.GroupReshuffled]: responseParser({ groupId: name }),
  [WsEventType.InvitesChanged]: responseParser(balance),
  [WsEventType.LevelUpdated]: responseParser({ level: parseNumber }),
  /** Accepts any message here, because the message adapter checks all messages later. */
  [WsEventType.Message]: parseAnything as Parser<ChatMessage>,
  [WsEventType.MessagesSeen]: responseParser({ sender: name, recipient: name }),
  [WsEventType.MessageUpdated]: responseParser({
    ...messageChanged,
    text: name,
    sent: withDefault(true, parseBoolean),
  }),
  [WsEventType.MessageRemoved]: responseParser(messageChanged),
  [WsEventType.MessagesReactionsUpdated]: responseParser({
    lower: name,
    higher: name,
    messageId: name,
    reactionTypes: listOf(enumParser<MessageReactionType>()),
  }),
  [WsEventType.ModerationProfileUpdated]: nothing,
  [WsEventType.OwnedTagsChanged]: responseParser({
    ...balance,
    tag: optional(parseString),
    ttl: optional(parseString),
  }),
  [WsEventType.OutfitAdded]: responseParser({
    outfitId: parseNonEmptyString,
    type: enumParser<WsEventPayloads[WsEventType.OutfitAdded]['type']>(),
  }),
  [WsEventType.PasswordChanged]: nothing,
  [WsEventType.PersonalOwnedTagsChanged]: responseParser({ ...balance, tag: optional(parseString) }),
  [WsEventType.RewardsGranted]: responseParser({ rewards: parseGrantedRewards }),
  [WsEventType.SearchUpdated]: nothing,
  [WsEventType.SkinAdded]: responseParser({ 'skin-id': parseNonEmptyString }),
  [WsEventType.TaskCompleted]: responseParser({ 'task-id': name }),
  [WsEventType.TotemsKnownAdded]: responseParser({ 'totem-id': parseNonEmptyString }),
  [WsEventType.TotemStateChanged]: responseParser(totemStateFieldParsers),
  [WsEventType.TotemFriendshipChanged]: friendship,
  [WsEventType.TotemFriendshipLevelChanged]: friendship,
  [WsEventType.TotemUpdated]: responseParser({
    'skin-id': itemId,
    'eye-id': itemId,
    'skin-tone-id': itemId,
    'accessory-id': itemId,
    'room-id': itemId,
  }),
  [WsEventType.UserAddedToGroup]: responseParser({ groupId: name }),
  [WsEventType.UserCreated]: responseParser({ userId: name }),
  [WsEventType.UserEventsAdded]: parseUserEvent,
  [WsEventType.UserEventsStaled]: userEventKey,
  [WsEventType.UserEventsRemoved]: userEventKey,
  [WsEventType.UserExperienceUpdated]: responseParser({ experience: parseNumber }),
  [WsEventType.UserTagSet]: userTag,
  [WsEventType.UserTagUnset]: userTag,
  [WsEventType.UserVerificationTagReplaced]: responseParser({ tags: listOrEmpty(enumParser<VerificationTag>()) }),
}
