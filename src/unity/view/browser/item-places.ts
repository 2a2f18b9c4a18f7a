import type { ViewStyle } from 'react-native'
import type { SceneItem } from './scene'

/** Middles of the places around the totem, in hundredths of the view. The first ones are the best. */
const seats: [x: number, y: number][] = [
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

/** Whoever sits stays there, also when others leave. */
export const findFreeItemPlace = (sitting: { seat: number }[]) => {
  const isFree = (seat: number) => sitting.every((other) => other.seat !== seat)
  return Array.from({ length: sitting.length + 1 }, (_, seat) => seat).find(isFree) ?? 0
}

const at = ([x, y]: [number, number], width: number): ViewStyle => ({
  aspectRatio: 1,
  left: `${x - width / 2}%`,
  marginTop: `${-width / 2}%`, // of the width
  top: `${y}%`,
  width: `${width}%`,
})

/** Some need more room than a seat has: they stand behind the totem. */
const large: Partial<Record<SceneItem, ViewStyle>> = {
  PhoneFrame: { height: '100%', width: '100%' },
  Telephone: at([20, 55], 40),
}

const isClone = (thing: SceneItem) => thing.endsWith('Clone')

export const isItemBehindTotem = (thing: SceneItem) => isClone(thing) || thing in large

export const getSceneItemStyle = ({ thing, seat }: { thing: SceneItem; seat: number }): ViewStyle => {
  if (isClone(thing)) return at([80, 52], 56)
  return large[thing] ?? at(seats[seat % seats.length] ?? [50, 50], SIZE)
}
