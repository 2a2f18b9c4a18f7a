import { type WsEventPayloads, WsEventType } from '@/api/events'
import type { ItemCount } from '@/api/rest/records'
import { announceFriendshipLevel, announceTotemGifts } from '../announcements'
import type { CurrentUserDeps } from '../current-user-deps'
import type { CurrentUserTotem } from '../current-user-state'
import { totemActions } from '../totem'
import { getMaxFriendshipLevel, isFriendshipVisible } from '../totem/friendship'
import { getAcceptedLook, isTotemWearing, mergeServerLook } from '../totem/look'
import { onEvent } from './on-current-user-event'

type Look = WsEventPayloads[WsEventType.TotemUpdated]
type Friendship = WsEventPayloads[WsEventType.TotemFriendshipChanged]

/** Applies the look from a server event to the totem. If the event is about another skin, the totem doesn't change. */
const withLook = (totem: CurrentUserTotem, look: Look): CurrentUserTotem => {
  if (look['skin-id'] !== totem.skinId) return { ...totem, skinId: totem.skinId || null }
  const { eyeId, skinToneId, accessoryId, roomId } = getAcceptedLook(totem)
  return mergeServerLook(totem, {
    skinId: totem.skinId,
    eyeId: look['eye-id'] || eyeId,
    skinToneId: look['skin-tone-id'] || skinToneId,
    accessoryId: look['accessory-id'] || accessoryId,
    roomId: look['room-id'] || roomId,
  })
}

/**
 * Whether the totem has the look from the server event. This can be false, because `withLook` ignores new skins and
 * removed items.
 */
const isAsTold = (totem: CurrentUserTotem, look: Look) =>
  isTotemWearing(totem, {
    skinId: look['skin-id'] || null,
    eyeId: look['eye-id'] || null,
    skinToneId: look['skin-tone-id'] || null,
    accessoryId: look['accessory-id'] || null,
    roomId: look['room-id'] || null,
  })

/** Updates how many treats the user has. New treats come first, and used-up treats are removed. */
const withChanges = (held: Record<string, ItemCount>, changed: ItemCount[] = []) => {
  let treats = held
  for (const { id, count } of changed) {
    const { [id]: treat, ...others } = treats
    if (count < 1) treats = others
    else treats = treat ? { ...treats, [id]: { id, count } } : { [id]: { id, count }, ...treats }
  }
  return treats
}

/** Stores the user's friendship with the totem. Returns false if this version doesn't know the new level. */
const takeOverFriendship = (deps: CurrentUserDeps, label: string, event: Friendship) => {
  if (!(event.level <= getMaxFriendshipLevel())) return false
  const { totem } = deps.getState().user
  if (totem) {
    const friendship = {
      ...totem.friendship,
      level: event.level,
      value: event.value,
      userId: event['user-id'],
      ...('level-previous' in event && { levelPrevious: event['level-previous'] }),
      ...(event['next-level-time'] && { nextLevelTime: event['next-level-time'] }),
    }
    deps.update(label, { totem: { ...totem, friendship } })
    deps.persist()
  }
  return true
}

export const handleTotemEvents = (deps: CurrentUserDeps) => [
  onEvent(WsEventType.TotemUpdated, (look, label) => {
    const { totem } = deps.getState().user
    const changed = totem && withLook(totem, look)
    if (changed) deps.update(label, { totem: changed })
    if (!changed || !isAsTold(changed, look)) totemActions.fetchUserTotem()
  }),

  onEvent(WsEventType.TotemStateChanged, (state, label) => {
    const { totem } = deps.getState().user
    if (totem) deps.update(label, { totem: { ...totem, state } })
  }),

  onEvent(WsEventType.TotemFriendshipChanged, (event, label) => {
    takeOverFriendship(deps, label, event)
  }),

  onEvent(WsEventType.TotemFriendshipLevelChanged, (event, label) => {
    if (!takeOverFriendship(deps, label, event) || !isFriendshipVisible(deps.getState().user.experimentTags)) return
    announceFriendshipLevel(deps.getCurrentUserId(), event.level)
    totemActions.fetchUserTotemFriendship()
  }),

  onEvent(WsEventType.TotemsKnownAdded, ({ 'totem-id': totemId }, label) => {
    const held = deps.getState().knownTotems.totemIds ?? []
    deps.setKnownTotems(label, { totemIds: [...new Set([totemId, ...held])] })
  }),

  onEvent(WsEventType.ConsumablesChanged, ({ consumables }, label) => {
    const { consumables: held } = deps.getState().user
    deps.update(label, { consumables: withChanges(held, consumables) })
    const isGiven = consumables?.some(({ id, count }) => count < (held[id]?.count ?? 0))
    // If the user has fewer treats than before, the totem has received one. So this fetches which treats are active.
    if (isGiven) totemActions.fetchConsumables()
  }),

  onEvent(WsEventType.RewardsGranted, ({ rewards }) => announceTotemGifts(rewards)),
]
