import { getOvalPath } from '../paths'
import { addMirrorImages, createArms, createPaleTotemPart, createTorso, type Species } from './base'

const SPIKE = { fill: '#ffb52e', depth: 7 }
const TINY_ARM =
  'M156,276 C142,278 130,290 128,300 C128,309 139,312 146,306 C154,300 166,292 166,284 C166,278 162,275 156,276Z'

/** A small dinosaur with a big jaw, one tooth and very short arms. */
export const duchuSpecies: Species = {
  colours: ['#7df0c0', '#3fd6a4', '#22b593'],
  iris: ['#a33a10', '#ffb13d'],
  back: [
    { path: 'M308,334 C310,310 322,303 332,304 C335,314 334,328 326,342Z', ...SPIKE },
    { path: 'M282,338 C282,318 292,310 302,310 C308,322 308,334 302,344Z', ...SPIKE },
    { path: 'M226,318 C270,346 318,342 352,304 C362,294 374,302 370,316 C356,362 290,390 220,368Z' },
  ],
  torso: createTorso([createPaleTotemPart(getOvalPath(200, 326, 40, 37), 0.6)]),
  arms: createArms(TINY_ARM),
  crown: [
    { path: 'M150,104 C144,74 152,54 166,50 C182,56 194,78 196,98Z', ...SPIKE },
    { path: 'M186,96 C188,58 202,36 218,36 C234,46 240,76 236,100Z', ...SPIKE },
    { path: 'M228,102 C238,76 254,64 268,68 C276,80 274,102 264,118Z', ...SPIKE },
  ],
  head: [
    {
      path: 'M200,84 C258,84 294,116 296,160 C306,170 316,186 314,208 C310,246 264,268 200,268 C136,268 90,246 86,208 C84,186 94,170 104,160 C106,116 142,84 200,84Z',
    },
    createPaleTotemPart(
      'M200,206 C252,206 300,204 306,212 C302,244 258,262 200,262 C142,262 98,244 94,212 C100,204 148,206 200,206Z',
      0.34,
    ),
  ],
  snout: addMirrorImages([getOvalPath(185, 204, 4, 5.5, 14)]).map((path) => ({ path, fill: '#0f7466', depth: 2 })),
  mouth: 'fang',
  cheeks: [82, 201],
  lean: -3,
  mouthY: 226,
  eyeY: 164,
  eyeGap: 50,
}
