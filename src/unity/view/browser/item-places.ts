import type { ViewStyle } from 'react-native'
import type { SceneItem } from './scene'

/**
 * The places for items around the totem. `x` and `y` are the centre of a place, in percent of the view. The best places
 * come first.
 */
const places: [x: number, y: number][] = [
  [15, 80],
  [85, 80],
  [13, 47],
  [87, 47],
  [30, 90],
  [70, 90],
  [17, 17],
  [83, 17],
]
const SIZE = 23

/** Returns the index of the first free place for an item around the totem. */
export const findFreeItemPlace = (items: { place: number }[]) => {
  const isFree = (place: number) => items.every((other) => other.place !== place)
  return Array.from({ length: items.length + 1 }, (_, place) => place).find(isFree) ?? 0
}

const at = ([x, y]: [number, number], width: number): ViewStyle => ({
  aspectRatio: 1,
  left: `${x - width / 2}%`,
  marginTop: `${-width / 2}%`, // moves the item up by half its height
  top: `${y}%`,
  width: `${width}%`,
})

/** The styles of items that are too large for these places. They are rendered behind the totem. */
const large: Partial<Record<SceneItem, ViewStyle>> = {
  PhoneFrame: { height: '100%', width: '100%' },
  Telephone: at([20, 55], 40),
}

const isClone = (thing: SceneItem) => thing.endsWith('Clone')

export const isItemBehindTotem = (thing: SceneItem) => isClone(thing) || thing in large

export const getSceneItemStyle = ({ thing, place }: { thing: SceneItem; place: number }): ViewStyle => {
  if (isClone(thing)) return at([80, 52], 56)
  return large[thing] ?? at(places[place % places.length] ?? [50, 50], SIZE)
}
