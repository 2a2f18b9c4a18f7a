import { emptyItemsTemplate, type RoomItem, RoomItemEffect, RoomItemPosition, RoomItems } from '@/engine/room-items'
import { UnityManager } from '@/engine/unity-manager'
import { UnityReleaseManager } from '@/engine/unity-release-manager'
import { UnityCameraManager } from './unity-camera-manager'

export type PositionInRoom = keyof typeof RoomItemPosition
/** The items in the totem's room, with their positions. The oldest position comes first. */
export type RoomLayout = Map<RoomItem, PositionInRoom[]>
export type RoomItemCounts = Partial<Record<RoomItem, number>>

const { Character } = RoomItemPosition
const { ShinyFX } = RoomItemEffect
const allItems = Object.keys(emptyItemsTemplate) as RoomItem[]

let standing: RoomLayout = new Map()
const placesTakenBy = (item: RoomItem) => standing.get(item) ?? []

/** Returns the positions where the room can show an item. Small totems have their own positions. */
const placesOf = (item: RoomItem) => {
  const name = item === RoomItems.KubikRubik ? 'Kubik' : item.replace(/.+Clone$/, 'Clone')
  const place = UnityCameraManager.isSmallCharacter() ? `Small${name}` : name
  return Object.values(RoomItemPosition).filter((position) => position === place)
}

const create = (item: RoomItem, position: PositionInRoom) =>
  void UnityCameraManager.createRoomItem(item, position, () => placesTakenBy(item).includes(position))

const putUp = (item: RoomItem, position: PositionInRoom) => {
  standing.set(item, [...placesTakenBy(item), position])
  create(item, position)
}

const takeDown = (item: RoomItem, count: number) => {
  const places = placesTakenBy(item)
  for (const position of places.slice(0, count)) UnityManager.removeRoomItem(position)
  standing.set(item, places.slice(count))
  UnityReleaseManager.releaseRoomItem(item, () => placesTakenBy(item).length > 0)
}

let isShinyFxSet = false

/** Manages the items in the totem's room, and their positions. */
export const UnityPositionController = {
  getActivePositions: (): RoomLayout => new Map(standing),

  /** Shows items at the given positions in an empty room. Ignores positions for totems of another size. */
  initialize(layout: RoomLayout) {
    standing = new Map()
    for (const [item, positions] of layout)
      for (const position of positions) if (placesOf(item).includes(position)) putUp(item, position)
  },

  /** Adds an item to the room if one of the item's positions is free. */
  insertItem(item: RoomItem) {
    const taken = [...standing.values()].flat()
    const position = placesOf(item).find((place) => !taken.includes(place))
    if (position) putUp(item, position)
  },

  /** Removes the item from one of its positions, and shows it there again. */
  removeAndCreateSameItem(item: RoomItem) {
    const places = placesTakenBy(item)
    const position = places[Math.floor(Math.random() * places.length)]
    if (!position) return
    UnityManager.removeRoomItem(position)
    create(item, position)
  },

  /**
   * Adds and removes items to reach these counts, as far as there are free positions. Removes the oldest items first.
   */
  setItems(counts: RoomItemCounts = {}) {
    const missing = (item: RoomItem) => (counts[item] ?? 0) - placesTakenBy(item).length
    for (const item of standing.keys()) if (missing(item) < 0) takeDown(item, -missing(item))
    for (const item of allItems)
      for (let left = missing(item); left > 0; left--) UnityPositionController.insertItem(item)
  },

  setShinyFX() {
    if (isShinyFxSet) return
    isShinyFxSet = true
    void UnityCameraManager.createRoomItem(ShinyFX, Character, () => isShinyFxSet)
  },
  unsetShinyFX() {
    if (!isShinyFxSet) return
    isShinyFxSet = false
    UnityManager.removeRoomItem(Character)
    UnityReleaseManager.releaseRoomItem(ShinyFX, () => isShinyFxSet)
  },
}
