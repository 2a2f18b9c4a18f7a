import { getFluffyPath } from '../paths'
import { createArms, createFeet, type Species } from './base'

const COAT = getFluffyPath(200, 312, 66, 56, 13, 0.1, 0.4)
const ICE = { fill: '#4fd6ff', depth: 9 }

/** A snow spirit with white fur and horns of ice. */
export const isumSpecies: Species = {
  colours: ['#ffffff', '#e2f6ff', '#a9dcfa'],
  iris: ['#0a5aa8', '#5fe0ff'],
  torso: [...createFeet(30), { path: COAT, depth: 16 }],
  arms: createArms(getFluffyPath(130, 304, 23, 27, 8, 0.14), { shadowOn: COAT }),
  crown: [
    { path: 'M126,132 C112,110 102,74 108,48 C110,40 118,40 122,48 C132,72 150,92 164,106Z', ...ICE },
    { path: 'M236,106 C248,90 262,72 270,52 C274,44 284,44 286,52 C290,82 282,112 270,134Z', ...ICE },
    { path: 'M180,96 C180,70 190,42 200,30 C206,26 212,30 214,38 C220,60 218,84 214,98Z', ...ICE },
  ],
  head: [
    { path: getFluffyPath(200, 178, 103, 84, 17, 0.075, 0.3), depth: 18 },
    {
      path: 'M200,140 C250,128 282,156 280,194 C278,232 244,248 200,248 C156,248 122,232 120,194 C118,156 150,128 200,140Z',
      fill: '#a6e3ff',
      depth: 14,
    },
  ],
  mouth: 'fang',
  lean: 3,
  mouthY: 222,
  eyeGap: 42,
  eyeY: 186,
}
