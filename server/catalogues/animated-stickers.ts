/** A shape in Lottie, the JSON format of the animated stickers. */
type Shape = Record<string, unknown>
type Frames = readonly (readonly [frame: number, value: readonly number[]])[]

const SIZE = 240
const FRAMES = 60

const ease = { i: { x: [0.4], y: [1] }, o: { x: [0.6], y: [0] } }
const still = (value: unknown) => ({ a: 0, k: value })
const moving = (frames: Frames) => ({ a: 1, k: frames.map(([t, s]) => ({ t, s, ...ease })) })

const rgb = (color: string) => [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16) / 255)
const fill = (color: string): Shape => ({ ty: 'fl', c: still([...rgb(color), 1]), o: still(100), r: 1 })
const stroke = (color: string, width: number): Shape => {
  return { ty: 'st', c: still([...rgb(color), 1]), o: still(100), w: still(width), lc: 2, lj: 2 }
}
const circle = (x: number, y: number, size: number): Shape => {
  return { ty: 'el', p: still([x, y]), s: still([size, size]) }
}
const star = (points: number, outer: number, inner: number): Shape => {
  const round = { os: still(30), is: still(30) }
  return {
    ty: 'sr',
    sy: 1,
    pt: still(points),
    p: still([0, 0]),
    r: still(0),
    or: still(outer),
    ir: still(inner),
    ...round,
  }
}
/** A curve through points. Each point has two Bézier handles, whose positions are relative to the point. */
const path = (
  closed: boolean,
  points: readonly (readonly [point: number[], incoming: number[], outgoing: number[]])[],
): Shape => {
  const [v, i, o] = [0, 1, 2].map((part) => points.map((point) => point[part]))
  return { ty: 'sh', ks: still({ c: closed, v, i, o }) }
}
const group = (...shapes: Shape[]): Shape => {
  const transform = { p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) }
  return { ty: 'gr', it: [...shapes, { ty: 'tr', ...transform }] }
}

interface Layer {
  shapes: Shape[]
  scale?: Frames
  turn?: Frames
  move?: Frames
}

/** Creates a Lottie animation. The first layer is in front of the others. */
const animation = (name: string, layers: Layer[]) => ({
  v: '5.7.0',
  nm: name,
  fr: 30,
  ip: 0,
  op: FRAMES,
  w: SIZE,
  h: SIZE,
  ddd: 0,
  assets: [],
  layers: layers.map(({ shapes, scale, turn, move }, index) => ({
    ty: 4,
    ind: index + 1,
    nm: `${name} ${index + 1}`,
    ip: 0,
    op: FRAMES,
    st: 0,
    sr: 1,
    bm: 0,
    ddd: 0,
    ks: {
      o: still(100),
      a: still([0, 0, 0]),
      p: move ? moving(move) : still([SIZE / 2, SIZE / 2, 0]),
      s: scale ? moving(scale) : still([100, 100, 100]),
      r: turn ? moving(turn) : still(0),
    },
    shapes,
  })),
})

const face = (color: string) => [
  group(circle(-20, -6, 12), circle(20, -6, 12), fill(color)),
  group(
    path(false, [
      [
        [-16, 14],
        [0, 0],
        [6, 10],
      ],
      [
        [16, 14],
        [-6, 10],
        [0, 0],
      ],
    ]),
    stroke(color, 6),
  ),
]

const heart = path(true, [
  [
    [0, 76],
    [20, -14],
    [-20, -14],
  ],
  [
    [-80, -14],
    [0, 32],
    [0, -28],
  ],
  [
    [-40, -58],
    [-22, 0],
    [20, 0],
  ],
  [
    [0, -32],
    [-6, -16],
    [6, -16],
  ],
  [
    [40, -58],
    [-20, 0],
    [22, 0],
  ],
  [
    [80, -14],
    [0, -28],
    [0, 32],
  ],
])

const beat: Frames = [
  [0, [92, 92, 100]],
  [10, [110, 110, 100]],
  [20, [96, 96, 100]],
  [30, [110, 110, 100]],
  [45, [92, 92, 100]],
  [60, [92, 92, 100]],
]
const sway: Frames = [
  [0, [-10]],
  [30, [10]],
  [60, [-10]],
]
const hop: Frames = [
  [0, [120, 146, 0]],
  [30, [120, 96, 0]],
  [60, [120, 146, 0]],
]

/** The animated stickers in the Lottie format, by pack and file name: "{pack}/{file}". */
export const animatedStickers: Record<string, object> = {
  'rainbow/heartbeat.json': animation('heartbeat', [
    { shapes: [...face('#7a1f3d'), group(heart, fill('#ff7d9c'))], scale: beat },
  ]),
  'rainbow/sunshine.json': animation('sunshine', [
    { shapes: [...face('#8a4b12'), group(circle(0, 0, 116), fill('#ffd257'))], turn: sway },
    {
      shapes: [group(star(12, 104, 72), fill('#ffab4a'))],
      turn: [
        [0, [0]],
        [60, [60]],
      ],
    },
  ]),
  'cartoon/happy-star.json': animation('happy star', [
    { shapes: [...face('#4a3f9e'), group(star(5, 92, 56), fill('#b9a5ff'))], turn: sway, move: hop },
  ]),
}
