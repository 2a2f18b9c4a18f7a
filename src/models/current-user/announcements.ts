import type { GrantedRewards } from '@/api/rest/records'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { persisted, StorageKeys, storeAndCache } from '@/core/storage'
import { friendshipGrown$, totemGiftsReceived$ } from './current-user-news'

type AnnouncedLevels = Record<string, { level: number }>

const announcedLevels = persisted<AnnouncedLevels>(StorageKeys.FriendsUpModalShown)

/**
 * Announces a new level of the user's friendship with the totem. Each level is announced only once per account on this
 * phone.
 */
export const announceFriendshipLevel = (userId: string, level: number) => {
  const announced = announcedLevels.seed({})
  if (level <= (announced[userId]?.level ?? 0)) return
  storeAndCache(StorageKeys.FriendsUpModalShown, { ...announced, [userId]: { level } })
  friendshipGrown$.next({ level })
}

export const hasGifts = ({ consumables = [], invites = 0, boosts = 0, superlikes = 0 }: Partial<GrantedRewards>) =>
  consumables.length + invites + boosts + superlikes > 0

/** Announces the gifts that the totem has brought, if there are any. */
export const announceTotemGifts = (rewards: Partial<GrantedRewards> = {}) => {
  if (!hasGifts(rewards)) return
  const { consumables = [], invites = 0, boosts = 0, superlikes = 0 } = rewards
  const received = {
    ...(consumables.length > 0 && { consumables }),
    ...(invites && { invites }),
    ...(boosts && { boosts }),
    ...(superlikes && { superlikes }),
  }
  Annals.trackEvent(AnnalsEvents.TotemGiftsReceived, received)
  totemGiftsReceived$.next({ rewards: { consumables, invites, boosts, superlikes } })
}
