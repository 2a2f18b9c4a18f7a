import type { WsEventPayloads } from './payloads'
import { WsEventType } from './ws-event-type'

/** What there is now of something. The compiler asks for each. */
type WithBalance = {
  [Type in WsEventType]: WsEventPayloads[Type] extends { balance: number } ? Type : never
}[WsEventType]

/**
 * Events that bring a whole value, and which one: an older event says nothing once a newer one has come.
 * The others each count, however late they are.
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
