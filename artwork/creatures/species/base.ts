import type { EyeShape } from '../eyes'
import type { ShapeStyle } from '../painter'
import { getOvalPath, mirrorPath } from '../paths'

export interface TotemPart extends ShapeStyle {
  path: string
}

export type MouthShape = 'smile' | 'cat' | 'open' | 'fang' | 'small' | 'none'

export interface Species {
  /** The colours of a totem without a skin, from top to bottom. */
  colours: string[]
  iris: [string, string]
  /** Parts behind the torso, such as a tail or spikes. */
  back?: TotemPart[]
  torso: TotemPart[]
  arms: TotemPart[]
  /** Parts behind the head, such as ears or leaves. */
  crown?: TotemPart[]
  head: TotemPart[]
  /** Parts in front of the face, such as a nose or a beak. */
  snout?: TotemPart[]
  mouth: MouthShape
  mouthY?: number
  eyeY?: number
  eyeGap?: number
  /** The shape of the totem's eyes. If the user has chosen eyes with another shape, this value has no effect. */
  look?: EyeShape
  /** The position of the pink cheeks: the distance from the middle of the totem, and the y coordinate. */
  cheeks?: [number, number]
  /** How far the head is tilted to the right, in degrees. */
  lean?: number
  /** Whether the totem floats above the ground. */
  floats?: boolean
  /** The y coordinate of the top of the head. Hats are drawn there. The default is 90. */
  headTop?: number
}

export const HEAD_OUTLINE =
  'M200,90 C264,90 308,128 308,182 C308,234 264,264 200,264 C136,264 92,234 92,182 C92,128 136,90 200,90Z'
export const TORSO_OUTLINE =
  'M200,236 C244,236 264,284 264,322 C264,356 240,370 200,370 C160,370 136,356 136,322 C136,284 156,236 200,236Z'
export const BELLY_OUTLINE = getOvalPath(200, 324, 42, 38)
const ARM =
  'M150,272 C134,276 114,300 112,318 C111,332 128,338 138,328 C150,316 164,296 164,284 C164,276 158,270 150,272Z'

export const createPaleTotemPart = (path: string, tintOpacity = 0.6): TotemPart => ({
  path,
  tint: '#ffffff',
  tintOpacity,
  soft: true,
  depth: 0,
})
export const createWhiteTotemPart = (path: string, tintOpacity = 0.85): TotemPart => ({
  path,
  tint: '#ffffff',
  tintOpacity,
  depth: 0,
})
export const createDarkerSkinPart = (path: string): TotemPart => ({ path, deepen: true, depth: 0 })
export const createDarkTotemPart = (path: string, tintOpacity = 0.45): TotemPart => ({
  path,
  tint: '#2a1454',
  tintOpacity,
  depth: 0,
})

export const createFeet = (rx = 27, fill?: string): TotemPart[] =>
  [getOvalPath(169, 366, rx, 15, -4), getOvalPath(232, 366, rx, 15, 4)].map((path) => ({ path, fill, depth: 9 }))

export const createTorso = (extra: TotemPart[] = []): TotemPart[] => [
  ...createFeet(),
  { path: TORSO_OUTLINE },
  ...extra,
]

/** Returns the given paths and their mirror images. */
export const addMirrorImages = (paths: string[]) => [...paths, ...paths.map(mirrorPath)]

export const createArms = (path = ARM, extra: ShapeStyle = {}): TotemPart[] =>
  addMirrorImages([path]).map((side) => ({ path: side, depth: 10, shadowOn: TORSO_OUTLINE, ...extra }))
