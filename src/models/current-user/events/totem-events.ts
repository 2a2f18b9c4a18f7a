import type { WsEventPayloads } from '@/api/events'
import { WsEventType } from '@/api/events'
import type { Counted } from '@/api/rest/records'
import { config } from '@/core/configuration'
import { ExperimentTags } from '@/core/enums'
import { announceFriendship, announceTotemGifts } from '../announcements'
import type { CurrentUserDeps } from '../current-user-deps'
import type { CurrentUserTotem } from '../current-user-state'
import { totemActions } from '../totem'
import { onEvent } from './on-event'

type Look = WsEventPayloads[WsEventType.TotemUpdated]
type Friendship = WsEventPayloads[WsEventType.TotemFriendshipChanged]

/** The items belong to the skin they were put on. Those of another skin say nothing about the one shown here. */
const withLook = (totem: CurrentUserTotem, look: Look): CurrentUserTotem => {
  if (look['skin-id'] !== totem.skinId) return { ...totem, skinId: totem.skinId || null }
  return {
    ...totem,
    eyeId: look['eye-id'] || totem.eyeId,
    skinToneId: look['skin-tone-id'] || totem.skinToneId,
    accessoryId: look['accessory-id'] || totem.accessoryId,
    roomId: look['room-id'] || totem.roomId,
  }
}

/** Treats that the user didn't have before stand in front. */
const withChanges = (held: Record<string, Counted>, changed: Counted[] = []) => {
  let treats = held
  for (const { id, count } of changed) {
    const { [id]: treat, ...others } = treats
    if (count < 1) treats = others
    else treats = treat ? { ...treats, [id]: { id, count } } : { [id]: { id, count }, ...treats }
  }
  return treats
}

/** Tells whether the level counts: the back end may know more levels than this version. */
const takeOverFriendship = (deps: CurrentUserDeps, label: string, event: Friendship) => {
  if (!(event.level <= (config.config.maxFriendshipLevel || 3))) return false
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

const showsFriendship = ({ getState }: CurrentUserDeps) => {
  const { experimentTags = [] } = getState().user
  return (
    !experimentTags.includes(ExperimentTags.TotemStateDisabled) &&
    !experimentTags.includes(ExperimentTags.TotemStateLevel2)
  )
}

export const followTotem = (deps: CurrentUserDeps) => [
  onEvent(WsEventType.TotemUpdated, (look, label) => {
    const { totem } = deps.getState().user
    if (totem) deps.update(label, { totem: withLook(totem, look) })
    else totemActions.fetchUserTotem({})
  }),

  onEvent(WsEventType.TotemStateChanged, (state, label) => {
    const { totem } = deps.getState().user
    if (totem) deps.update(label, { totem: { ...totem, state } })
  }),

  onEvent(WsEventType.TotemFriendshipChanged, (event, label) => {
    takeOverFriendship(deps, label, event)
  }),

  onEvent(WsEventType.TotemFriendshipLevelChanged, (event, label) => {
    if (!takeOverFriendship(deps, label, event) || !showsFriendship(deps)) return
    announceFriendship(deps.getCurrentUserId(), event.level)
    totemActions.fetchUserTotemFriendship({})
  }),

  onEvent(WsEventType.TotemsKnownAdded, ({ 'totem-id': totemId }, label) => {
    const held = deps.getState().knownTotems.totemIds ?? []
    deps.setKnownTotems(label, { totemIds: [...new Set([totemId, ...held])] })
  }),

  onEvent(WsEventType.ConsumablesChanged, ({ consumables }, label) =>
    deps.update(label, { consumables: withChanges(deps.getState().user.consumables, consumables) }),
  ),

  onEvent(WsEventType.RewardsGranted, ({ rewards }) => announceTotemGifts(rewards)),
]
