import { createNameEnum } from './create-name-enum'
import { Rooms } from './looks'

// What stands in the totem's room and where, as the 3D engine names it.

const things = [
  'Avocado',
  'Balloon',
  'Bao',
  'BaseFeedBox',
  'BaseFeedCan',
  'ShpinatFeedCan',
  'Book',
  'BubbleBee',
  'Butterfly',
  'CoffeeCup',
  'DiscoBall',
  'EnergyBar',
  'FruitSalad',
  'Joystick',
  'Pancake',
  'Pencils',
  'PhoneMessages',
  'Pillow',
  'Popsikal',
  'Ramen',
  'Skateboard',
  'Telephone',
  'VRGlasses',
  'PhoneFrame',
  'Headphones',
  'KubikRubik',
  'Sushi',
  'SushiBox',
  'SushiCat',
] as const
const gifts = ['Rainbow', 'CatBurger', 'Marshmellow', 'Unicorn', 'Stars', 'Xylophone'] as const
const clones = [
  'DiziClone',
  'EnotClone',
  'IcyClone',
  'KitiClone',
  'LottyClone',
  'MonsteraClone',
  'OctClone',
  'PingClone',
  'SloneClone',
  'TrexClone',
  'WolfClone',
  'ZoulClone',
] as const

export const RoomItems = createNameEnum(...things, ...gifts, 'PoolBalls', ...clones)
export type RoomItem = keyof typeof RoomItems

export const RoomItemEffect = createNameEnum('ShinyFX')

/** Places aren't named like what stands there: `Kubik` holds `KubikRubik`, and `Clone` any totem's clone. */
const places = [
  'Ramen',
  'FruitSalad',
  'BaseFeedBox',
  'Pencils',
  'Book',
  'Avocado',
  'SushiBox',
  'BaseFeedCan',
  'Kubik',
  'Bao',
  'Pancake',
  'VRGlasses',
  'Telephone',
  'Joystick',
  'PhoneMessages',
  'Popsikal',
  'PoolBalls',
  'Sushi',
  'Headphones',
  'Skateboard',
  'ShpinatFeedCan',
  'BubbleBee',
  'SushiCat',
  'PhoneFrame',
  'Clone',
  'Rainbow',
  'CatBurger',
  'Marshmellow',
  'Unicorn',
  'Stars',
  'Xylophone',
] as const
type Place = (typeof places)[number]

/** Small totems have places of their own. */
const smallPlaces = places.map((place) => `Small${place}` as const)

export const RoomItemPosition = createNameEnum<
  Place | `Small${Place}` | 'Character' | Exclude<keyof typeof Rooms, 'DefaultRoom'>
>('Character', ...places, 'AlienRoom', 'FrassAndSky', 'Kitchen', 'NightRoom', 'Sunrise', 'Gym', ...smallPlaces)

/** Where a room is put up, and taken down again. */
export const roomsPositions = {
  [Rooms.DefaultRoom]: RoomItemPosition.Character,
  [Rooms.AlienRoom]: RoomItemPosition.AlienRoom,
  [Rooms.FrassAndSky]: RoomItemPosition.FrassAndSky,
  [Rooms.Kitchen]: RoomItemPosition.Kitchen,
  [Rooms.NightRoom]: RoomItemPosition.NightRoom,
  [Rooms.Sunrise]: RoomItemPosition.Sunrise,
  [Rooms.Gym]: RoomItemPosition.Gym,
} as const

/** How many of each thing stand in a room that is empty, in the order in which they are put up. */
export const emptyItemsTemplate = Object.fromEntries(
  [...things, 'PoolBalls', ...clones, ...gifts].map((item) => [item, 0]),
) as Record<RoomItem, number>
