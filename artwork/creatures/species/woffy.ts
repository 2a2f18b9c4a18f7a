/*
 * Describes one totem as data: outline paths, colours and the places of the facial features, all
 * in one coordinate space whose middle is x = 200. Parts from `./base` are mixed with paths drawn
 * here. The ears are built in pairs: index `i` joins each outer ear to the dark inner ear on the
 * same side, so both lists must have the same order.
 */
import {
  addMirrorImages,
  BELLY_OUTLINE,
  createArms,
  createPaleTotemPart,
  createTorso,
  createWhiteTotemPart,
  type Species,
} from './base'

/**
 * The outline mirrors itself exactly about x = 200: the cheek tip at 336,198 matches 64,198. The
 * pale face patch in `head` shares the points 312,213 and 284,240 and their mirror images, so move
 * these together.
 */
const MANE =
  'M200,92 C262,92 300,126 304,170 C312,184 326,194 336,198 C328,208 318,212 312,213 C316,224 324,234 330,240 C312,246 294,242 284,240 C262,258 234,266 200,266 C166,266 138,258 116,240 C106,242 88,246 70,240 C76,234 84,224 88,213 C82,212 72,208 64,198 C74,194 88,184 96,170 C100,126 138,92 200,92Z'

/** A wolf with tall ears and long fur on its cheeks. */
export const woffySpecies: Species = {
  colours: ['#a9b8e8', '#7f90cf', '#6273b8'],
  iris: ['#a86a00', '#ffe04f'],
  back: [
    {
      path: 'M232,350 C268,354 272,322 284,292 C298,256 330,240 366,222 C384,262 378,322 346,350 C316,376 268,386 232,372Z',
      depth: 18,
    },
    createWhiteTotemPart(
      'M314,254 C330,241 348,232 366,222 C376,246 378,272 374,298 C366,296 360,290 357,282 C352,290 346,294 338,294 C338,284 336,278 332,274 C326,276 320,276 314,272Z',
      0.8,
    ),
  ],
  torso: createTorso([createPaleTotemPart(BELLY_OUTLINE, 0.75)]),
  arms: createArms(),
  crown: addMirrorImages(['M104,164 C90,108 92,46 108,32 C124,30 166,72 186,108Z']).flatMap((path, i) => [
    { path },
    {
      path: addMirrorImages(['M114,134 C106,98 108,68 114,60 C126,64 148,90 160,110Z'])[i] ?? '',
      fill: '#4c4a8f',
      depth: 8,
    },
  ]),
  head: [
    { path: MANE },
    createWhiteTotemPart(
      'M200,178 C212,150 250,142 270,160 C290,178 296,204 312,213 C306,222 296,232 284,240 C262,256 234,262 200,262 C166,262 138,256 116,240 C104,232 94,222 88,213 C104,204 110,178 130,160 C150,142 188,150 200,178Z',
      0.8,
    ),
    { path: 'M186,93 C182,80 190,70 200,66 C200,74 206,76 212,74 C218,80 216,90 212,94Z', depth: 6 },
  ],
  snout: [
    {
      path: 'M184,206 C191,200 209,200 216,206 C218,217 207,224 200,224 C193,224 182,217 184,206Z',
      fill: '#2a1f52',
      depth: 6,
    },
  ],
  mouth: 'open',
  lean: -2,
  mouthY: 232,
  eyeY: 182,
}
