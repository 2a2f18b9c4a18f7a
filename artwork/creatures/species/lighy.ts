import { createArms, createFeet, createWhiteTotemPart, HEAD_OUTLINE, type Species, TORSO_OUTLINE } from './base'

const ORANGE = '#ff9d2e'
const WING =
  'M148,262 C126,268 102,296 94,324 C90,340 104,344 116,336 C138,322 160,298 164,280 C165,268 158,260 148,262Z'

/** A penguin with a white belly and yellow feathers on its head. */
export const lighySpecies: Species = {
  colours: ['#5f83dc', '#3f5fbd', '#324b9f'],
  iris: ['#1d2f73', '#5c92ff'],
  torso: [
    ...createFeet(30, ORANGE),
    { path: TORSO_OUTLINE },
    createWhiteTotemPart(
      'M200,246 C236,250 250,290 250,322 C250,350 234,364 200,364 C166,364 150,350 150,322 C150,290 164,250 200,246Z',
      0.94,
    ),
  ],
  arms: createArms(WING),
  crown: [
    {
      path: 'M178,104 C162,80 164,52 184,42 C184,54 192,58 200,58 C202,44 216,34 232,38 C226,48 230,58 236,64 C240,80 234,98 224,106Z',
      fill: '#ffd23f',
      depth: 9,
    },
  ],
  head: [
    { path: HEAD_OUTLINE },
    createWhiteTotemPart(
      'M200,160 C206,132 236,122 262,134 C288,148 298,176 292,204 C284,238 246,256 200,256 C154,256 116,238 108,204 C102,176 112,148 138,134 C164,122 194,132 200,160Z',
      0.94,
    ),
  ],
  snout: [
    {
      path: 'M182,222 C190,230 210,230 218,222 C216,240 208,246 200,246 C192,246 184,240 182,222Z',
      fill: '#e8632e',
      depth: 4,
    },
    {
      path: 'M174,214 C180,200 192,196 200,196 C208,196 220,200 226,214 C228,224 212,229 200,229 C188,229 172,224 174,214Z',
      fill: ORANGE,
      depth: 8,
    },
  ],
  mouth: 'none',
  lean: 2,
  eyeY: 182,
}
