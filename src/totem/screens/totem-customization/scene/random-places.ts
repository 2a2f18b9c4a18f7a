import { UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN as H } from '@/components/totem-customization/scene-layout'
import { shuffle } from '@/core/utilities/lists'
import { scaleSize, deviceWidth as W } from '@/resources/theme/metrics'

/** The half of the scene in which a treat is shown. */
export enum TreatCell {
  Left = 0,
  Right = 1,
}
const { Left, Right } = TreatCell

/** The position and size of a treat's picture, in points from the scene's upper left corner. */
export interface TreatStyles {
  left: number
  top: number
  width: number
  height: number
  scale: number
  rotation: number
  /** Whether the treat is large. Large treats are rendered behind the others. */
  isLarge?: boolean
}

/** A copy of the totem beside the real one. It usually wears another skin. */
export interface SkinClone {
  image: string
  left: number
  bottom: number
  scale: number
  dialogIconStyles: { left: number; top: number }
}

interface Skin {
  id: string
  image: string
}

export interface TotemSkins {
  availableSkins: Skin[]
  /** The skin that the totem wears. Null or undefined if it wears no skin. */
  skinId?: string | null
}

const MOST_CLONES = 4

const anyBetween = (one: number, other: number) => one + Math.random() * (other - one)

const anyPlace = (treatId: string, cell: TreatCell): TreatStyles => {
  if (treatId === 'facetime-frame')
    return { left: 0, top: 0, width: W, height: H, scale: 1, rotation: 0, isLarge: true }

  const isBox = treatId === 'red-telephone-box'
  const size = isBox ? 120 : scaleSize(80)
  return {
    left: cell === Right ? anyBetween((2 * W) / 3 - 20, W - size) : anyBetween(-5, W / 3 - 60),
    top: isBox ? anyBetween(H - 150, H - 120) : anyBetween(-10, H - 80),
    width: size,
    height: size,
    scale: anyBetween(1, 1.5),
    rotation: Math.round(anyBetween(-30, 30)),
    isLarge: isBox,
  }
}

const roomAround = ({ left, top }: TreatStyles, others: TreatStyles[]) =>
  Math.min(...others.map((other) => Math.hypot(left - other.left, top - other.top)))

/**
 * Returns a random position in this half of the scene, far from the other treats. One treat, a frame, fills the scene.
 */
export const getRandomTreatStyles = (treatId: string, cell: TreatCell, others: TreatStyles[]) =>
  Array.from({ length: 10 }, () => anyPlace(treatId, cell)).reduce((best, place) =>
    roomAround(place, others) > roomAround(best, others) ? place : best,
  )

/** Returns a copy of the totem. A higher `row` moves the copy up, so that copies don't hide each other. */
const getRandomSkinClone = ({ image }: Skin, cell: TreatCell, row: number): SkinClone => {
  const inwards = row * scaleSize(55)
  const isRight = cell === Right
  return {
    image,
    left: isRight ? anyBetween(W / 2 + 50, W - 230) - inwards : anyBetween(-50, 20) + inwards,
    bottom: scaleSize(20 + row * 60),
    scale: anyBetween(0.8, 1.2) * 0.8 ** row,
    dialogIconStyles: {
      left: isRight ? anyBetween(120, 170) : anyBetween(10, 60),
      top: anyBetween(-20, 150),
    },
  }
}

/** Returns copies of the totem: one for the treat "your-clone", or up to four for "your-super-clone". */
export const createTotemClones = (treatId: string, cell: TreatCell, { availableSkins, skinId }: TotemSkins) => {
  const others = shuffle(availableSkins.filter(({ id }) => id !== skinId))
  const skins = others.length > 0 ? others : availableSkins
  const most = treatId === 'your-super-clone' ? Math.min(MOST_CLONES, skins.length) : 1
  return skins.slice(0, 1 + Math.floor(Math.random() * most)).map((skin, index) => {
    const otherCell = cell === Left ? Right : Left
    return getRandomSkinClone(skin, index % 2 === 0 ? cell : otherCell, Math.floor(index / 2))
  })
}
