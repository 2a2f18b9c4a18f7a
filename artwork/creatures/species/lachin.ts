import { getOvalPath } from '../paths'
import {
  addMirrorImages,
  BELLY_OUTLINE,
  createArms,
  createDarkTotemPart,
  createPaleTotemPart,
  createTorso,
  createWhiteTotemPart,
  HEAD_OUTLINE,
  type Species,
} from './base'

const TAIL =
  'M236,344 C272,352 290,318 288,284 C286,250 308,226 336,234 C370,244 374,296 352,332 C330,368 276,384 232,370Z'

/** A raccoon with dark fur around its eyes and dark rings around its tail. */
export const lachinSpecies: Species = {
  colours: ['#c9cfe6', '#a3abcf', '#8289b8'],
  iris: ['#5c3410', '#e8a748'],
  back: [
    { path: TAIL, depth: 18 },
    createDarkTotemPart('M296,250 C304,236 320,230 336,234 C350,238 360,250 363,264 C344,250 314,246 296,250Z', 0.6),
    createDarkTotemPart(
      'M289,282 C290,276 289,274 290,270 C316,264 346,272 366,288 C366,298 364,306 361,314 C344,294 314,282 289,282Z',
      0.6,
    ),
    createDarkTotemPart(
      'M282,312 C284,308 285,305 286,301 C310,304 334,316 349,336 C344,343 338,349 331,354 C320,334 302,320 282,312Z',
      0.6,
    ),
  ],
  torso: createTorso([createPaleTotemPart(BELLY_OUTLINE, 0.6)]),
  arms: createArms(),
  crown: addMirrorImages(['M96,150 C76,108 84,66 110,62 C138,60 164,84 178,108Z']).flatMap((path, i) => [
    { path },
    createDarkTotemPart(addMirrorImages(['M106,128 C94,104 100,84 114,82 C130,82 146,96 154,110Z'])[i] ?? '', 0.5),
  ]),
  head: [
    { path: HEAD_OUTLINE },
    ...addMirrorImages([
      'M190,150 C176,132 140,136 116,152 C104,160 96,176 95,194 C110,196 122,200 130,208 C160,208 184,190 190,150Z',
    ]).map((path) => createWhiteTotemPart(path)),
    createWhiteTotemPart(getOvalPath(200, 228, 42, 27)),
    ...addMirrorImages([
      'M184,172 C180,152 152,146 130,162 C114,174 100,190 96,208 C104,224 128,228 150,220 C174,212 186,196 184,172Z',
    ]).map((path) => createDarkTotemPart(path, 0.84)),
    createDarkTotemPart('M194,91 C198,90 202,90 207,91 C210,110 208,130 200,144 C193,130 191,110 194,91Z', 0.4),
  ],
  snout: [
    {
      path: 'M186,210 C192,205 208,205 214,210 C216,219 206,225 200,225 C194,225 184,219 186,210Z',
      fill: '#2a1a44',
      depth: 5,
    },
  ],
  mouth: 'cat',
  cheeks: [62, 234],
  lean: -4,
  mouthY: 227,
}
