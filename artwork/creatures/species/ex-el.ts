import {
  addMirrorImages,
  BELLY_OUTLINE,
  createArms,
  createDarkerSkinPart,
  createPaleTotemPart,
  createTorso,
  HEAD_OUTLINE,
  type Species,
} from './base'

const EAR = 'M128,118 C96,78 40,84 24,130 C10,172 30,232 68,240 C84,244 92,232 104,234 C118,236 126,222 130,208Z'
const INNER_EAR = 'M112,134 C88,106 54,108 44,140 C34,172 46,212 70,218 C84,220 92,210 104,208Z'

/** An elephant with large ears and a curved trunk. */
export const exElSpecies: Species = {
  colours: ['#bfe4ff', '#8cc8ff', '#62a8f5'],
  iris: ['#3a2a8c', '#8f8bff'],
  torso: createTorso([createPaleTotemPart(BELLY_OUTLINE, 0.5)]),
  arms: createArms(),
  crown: addMirrorImages([EAR]).flatMap((path, i) => [
    { path },
    { path: addMirrorImages([INNER_EAR])[i] ?? '', fill: '#ffa9c6', depth: 12 },
  ]),
  head: [
    { path: HEAD_OUTLINE },
    {
      path: 'M184,92 C176,76 184,62 194,60 C192,68 198,70 202,74 C204,66 212,62 220,64 C214,72 218,82 216,92Z',
      depth: 6,
    },
  ],
  snout: [
    {
      fade: [176, 206],
      path: 'M177,196 C177,168 223,168 223,196 C226,226 222,246 232,254 C242,260 250,250 248,238 C248,228 268,226 272,240 C278,266 256,290 230,286 C192,282 178,242 176,200Z',
      depth: 13,
      shadowOn: HEAD_OUTLINE,
    },
    createDarkerSkinPart('M180,222 C194,227 210,227 223,222 C223,224 223,225 223,226 C210,231 194,231 181,226Z'),
    createDarkerSkinPart('M186,243 C199,246 212,245 224,238 C225,240 225,241 226,242 C213,249 201,250 188,247Z'),
  ],
  mouth: 'none',
  lean: 2,
  eyeY: 178,
  eyeGap: 56,
}
