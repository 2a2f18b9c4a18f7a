import type { Painter } from './painter'
import { getHeartPath, getOvalPath, getStarPath, mirrorPath, movePath, rotatePath } from './paths'
import { addMirrorImages, type TotemPart } from './species/base'

interface Face {
  eyeY: number
  /** The distance from the middle of the totem to each eye. */
  gap: number
}

/** The drawing of an accessory, such as a hat or a cloak. It is divided into the layers of the totem's drawing. */
export interface Accessory {
  back?: (painter: Painter) => TotemPart[]
  neck?: (painter: Painter) => TotemPart[]
  feet?: (painter: Painter) => TotemPart[]
  /** Glasses. They replace the drawing of the eyes. */
  face?: (painter: Painter, face: Face) => TotemPart[]
  /** A hat for a head that ends at y = 90. For other heads, `drawTotem` moves the hat. */
  hat?: (painter: Painter) => TotemPart[]
  hand?: (painter: Painter) => TotemPart[]
  /** The left edge, the top edge and the width of a square area. A picture of the accessory alone shows this area. */
  frame: [number, number, number]
}

export const RAINBOW_COLOURS = ['#ff4f6d', '#ff9a3d', '#ffd93d', '#3ed98a', '#3fa9ff', '#9a5cff']

const flat = (path: string, fill: string): TotemPart => ({ path, fill, depth: 0 })
const solid = (path: string, fill: string, depth = 9): TotemPart => ({ path, fill, depth })

/** Returns a fill with horizontal stripes between two y coordinates. All stripes have the same height. */
const bands = (painter: Painter, colours: string[], top: number, bottom: number) =>
  painter.define((id) => {
    const stops = colours.flatMap((colour, i) =>
      [i, i + 1].map((edge) => `<stop offset="${edge / colours.length}" stop-color="${colour}"/>`),
    )
    return `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" y1="${top}" x2="0" y2="${bottom}">${stops.join('')}</linearGradient>`
  })

const CLOAK =
  'M154,246 C112,258 76,304 58,350 C56,362 72,366 86,360 C104,354 116,372 138,370 C160,368 176,376 200,374 C224,376 240,368 262,372 C284,376 296,356 314,362 C330,368 346,360 342,348 C326,302 288,258 246,246Z'
const COLLAR =
  'M146,250 C168,272 232,272 254,250 C262,258 264,268 260,276 C232,296 168,296 140,276 C136,268 138,258 146,250Z'

const cloak = (outside: (painter: Painter) => string, collar: string, clasp: TotemPart[]): Accessory => ({
  back: (painter) => [solid(CLOAK, outside(painter), 18)],
  neck: () => [solid(COLLAR, collar), ...clasp],
  frame: [48, 160, 304],
})

const leafAt = (x: number, y: number, tilt: number, fill: string) =>
  solid(rotatePath(movePath('M0,16 C-14,6 -12,-12 0,-22 C12,-12 14,6 0,16Z', [x, y]), tilt, [x, y]), fill, 6)

const flame = (x: number, y: number, scale: number, fill: string) =>
  solid(
    movePath(
      'M-26,0 C-44,-30 -20,-50 -18,-84 C-2,-72 2,-58 4,-46 C10,-54 12,-62 12,-70 C34,-46 46,-20 26,0 C14,9 -14,9 -26,0Z',
      [x, y],
      scale,
    ),
    fill,
    12,
  )

const lenses = (path: (side: number, face: Face) => string) => (face: Face) => [-1, 1].map((side) => path(side, face))
const bridge = ({ eyeY, gap }: Face, fill: string) =>
  flat(
    `M${200 - gap + 26},${eyeY - 8} Q200,${eyeY - 18} ${200 + gap - 26},${eyeY - 8} L${200 + gap - 26},${eyeY - 1} Q200,${eyeY - 10} ${200 - gap + 26},${eyeY - 1}Z`,
    fill,
  )
const glare = ({ eyeY, gap }: Face) =>
  [-1, 1].map((side) => ({
    ...flat(getOvalPath(200 + side * gap - 10, eyeY - 13, 11, 5, -28), '#ffffff'),
    tint: '#ffffff',
    tintOpacity: 0.75,
  }))

const star5 = lenses((side, { eyeY, gap }) => getStarPath(200 + side * gap, eyeY + 2, 43, 5, 0.6))
const round = lenses((side, { eyeY, gap }) => getOvalPath(200 + side * gap, eyeY, 37, 34))
const roundGlass = lenses((side, { eyeY, gap }) => getOvalPath(200 + side * gap, eyeY, 31, 28))

const mug = (x: number, y: number) => [
  solid(
    `M${x - 17},${y - 30} L${x + 17},${y - 30} L${x + 13},${y + 22} C${x + 6},${y + 26} ${x - 6},${y + 26} ${x - 13},${y + 22}Z`,
    '#fff6ea',
    8,
  ),
  solid(`M${x - 16},${y - 14} L${x + 16},${y - 14} L${x + 14},${y + 8} L${x - 14},${y + 8}Z`, '#ff8f5c', 5),
  flat(getHeartPath(x, y - 2, 7), '#ffffff'),
  solid(
    `M${x - 21},${y - 38} L${x + 21},${y - 38} C${x + 24},${y - 38} ${x + 24},${y - 29} ${x + 21},${y - 29} L${x - 21},${y - 29} C${x - 24},${y - 29} ${x - 24},${y - 38} ${x - 21},${y - 38}Z`,
    '#7a4a3a',
    5,
  ),
]

export const accessories: Record<string, Accessory> = {
  'accessories-rainbow-glance': {
    face: (painter, face) => [
      bridge(face, '#ff5fa8'),
      ...round(face).map((path) => solid(path, '#ff5fa8', 7)),
      ...roundGlass(face).map((path) =>
        solid(path, painter.verticalGradient(RAINBOW_COLOURS, face.eyeY - 30, face.eyeY + 30), 8),
      ),
      ...glare(face),
    ],
    frame: [106, 92, 188],
  },
  'accessories-lgbt-cloak': cloak((painter) => bands(painter, RAINBOW_COLOURS, 256, 374), '#ffffff', [
    solid(getHeartPath(200, 284, 13), '#ff4f86', 5),
  ]),
  'accessories-cherry': {
    hat: () => [
      flat('M142,84 C144,62 158,46 176,42 C180,42 180,46 177,47 C162,52 150,66 147,86Z', '#2f9e5b'),
      flat('M176,82 C180,66 178,54 174,46 C174,42 178,41 180,44 C186,54 186,68 181,84Z', '#2f9e5b'),
      leafAt(194, 44, 72, '#45c96f'),
      solid(getOvalPath(144, 98, 20, 19), '#f0264f', 12),
      solid(getOvalPath(180, 96, 18, 17), '#ff3d62', 11),
      { path: getOvalPath(137, 91, 5, 3.4, -35), tint: '#ffffff', tintOpacity: 0.85, depth: 0 },
      { path: getOvalPath(174, 90, 4.5, 3, -35), tint: '#ffffff', tintOpacity: 0.85, depth: 0 },
    ],
    frame: [112, 26, 104],
  },
  'accessories-coffee': { hand: () => mug(284, 308), frame: [234, 250, 100] },
  'accessories-proudy': {
    hand: (painter) => [
      solid('M278,336 L284,336 L296,214 L290,213Z', '#fff3df', 3),
      solid(
        'M295,214 C316,202 334,226 362,210 L356,268 C330,284 312,258 290,272Z',
        bands(painter, RAINBOW_COLOURS, 210, 274),
        8,
      ),
      solid(getOvalPath(293, 211, 6), '#ffd23f', 4),
    ],
    frame: [254, 200, 142],
  },
  'accessories-heart-balloon': {
    hand: () => [
      flat('M277,318 C296,270 330,230 330,150 L333,150 C333,232 300,272 280,320Z', '#e3d0ff'),
      solid(rotatePath(getHeartPath(334, 108, 46), 8, [334, 108]), '#ff3f7d', 20),
      solid('M329,146 L340,156 L322,157Z', '#ff3f7d', 3),
      { path: getOvalPath(309, 86, 11, 7, -40), tint: '#ffffff', tintOpacity: 0.8, depth: 0 },
    ],
    frame: [246, 54, 176],
  },
  'accessories-leaves': {
    hat: () => [
      ...[
        [112, 128, -62],
        [130, 109, -44],
        [152, 96, -66],
        [176, 90, -84],
        [226, 90, 84],
        [250, 97, 64],
        [272, 110, 46],
        [289, 129, 64],
      ].map(([x = 0, y = 0, tilt = 0], i) => leafAt(x, y, tilt, i % 2 ? '#2fbd72' : '#57d98a')),
      ...[0, 72, 144, 216, 288].map((angle) =>
        solid(rotatePath(getOvalPath(201, 78, 9, 11), angle, [201, 90]), '#ffffff', 5),
      ),
      solid(getOvalPath(201, 90, 7), '#ffc531', 4),
    ],
    frame: [82, 0, 238],
  },
  'accessories-vampire-cloak': {
    ...cloak((painter) => painter.verticalGradient(['#3a1d52', '#241036', '#c4173f'], 250, 378), '#c4173f', [
      solid(getOvalPath(200, 284, 11, 13), '#ffcf4d', 5),
      solid(getOvalPath(200, 284, 6, 8), '#ff2d55', 3),
    ]),
    neck: () => [
      ...addMirrorImages(['M198,280 C166,288 128,282 106,262 C94,246 86,226 84,206 C116,214 156,244 198,262Z']).map(
        (path) => solid(path, '#c4173f', 9),
      ),
      solid(getOvalPath(200, 280, 12, 14), '#ffcf4d', 5),
      solid(getOvalPath(200, 280, 6.5, 8), '#6a2bd9', 3),
    ],
    frame: [48, 140, 304],
  },
  'accessories-fire': {
    back: () => [
      flame(96, 366, 1.7, '#ff5a2a'),
      flame(312, 366, 1.85, '#ff5a2a'),
      flame(136, 368, 1.5, '#ff8a2a'),
      flame(268, 368, 1.4, '#ff8a2a'),
    ],
    feet: () => [
      flame(118, 377, 0.7, '#ffb52e'),
      flame(286, 377, 0.78, '#ffb52e'),
      flame(146, 379, 0.42, '#ffe66b'),
      flame(262, 379, 0.4, '#ffe66b'),
    ],
    frame: [30, 118, 344],
  },
  'accessories-yellow-cloak': cloak(
    (painter) => painter.verticalGradient(['#ffe25c', '#ffc629'], 250, 374),
    '#ffd83f',
    [...[-12, 12].map((x) => solid(getOvalPath(200 + x, 283, 5.5), '#3d6fe0', 3))],
  ),
  'accessories-louis-stuff': {
    hat: () => [
      solid(
        'M120,112 C112,74 152,54 206,58 C262,60 300,84 286,112 C270,128 232,106 200,108 C168,108 134,126 120,112Z',
        '#8a4f32',
        13,
      ),
      solid('M202,62 C200,52 202,46 206,42 C212,42 214,46 212,50 C210,54 210,58 210,63Z', '#8a4f32', 4),
    ],
    hand: () => [
      solid('M268,318 C262,286 308,284 304,318 L297,318 C299,296 272,296 276,318Z', '#e0a95a', 3),
      solid(
        'M250,314 L322,314 C326,332 328,350 324,362 C304,368 268,368 248,362 C244,350 246,332 250,314Z',
        '#9c5d38',
        10,
      ),
      ...[
        [266, 332],
        [286, 346],
        [306, 332],
        [268, 354],
        [306, 354],
      ].map(([x = 0, y = 0]) => flat(getStarPath(x, y, 6, 4, 0.42), '#ffd78a')),
      solid('M278,310 L294,310 L294,324 C290,328 282,328 278,324Z', '#ffcf5c', 4),
    ],
    frame: [234, 274, 104],
  },
  'accessories-disco-stuff': {
    face: (painter, face) => [
      bridge(face, '#ff3fa4'),
      ...star5(face).map((path) =>
        solid(path, painter.verticalGradient(['#ff7ac8', '#ff3fa4', '#8a3dff'], face.eyeY - 40, face.eyeY + 40), 9),
      ),
      ...glare(face),
    ],
    neck: () =>
      [-44, -28, -10, 10, 28, 44].map((x, i) =>
        solid(getOvalPath(200 + x, 281 - Math.abs(x) * 0.3, 9.5), i % 2 ? '#48fcd1' : '#ffd23f', 5),
      ),
    frame: [92, 104, 216],
  },
  'accessories-pride-stuff': {
    hat: () =>
      RAINBOW_COLOURS.map((colour, i) =>
        solid(rotatePath(getHeartPath(200, 84, i === 2 || i === 3 ? 19 : 16), -50 + i * 20, [200, 196]), colour, 8),
      ),
    neck: (painter) => [
      solid(
        'M232,278 C246,290 256,316 254,342 L228,346 C230,322 224,300 214,288Z',
        bands(painter, RAINBOW_COLOURS, 280, 346),
        8,
      ),
      solid(COLLAR, bands(painter, RAINBOW_COLOURS, 254, 292), 9),
    ],
    frame: [124, 226, 152],
  },
  'accessories-home-stuff': {
    hat: () => [
      solid(
        'M106,134 C114,112 152,98 200,98 C248,98 286,112 294,134 C296,146 286,152 268,148 C244,141 220,134 200,134 C180,134 156,141 132,148 C114,152 104,146 106,134Z',
        '#7d95ff',
        10,
      ),
      ...[160, 240].map((x) =>
        flat(`M${x - 13},123 Q${x},134 ${x + 13},122 L${x + 13},126 Q${x},139 ${x - 13},127Z`, '#ffffff'),
      ),
    ],
    feet: () =>
      addMirrorImages([getOvalPath(166, 367, 33, 17, -3)]).flatMap((path, i) => {
        const ears = [
          'M150,354 C140,340 144,326 152,328 C160,330 162,344 160,354Z',
          'M168,353 C168,338 176,328 183,332 C189,338 184,348 178,356Z',
        ]
        const eye = getOvalPath(158, 364, 2.6)
        const other = getOvalPath(174, 364, 2.6)
        return [
          ...ears.map((ear) => solid(i ? mirrorPath(ear) : ear, '#ffb3d1', 5)),
          solid(path, '#ffc9de', 10),
          ...[eye, other].map((dot) => flat(i ? mirrorPath(dot) : dot, '#2a1148')),
        ]
      }),
    frame: [122, 282, 156],
  },
}
