import { createNameEnum } from './create-name-enum'
import { Rooms } from './looks'

// The 3D engine's names for the items in the totem's room, and for their positions.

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

/**
 * The positions of items in the room. Most positions have the name of their item. The exceptions are `Kubik` for
 * `KubikRubik`, and `Clone` for all clones.
 */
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

/** With a small totem, items have other positions in the room. */
const smallPlaces = places.map((place) => `Small${place}` as const)

export const RoomItemPosition = createNameEnum<
  Place | `Small${Place}` | 'Character' | Exclude<keyof typeof Rooms, 'DefaultRoom'>
>('Character', ...places, 'AlienRoom', 'FrassAndSky', 'Kitchen', 'NightRoom', 'Sunrise', 'Gym', ...smallPlaces)

/** The position of each room. The 3D engine needs this position to create or remove the room. */
export const roomsPositions = {
  [Rooms.DefaultRoom]: RoomItemPosition.Character,
  [Rooms.AlienRoom]: RoomItemPosition.AlienRoom,
  [Rooms.FrassAndSky]: RoomItemPosition.FrassAndSky,
  [Rooms.Kitchen]: RoomItemPosition.Kitchen,
  [Rooms.NightRoom]: RoomItemPosition.NightRoom,
  [Rooms.Sunrise]: RoomItemPosition.Sunrise,
  [Rooms.Gym]: RoomItemPosition.Gym,
} as const

/** All items of the room as keys, in the order in which they are created. The values have no meaning. */
export const emptyItemsTemplate = Object.fromEntries(
  [...things, 'PoolBalls', ...clones, ...gifts].map((item) => [item, 0]),
) as Record<RoomItem, number>
