import { getOvalPath } from '../paths'
import {
  addMirrorImages,
  BELLY_OUTLINE,
  createArms,
  createDarkerSkinPart,
  createPaleTotemPart,
  createTorso,
  createWhiteTotemPart,
  HEAD_OUTLINE,
  type Species,
} from './base'

const EAR = 'M100,160 C88,108 90,62 104,52 C118,44 160,76 186,104Z'
const INNER_EAR = 'M112,134 C105,104 106,80 112,75 C120,71 142,90 158,106Z'

/** A cat with pointed ears, stripes on its head, and a curved tail. */
export const kittysuSpecies: Species = {
  colours: ['#ffcf85', '#ffb05a', '#ff9646'],
  iris: ['#0c6b5d', '#63e6a4'],
  back: [
    {
      path: 'M232,348 C288,362 318,330 312,288 C308,262 318,240 340,244 C364,248 364,276 350,282 C342,286 346,300 344,314 C338,366 284,386 232,370Z',
    },
    createWhiteTotemPart('M318,246 C326,242 334,242 340,244 C364,248 364,276 350,282 C338,284 318,268 318,246Z'),
  ],
  torso: createTorso([createPaleTotemPart(BELLY_OUTLINE, 0.7)]),
  arms: createArms(),
  crown: addMirrorImages([EAR]).flatMap((path, i) => [
    { path },
    { path: addMirrorImages([INNER_EAR])[i] ?? '', fill: '#ff8fa8', depth: 8 },
  ]),
  head: [
    { path: HEAD_OUTLINE },
    createDarkerSkinPart('M193,91 C199,89 205,89 210,91 C209,108 206,122 201,130 C196,122 193,108 193,91Z'),
    createDarkerSkinPart('M164,97 C170,94 176,93 181,93 C183,104 183,114 180,120 C173,114 167,106 164,97Z'),
    createDarkerSkinPart('M221,93 C227,94 233,95 238,98 C234,107 229,113 222,118 C220,110 220,102 221,93Z'),
    createDarkerSkinPart('M95,196 C108,196 118,199 126,204 C116,207 108,208 97,207Z'),
    createDarkerSkinPart('M305,196 C292,196 282,199 274,204 C284,207 292,208 303,207Z'),
    createPaleTotemPart(getOvalPath(200, 228, 38, 25), 0.72),
  ],
  snout: [
    {
      path: 'M191,212 C196,209 204,209 209,212 C209,218 203,222 200,222 C197,222 191,218 191,212Z',
      fill: '#e8506f',
      depth: 4,
    },
  ],
  mouth: 'cat',
  lean: 3,
  mouthY: 224,
}
