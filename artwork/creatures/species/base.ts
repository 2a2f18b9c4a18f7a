import type { EyeShape } from '../eyes'
import type { ShapeStyle } from '../painter'
import { getOvalPath, mirrorPath } from '../paths'

export interface TotemPart extends ShapeStyle {
  path: string
}

export type MouthShape = 'smile' | 'cat' | 'open' | 'fang' | 'small' | 'none'

export interface Species {
  /** Top, middle and bottom colour of the basic look. */
  colours: string[]
  iris: [string, string]
  /** Behind the torso: tails, fins, back spikes. */
  back?: TotemPart[]
  torso: TotemPart[]
  arms: TotemPart[]
  /** Behind the head: ears, gills, leaves. */
  crown?: TotemPart[]
  head: TotemPart[]
  /** Over the eyes: snout, beak, trunk. */
  snout?: TotemPart[]
  mouth: MouthShape
  mouthY?: number
  eyeY?: number
  eyeGap?: number
  /** How the eyes of the basic look stand open. */
  look?: EyeShape
  /** Distance from the middle line, and height. */
  cheeks?: [number, number]
  /** Degrees by which the head leans to one side. */
  lean?: number
  /** Hovers above the ground. */
  floats?: boolean
  /** Where a hat sits. */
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

/** The paths and their mirror images, in turn. */
export const addMirrorImages = (paths: string[]) => [...paths, ...paths.map(mirrorPath)]

export const createArms = (path = ARM, extra: ShapeStyle = {}): TotemPart[] =>
  addMirrorImages([path]).map((side) => ({ path: side, depth: 10, shadowOn: TORSO_OUTLINE, ...extra }))
