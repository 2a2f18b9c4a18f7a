import { movePath, rotatePath } from '../paths'
import { addMirrorImages, createArms, createFeet, HEAD_OUTLINE, type Species, type TotemPart } from './base'

const POT = { fill: '#ee7d55', depth: 13 }
// The right half of a large leaf. `LEAF` adds the left half. The stem is at 0,0.
const HALF_LEAF =
  'M0,-4 C14,14 52,10 60,-14 C62,-22 61,-27 58,-29 L30,-30 C26,-31 26,-35 30,-36 L60,-39 C62,-47 60,-55 56,-60 L28,-52 C24,-52 23,-56 26,-58 L51,-69 C47,-77 41,-83 36,-87 L19,-72 C15,-70 13,-74 15,-77 L28,-93 C20,-100 8,-106 0,-111Z'
const LEAF = `${HALF_LEAF} ${HALF_LEAF.replace(/(-?[\d.]+),/g, (_, x) => `${-Number(x)},`)}`
const RIB = 'M-2.5,26 C-3,-20 -2,-60 0,-92 C2,-60 3,-20 2.5,26Z'

const leaf = (at: [number, number], degrees: number, scale: number, fill: string): TotemPart[] => [
  { path: rotatePath(movePath(LEAF, at, scale), degrees, at), fill, depth: 9 },
  { path: rotatePath(movePath(RIB, at, scale), degrees, at), fill: '#a4ec7e', depth: 0 },
]

/** A house plant in a pot, with large leaves on its head. */
export const joouzSpecies: Species = {
  colours: ['#dcf59b', '#b5e36c', '#8fcb55'],
  iris: ['#5a2a12', '#e0913f'],
  torso: [
    ...createFeet(25),
    { path: 'M200,240 C232,240 250,268 254,300 L146,300 C150,268 168,240 200,240Z' },
    { path: 'M142,304 L258,304 C256,334 248,358 238,366 C220,372 180,372 162,366 C152,358 144,334 142,304Z', ...POT },
    {
      path: 'M140,290 L260,290 C268,290 270,296 270,302 C270,310 266,314 260,314 L140,314 C134,314 130,310 130,302 C130,296 132,290 140,290Z',
      ...POT,
      depth: 9,
    },
  ],
  arms: createArms(
    'M152,262 C132,262 108,270 98,284 C92,296 104,306 118,300 C138,296 160,288 164,276 C166,268 160,262 152,262Z',
  ),
  crown: [
    ...leaf([146, 106], -50, 1.06, '#17a565'),
    ...leaf([256, 104], 48, 0.94, '#17a565'),
    ...leaf([202, 94], 3, 0.8, '#36cd7e'),
  ],
  head: [
    { path: HEAD_OUTLINE },
    ...addMirrorImages(['M124,150 C128,140 136,132 146,128 C144,138 136,146 124,150Z'])
      .slice(0, 1)
      .map((path) => ({ path, fill: '#7fc24e', depth: 3 })),
  ],
  mouth: 'smile',
  lean: -3,
}
