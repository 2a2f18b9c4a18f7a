/*
 * Draws the room behind a totem as an SVG picture of 400 by 600 units. Each room is a function
 * that receives a brush, a small set of drawing helpers tied to one painter, and returns its
 * shapes from back to front. drawRoom picks the function, joins the shapes and lets the painter
 * wrap them together with the gradients, clips and filters that the helpers asked for. The crop
 * changes just the visible window, so a card and a tall picture contain the same shapes.
 */
import { createPainter, type Painter } from './painter'
import { getFluffyPath, getHeartPath, getOvalPath, getStarPath } from './paths'

/** The size of the drawing of a totem's room. The totem stands in the lower part, which is 400 units high. */
const [WIDTH, HEIGHT] = [400, 600]
/**
 * The height at which the wall meets the floor in several rooms. In the square card, which starts
 * at y 200, this line appears 280 units from the top. Some rooms pass their own value to ground
 * instead.
 */
const FLOOR = 480

/**
 * Returns a rectangle with rounded corners, as absolute commands with "x,y" pairs, which is the
 * form that the path functions can change. The radius should be at most half of the shorter side,
 * or the straight edges would run backwards. A box of 176 by 190 with a radius of 88 therefore has
 * a top that is fully round.
 */
const box = (x: number, y: number, width: number, height: number, radius = 8) => {
  const [right, bottom] = [x + width, y + height]
  return (
    `M${x + radius},${y} L${right - radius},${y} Q${right},${y} ${right},${y + radius} L${right},${bottom - radius} ` +
    `Q${right},${bottom} ${right - radius},${bottom} L${x + radius},${bottom} Q${x},${bottom} ${x},${bottom - radius} L${x},${y + radius} Q${x},${y} ${x + radius},${y}Z`
  )
}

/**
 * Ties the helpers to one painter, so that the references in the shapes point to definitions in
 * the same picture.
 */
const brush = (painter: Painter) => {
  // Makes a rounded shape with light and dark edges. The fill is passed each time because a room's
  // painter never wears a skin. With a depth above 0, each call adds four definitions, a clip and
  // a blur for each of the two edges.
  const solid = (path: string, fill: string, depth = 10) => painter.puff(path, { fill, depth })
  // A plain path without edges. It adds no definitions of its own, which suits small details,
  // window panes and surfaces that should look flat.
  const flat = (path: string, fill: string, opacity = 1) =>
    `<path d="${path}" fill="${fill}" fill-opacity="${opacity}"/>`
  return {
    solid,
    flat,
    // Fills a band across the full width, with a gradient that spans exactly that band. A room can
    // call it again with a lower top: the first call paints the wall or sky, and the second paints
    // the floor over it.
    ground: (colours: string[], top = 0, bottom = HEIGHT) =>
      flat(
        `M0,${top} L${WIDTH},${top} L${WIDTH},${bottom} L0,${bottom}Z`,
        painter.verticalGradient(colours, top, bottom),
      ),
    // A blurred disc for light. The blur grows with the radius, so a glow of 132 gets a blur of 44
    // and stays as soft in proportion as a small one.
    glow: (x: number, y: number, radius: number, colour: string, opacity = 0.7) =>
      `<path d="${getOvalPath(x, y, radius)}" fill="${colour}" fill-opacity="${opacity}" filter="${painter.blur(radius / 3)}"/>`,
    // The height and the edges follow from the size. A cloud of size 50 has a half height of 21
    // and edges 8 wide. The phase of 0.5 turns the bumps by half a step.
    cloud: (x: number, y: number, size: number, colour = '#ffffff') =>
      solid(getFluffyPath(x, y, size, size * 0.42, 8, 0.2, 0.5), colour, size * 0.16),
    // Two flat ovals, the inner one a unit higher. They are centred at y 560, which is 360 in the
    // lower square, near the totem's feet.
    rug: (colour: string, inner: string) =>
      flat(getOvalPath(200, 560, 168, 30), colour) + flat(getOvalPath(200, 559, 136, 22), inner),
  }
}
type Brush = ReturnType<typeof brush>

/**
 * The rows mix numbers and text, so TypeScript sees each value as either one. Number and String
 * give the values back their exact types and change nothing else. Each flower has a centre dot
 * drawn over its petals.
 */
const flowerBed = ({ flat }: Brush) =>
  [
    [36, 520, '#ffffff'],
    [84, 574, '#ffd23f'],
    [340, 530, '#ff9ecb'],
    [368, 580, '#ffffff'],
    [304, 590, '#ffd23f'],
    [22, 582, '#ff9ecb'],
  ]
    .map(
      ([x, y, colour]) =>
        flat(getFluffyPath(Number(x), Number(y), 7, 6, 5, 0.4), String(colour)) +
        flat(getOvalPath(Number(x), Number(y), 3.2), '#ff9d2e'),
    )
    .join('')

/**
 * The order of a list is the order of painting, so walls come first and furniture that stands on
 * the floor follows the second ground. Rooms are functions, so just the chosen one adds
 * definitions. Some positions are worked out from the index: in the kitchen, tile 7 is in column 2
 * and row 1, at x 163 and y 292. The bamboo stalks start 34 units lower each time but are also 34
 * shorter, so they all end at y 480. Hills reach past the picture, to y 640, which hides their
 * lower edges.
 */
const rooms: Record<string, (brush: Brush) => string[]> = {
  'rooms-green-grass': (b) => [
    b.ground(['#5cc4ff', '#a9e6ff', '#e8fbff']),
    b.glow(318, 150, 74, '#fff3b0'),
    b.solid(getOvalPath(318, 150, 36), '#ffd84a', 14),
    b.cloud(96, 130, 58),
    b.cloud(238, 220, 40),
    b.solid(getOvalPath(70, 500, 210, 128), '#8fdf8a', 30),
    b.solid(getOvalPath(350, 510, 200, 118), '#6fd07e', 30),
    b.solid('M-20,492 C100,456 300,456 420,492 L420,640 L-20,640Z', '#4fc06f', 24),
    b.solid(box(52, 372, 12, 76, 4), '#9a6440', 5),
    b.solid(getFluffyPath(58, 344, 42, 46, 9, 0.12), '#35b06a', 18),
    flowerBed(b),
  ],
  'rooms-sleep': (b) => [
    b.ground(['#2c2570', '#4a3aa8', '#6b54cf']),
    b.solid(box(112, 110, 176, 190, 88), '#f3ecff', 10),
    b.flat(box(124, 122, 152, 166, 76), '#1c1a55'),
    b.glow(226, 180, 34, '#fff0b3', 0.6),
    b.solid(getOvalPath(226, 180, 24), '#ffe89a', 9),
    ...[
      [160, 170, 5],
      [180, 240, 4],
      [250, 246, 5],
      [196, 150, 3],
    ].map(([x = 0, y = 0, size = 0]) => b.flat(getStarPath(x, y, size * 1.6, 4, 0.35), '#ffffff')),
    b.ground(['#8a6be0', '#6a4cc4'], FLOOR),
    b.solid(box(-30, 396, 178, 120, 26), '#ffb3d1', 18),
    b.solid(box(-30, 434, 196, 92, 24), '#f3ecff', 18),
    b.solid(box(2, 404, 86, 44, 20), '#ffffff', 12),
    b.solid(box(326, 424, 62, 78, 10), '#b98a6a', 10),
    b.glow(356, 384, 46, '#ffd98a', 0.5),
    b.solid('M338,360 L374,360 L386,400 L326,400Z', '#ffe3a3', 9),
    b.solid(box(352, 400, 8, 26, 3), '#fff6e0', 3),
    b.rug('#5a3fb8', '#7d62dc'),
  ],
  'rooms-meditation': (b) => [
    b.ground(['#ff9d8a', '#ffc7a0', '#ffe9c9']),
    b.glow(200, 270, 132, '#fff0c0'),
    b.solid(getOvalPath(200, 270, 92), '#ffdf9a', 22),
    b.solid(getOvalPath(60, 490, 190, 134), '#e58f9c', 26),
    b.solid(getOvalPath(340, 500, 180, 126), '#d97b96', 26),
    b.ground(['#f4c79b', '#dfa07f'], 462),
    ...[30, 52, 362].map((x, i) =>
      b.solid(box(x, 160 + i * 34, 13, 320 - i * 34, 6), i % 2 ? '#8fcf7a' : '#6dbb72', 5),
    ),
    ...[
      [58, 226],
      [30, 300],
      [352, 300],
      [380, 350],
    ].map(([x = 0, y = 0], i) => b.solid(getOvalPath(x, y, 26, 8, i % 2 ? 28 : -28), '#7fcb7c', 5)),
    b.solid(getOvalPath(324, 508, 34, 15), '#8d86a8', 8),
    b.solid(getOvalPath(326, 486, 25, 12), '#a8a2c2', 7),
    b.solid(getOvalPath(323, 467, 16, 9), '#c4bfd8', 6),
    b.rug('#b35a8a', '#cf7aa4'),
  ],
  'rooms-work-out': (b) => [
    b.ground(['#35cfc4', '#7ae6d8', '#b8f5ea']),
    b.flat('M0,330 L400,270 L400,300 L0,360Z M0,376 L400,316 L400,326 L0,386Z', '#ffffff', 0.55),
    b.solid(box(44, 130, 128, 190, 14), '#ffffff', 9),
    b.flat(box(54, 140, 108, 170, 8), '#a5ecf2'),
    b.flat('M70,310 L130,140 L152,140 L92,310Z', '#ffffff', 0.45),
    b.solid(box(236, 206, 138, 12, 5), '#5a4a8f', 5),
    ...[252, 300, 344].map((x, i) =>
      b.solid(getOvalPath(x, 190 + i * 2, 17 - i * 2), ['#ff5f7e', '#ffc531', '#7d6bff'][i] ?? '', 8),
    ),
    b.ground(['#5a6fd8', '#4355b5'], FLOOR),
    b.solid(getOvalPath(54, 468, 46), '#ff8fb5', 20),
    b.solid(box(300, 498, 74, 10, 4), '#e8ecff', 4),
    ...[294, 364].map((x) => b.solid(box(x, 482, 18, 42, 7), '#2f2a5c', 7)),
    b.rug('#ffb52e', '#ffd05c'),
  ],
  'rooms-fantasy': (b) => [
    b.ground(['#6a3fe0', '#c46bf0', '#ffb3dd']),
    ...['#ff7a9a', '#ffc36b', '#fff09a', '#8af0c0', '#8fc8ff'].map(
      (colour, i) =>
        `<circle cx="200" cy="420" r="${210 - i * 13}" fill="none" stroke="${colour}" stroke-opacity="0.75" stroke-width="13.5"/>`,
    ),
    b.solid(box(160, 250, 80, 130, 6), '#fff0fa', 12),
    ...[138, 232].map((x) => b.solid(box(x, 220, 32, 160, 6), '#ffe0f2', 9)),
    b.solid('M130,224 L154,164 L178,224Z', '#ff6fae', 9),
    b.solid('M224,224 L248,164 L272,224Z', '#ff6fae', 9),
    b.solid('M156,254 L200,180 L244,254Z', '#8a5cf5', 11),
    b.flat(box(186, 322, 28, 58, 14), '#8a5cf5'),
    b.flat(getHeartPath(200, 284, 10), '#ff6fae'),
    b.cloud(60, 400, 80, '#ffe9f7'),
    b.cloud(340, 404, 86, '#ffe9f7'),
    b.cloud(200, 416, 90, '#fff5fc'),
    b.solid('M-20,484 C100,446 300,446 420,484 L420,640 L-20,640Z', '#8fe0c8', 24),
    b.solid('M28,500 L44,440 L62,500Z', '#7fd8ff', 7),
    b.solid('M52,504 L66,462 L80,504Z', '#c9a0ff', 6),
    b.solid('M330,506 L350,450 L368,506Z', '#ff9ed0', 7),
    ...[
      [70, 110],
      [330, 130],
      [290, 70],
      [130, 60],
    ].map(([x = 0, y = 0]) => b.flat(getStarPath(x, y, 11, 4, 0.32), '#ffffff')),
  ],
  'rooms-kitchen': (b) => [
    b.ground(['#ffe9c7', '#ffdcae']),
    ...Array.from({ length: 20 }, (_, i) =>
      b.flat(box((i % 5) * 80 + 3, 252 + Math.floor(i / 5) * 40, 74, 34, 5), '#ffffff', 0.5),
    ),
    b.solid(box(24, 176, 150, 12, 5), '#c98a5a', 5),
    b.solid(box(40, 138, 26, 38, 7), '#ff8f7a', 7),
    b.solid(box(76, 146, 26, 30, 7), '#7fd0c0', 7),
    b.solid(getFluffyPath(134, 146, 20, 16, 7, 0.2), '#58c07a', 7),
    b.solid(box(120, 156, 28, 20, 5), '#ffffff', 5),
    b.flat(box(198, 0, 4, 104, 1), '#7a5a4a'),
    b.glow(200, 150, 52, '#fff3c0', 0.8),
    b.solid('M162,136 C164,108 184,98 200,98 C216,98 236,108 238,136Z', '#ff6f61', 10),
    b.solid(box(282, 190, 104, 300, 16), '#8fdcd6', 16),
    b.flat(box(282, 300, 104, 4, 1), '#4fb0ac'),
    b.solid(box(294, 248, 8, 38, 4), '#ffffff', 3),
    b.solid(box(294, 320, 8, 52, 4), '#ffffff', 3),
    b.solid(box(-12, 396, 268, 16, 6), '#fff6ea', 6),
    b.solid(box(-4, 410, 252, 84, 6), '#f2a86f', 12),
    ...[40, 124, 208].map((x) => b.solid(getOvalPath(x, 440, 6), '#fff6ea', 3)),
    b.solid('M34,366 L92,366 L88,396 L38,396Z', '#6f7fe0', 8),
    b.ground(['#e9c9a6', '#cf9f7c'], 490),
    b.rug('#ff8f7a', '#ffb39c'),
  ],
}

/**
 * The ids in the order in which the rooms are written above. The room "home" is kept outside the
 * record, so it is not in this list.
 */
export const roomIds = Object.keys(rooms)

/** The default room. Its id is "home". */
const home = (b: Brush) => [
  b.ground(['#a47bf5', '#c3a2ff', '#e4d3ff']),
  b.glow(92, 292, 96, '#fff3c4', 0.8),
  b.solid(box(34, 222, 116, 150, 56), '#ffffff', 10),
  b.flat(box(45, 233, 94, 128, 46), '#8fdcff'),
  b.flat(getFluffyPath(78, 318, 30, 14, 7, 0.2, 0.5), '#ffffff', 0.9),
  b.solid(getOvalPath(110, 270, 14), '#ffd84a', 7),
  b.solid(box(264, 316, 112, 12, 5), '#ffffff', 5),
  b.solid(getFluffyPath(296, 272, 25, 24, 8, 0.16), '#4fcf8a', 12),
  b.solid('M280,288 L314,288 L309,317 L285,317Z', '#ff8a5c', 7),
  b.solid(getHeartPath(346, 296, 17), '#ff5f9e', 9),
  b.ground(['#ffd2ae', '#f0ab80'], FLOOR),
  b.solid(box(-6, 472, 412, 12, 5), '#ffffff', 5),
  b.rug('#ff7fae', '#ffb3cf'),
]

/**
 * Returns an SVG drawing of a totem's room. If the id is unknown, it shows a meadow. "card" shows only the square lower
 * part.
 */
export const drawRoom = (roomId: string, crop: 'tall' | 'card' = 'tall') => {
  // A new painter for each drawing starts with no definitions and counts its ids from d0 again.
  const painter = createPainter()
  // The id "home" is checked first because the record does not contain it.
  const room = roomId === 'home' ? home : (rooms[roomId] ?? rooms['rooms-green-grass'])
  // For a card the window starts at 600 - 400 = 200, which gives the viewBox "0 200 400 400". The
  // tall picture has "0 0 400 600".
  const top = crop === 'card' ? HEIGHT - WIDTH : 0
  // The room is drawn while the arguments are worked out, before svg reads the definitions, so
  // they are complete by then.
  return painter.svg(`0 ${top} ${WIDTH} ${HEIGHT - top}`, room?.(brush(painter)).join('') ?? '')
}
