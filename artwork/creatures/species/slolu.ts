import { getOvalPath } from '../paths'
import {
  addMirrorImages,
  createArms,
  createDarkerSkinPart,
  createPaleTotemPart,
  createTorso,
  HEAD_OUTLINE,
  type Species,
} from './base'

const CLAWS = [
  getOvalPath(110, 342, 4.5, 10, 14),
  getOvalPath(121, 345, 4.5, 10, 4),
  getOvalPath(132, 343, 4.5, 10, -8),
]
const LONG_ARM =
  'M146,266 C122,276 98,306 98,328 C98,344 122,350 136,338 C154,320 168,294 166,280 C164,268 156,262 146,266Z'

/** A sloth with thick hair, dark patches around the eyes, and long arms. */
export const sloluSpecies: Species = {
  colours: ['#d9a877', '#c08d62', '#a87450'],
  iris: ['#3b2112', '#a8713f'],
  back: addMirrorImages(CLAWS).map((path) => ({ path, fill: '#fff3df', depth: 4 })),
  torso: createTorso([createPaleTotemPart(getOvalPath(200, 322, 42, 38), 0.42)]),
  arms: createArms(LONG_ARM),
  head: [
    { path: HEAD_OUTLINE },
    createPaleTotemPart(
      'M200,130 C250,122 292,150 290,194 C288,234 250,254 200,254 C150,254 112,234 110,194 C108,150 150,122 200,130Z',
      0.68,
    ),
    ...addMirrorImages([
      'M178,162 C184,184 176,212 152,222 C128,232 104,226 104,212 C104,198 122,192 130,174 C138,158 172,146 178,162Z',
    ]).map((path) => createDarkerSkinPart(path)),
    {
      path: 'M122,138 C112,104 150,70 196,74 C192,64 200,54 212,58 C208,64 212,70 220,74 C262,78 290,108 280,138 C268,142 258,134 254,126 C248,140 232,142 224,130 C216,146 196,146 188,130 C178,144 160,142 156,128 C150,138 134,146 122,138Z',
      depth: 12,
    },
  ],
  snout: [
    {
      path: 'M186,208 C192,203 208,203 214,208 C216,216 206,221 200,221 C194,221 184,216 186,208Z',
      fill: '#4a2b2a',
      depth: 5,
    },
  ],
  mouth: 'smile',
  look: 'sleepy',
  cheeks: [66, 236],
  lean: 5,
  mouthY: 229,
}
