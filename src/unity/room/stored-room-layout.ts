import { initialLocalStorage, StorageKeys, storeAndCache } from '@/core/storage'
import type { RoomItem } from '@/engine/room-items'
import type { PositionInRoom, RoomItemCounts, RoomLayout } from './unity-position-controller'

const isEntry = (entry: unknown): entry is [RoomItem, PositionInRoom[]] =>
  Array.isArray(entry) && Array.isArray(entry[1])

/**
 * Returns the stored positions of the items in the totem's room. `counts` limits the number of positions for each item.
 */
export const getStoredRoomLayout = (counts: RoomItemCounts): RoomLayout => {
  const stored = initialLocalStorage[StorageKeys.UnitySceneItems]
  const entries = Array.isArray(stored) ? stored.filter(isEntry) : []
  return new Map(entries.map(([item, positions]) => [item, positions.slice(positions.length - (counts[item] ?? 0))]))
}

export const storeRoomLayout = (layout: RoomLayout) => storeAndCache(StorageKeys.UnitySceneItems, [...layout])
