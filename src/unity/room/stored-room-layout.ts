import { initialLocalStorage, StorageKeys, storeAndCache } from '@/core/storage'
import type { RoomItem } from '@/engine/room-items'
import type { PositionInRoom, RoomItemCounts, RoomLayout } from './unity-position-controller'

const isEntry = (entry: unknown): entry is [RoomItem, PositionInRoom[]] =>
  Array.isArray(entry) && Array.isArray(entry[1])

/** Where things stood last, as far as as many of them should still be there: the newest. */
export const getStoredRoomLayout = (counts: RoomItemCounts): RoomLayout => {
  const stored = initialLocalStorage[StorageKeys.UnitySceneItems]
  const entries = Array.isArray(stored) ? stored.filter(isEntry) : []
  return new Map(entries.map(([item, positions]) => [item, positions.slice(positions.length - (counts[item] ?? 0))]))
}

export const storeRoomLayout = (layout: RoomLayout) => storeAndCache(StorageKeys.UnitySceneItems, [...layout])
