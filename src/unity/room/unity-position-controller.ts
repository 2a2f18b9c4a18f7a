import { emptyItemsTemplate, type RoomItem, RoomItemEffect, RoomItemPosition, RoomItems } from '@/engine/room-items'
import { UnityManager } from '@/engine/unity-manager'
import { UnityReleaseManager } from '@/engine/unity-release-manager'
import { UnityCameraManager } from './unity-camera-manager'

export type PositionInRoom = keyof typeof RoomItemPosition
/** The places that each thing takes, in the order in which it took them. */
export type RoomLayout = Map<RoomItem, PositionInRoom[]>
export type RoomItemCounts = Partial<Record<RoomItem, number>>

const { Character } = RoomItemPosition
const { ShinyFX } = RoomItemEffect
const allItems = Object.keys(emptyItemsTemplate) as RoomItem[]

let standing: RoomLayout = new Map()
const placesTakenBy = (item: RoomItem) => standing.get(item) ?? []

/** One for each thing, and one for all clones. Small totems have places of their own. */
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

/** Knows what stands where in the totem's room. */
export const UnityPositionController = {
  getActivePositions: (): RoomLayout => new Map(standing),

  /** Begins with an empty room and puts things where they stood, as far as this totem has such places. */
  initialize(layout: RoomLayout) {
    standing = new Map()
    for (const [item, positions] of layout)
      for (const position of positions) if (placesOf(item).includes(position)) putUp(item, position)
  },

  /** Does nothing when all its places are taken. */
  insertItem(item: RoomItem) {
    const taken = [...standing.values()].flat()
    const position = placesOf(item).find((place) => !taken.includes(place))
    if (position) putUp(item, position)
  },

  /** Lets it come anew at one of its places. */
  removeAndCreateSameItem(item: RoomItem) {
    const places = placesTakenBy(item)
    const position = places[Math.floor(Math.random() * places.length)]
    if (!position) return
    UnityManager.removeRoomItem(position)
    create(item, position)
  },

  /** As many of each thing, where there is a place for it; of those that are too many the oldest go. */
  setItems(counts: RoomItemCounts = {}) {
    const missing = (item: RoomItem) => (counts[item] ?? 0) - placesTakenBy(item).length
    for (const item of standing.keys()) if (missing(item) < 0) takeDown(item, -missing(item))
    for (const item of allItems)
      for (let left = missing(item); left > 0; left--) UnityPositionController.insertItem(item)
  },

  /** Sparkles around the totem. */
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
