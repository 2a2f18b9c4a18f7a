import { getOvalPath } from '../paths'
import { addMirrorImages, type Species } from './base'

const OUTER =
  'M160,250 C116,262 104,300 80,314 C68,320 60,312 64,300 C67,290 52,284 44,296 C32,316 44,350 76,352 C116,354 146,334 184,300Z'
const MIDDLE = 'M160,262 C132,296 132,336 112,348 C98,356 94,376 112,379 C148,382 180,346 190,296Z'
const FRONT =
  'M168,270 C160,310 160,340 150,360 C144,374 156,380 168,378 C188,374 198,346 200,330 C202,346 212,374 232,378 C244,380 256,374 250,360 C240,340 240,310 232,270Z'

/** An octopus with a tall head and six arms. */
export const eniASpecies: Species = {
  colours: ['#ff9f8a', '#ff7670', '#f4526b'],
  iris: ['#1c4fb8', '#62d0ff'],
  torso: [
    { path: getOvalPath(200, 282, 44, 34) },
    ...addMirrorImages([OUTER, MIDDLE]).map((path) => ({ path, depth: 12 })),
    { path: FRONT, depth: 14 },
    ...addMirrorImages([
      getOvalPath(64, 332, 6, 5),
      getOvalPath(84, 336, 5.5, 4.5),
      getOvalPath(122, 366, 6, 4.5),
      getOvalPath(138, 354, 5.5, 4.5),
      getOvalPath(166, 366, 6, 4.5),
      getOvalPath(174, 350, 5, 4),
    ]).map((path) => ({ path, fill: '#ffd9cf', depth: 3 })),
  ],
  arms: [],
  head: [
    {
      path: 'M200,44 C268,44 312,92 310,156 C309,188 300,204 294,220 C284,252 248,274 200,274 C152,274 116,252 106,220 C100,204 91,188 90,156 C88,92 132,44 200,44Z',
    },
    { path: getOvalPath(146, 92, 15, 11, -32), fill: '#ffb9a8', depth: 5 },
    { path: getOvalPath(172, 72, 8, 6, -20), fill: '#ffb9a8', depth: 4 },
    { path: getOvalPath(262, 104, 11, 8, 36), fill: '#ffb9a8', depth: 5 },
  ],
  headTop: 50,
  mouth: 'small',
  lean: 3,
  eyeY: 190,
}
