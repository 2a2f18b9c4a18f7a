import type { WsEventPayloads } from './payloads'
import { WsEventType } from './ws-event-type'

/**
 * The types of server events that contain a balance. The compiler checks that `replacedValueByEventType` lists all of
 * them.
 */
type WithBalance = {
  [Type in WsEventType]: WsEventPayloads[Type] extends { balance: number } ? Type : never
}[WsEventType]

/**
 * The value that each server event replaces, such as the number of coins. If a newer event has already replaced this
 * value, the older event is dropped.
 */
export const replacedValueByEventType: Partial<Record<string, string>> & Record<WithBalance, string> = {
  [WsEventType.CoinsChanged]: 'coins',
  [WsEventType.CurrenciesCredited]: 'leaves',
  [WsEventType.CurrenciesDebited]: 'leaves',
  [WsEventType.InvitesChanged]: 'invites',
  [WsEventType.PersonalOwnedTagsChanged]: 'superlikes',
  [WsEventType.OwnedTagsChanged]: 'boosts',
  [WsEventType.LevelUpdated]: 'level',
  [WsEventType.UserExperienceUpdated]: 'experience',
  [WsEventType.TotemStateChanged]: 'totem state',
  [WsEventType.TotemFriendshipChanged]: 'friendship',
  [WsEventType.TotemUpdated]: 'totem look',
  [WsEventType.UserVerificationTagReplaced]: 'verification',
}
