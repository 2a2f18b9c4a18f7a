/** Functions that create Lottie animations. Short names such as `ks` come from Lottie's file format. */

type Point = [number, number]

export interface Keyframe {
  at: number
  value: number[]
  /** How the speed changes until the next keyframe. The default is "soft". */
  ease?: 'soft' | 'out' | 'in' | 'linear' | 'hold'
  /** Makes the path to the next position a curve. The two points are the Bézier handles at its start and its end. */
  bend?: [Point, Point]
}

const EASES = {
  soft: [0.4, 0, 0.5, 1],
  out: [0.15, 0.6, 0.4, 1],
  in: [0.6, 0, 0.85, 0.4],
  linear: [0.33, 0.33, 0.67, 0.67],
} as const

export const createStaticLottieValue = (...value: number[]) => ({ a: 0, k: value.length > 1 ? value : value[0] })

export const createAnimatedLottieValue = (frames: Keyframe[]) => ({
  a: 1,
  k: frames.map(({ at, value, ease = 'soft', bend }, i) => {
    if (i === frames.length - 1) return { t: at, s: value }
    if (ease === 'hold') return { t: at, s: value, h: 1 }
    const [outX, outY, inX, inY] = EASES[ease]
    return {
      t: at,
      s: value,
      o: { x: [outX], y: [outY] },
      i: { x: [inX], y: [inY] },
      ...(bend && { to: bend[0], ti: bend[1] }),
    }
  }),
})

type Value = ReturnType<typeof createStaticLottieValue> | ReturnType<typeof createAnimatedLottieValue>

interface Placing {
  position?: Value
  anchor?: Value
  scale?: Value
  turn?: Value
  opacity?: Value
}

const transform = ({ position, anchor, scale, turn, opacity }: Placing) => ({
  p: position ?? createStaticLottieValue(0, 0),
  a: anchor ?? createStaticLottieValue(0, 0),
  s: scale ?? createStaticLottieValue(100, 100),
  r: turn ?? createStaticLottieValue(0),
  o: opacity ?? createStaticLottieValue(100),
})

interface LayerOptions extends Placing {
  name: string
  /**
   * The first frame in which the layer is visible. The layer disappears at the frame `until`. By default, it is always
   * visible.
   */
  from?: number
  until?: number
  /** The name of another layer. When the other layer moves, this layer moves with it. */
  follows?: string
  is3d?: boolean
  /** More properties of the layer. They have the names from Lottie's file format. */
  more?: object
}

export type LottieLayer = LayerOptions & { content: object }

export const createPictureLayer = (id: string, options: LayerOptions): LottieLayer => ({
  ...options,
  content: { ty: 2, refId: id },
})

export const createShapeLayer = (items: object[], options: LayerOptions): LottieLayer => ({
  ...options,
  content: { ty: 4, shapes: [{ ty: 'gr', it: [...items, { ty: 'tr', ...transform({}) }] }] },
})

export const createCompositionLayer = (id: string, size: Point, options: LayerOptions): LottieLayer => ({
  ...options,
  content: { ty: 0, refId: id, w: size[0], h: size[1] },
})

const rgb = (colour: string) =>
  [1, 3, 5].map((at) => Math.round((Number.parseInt(colour.slice(at, at + 2), 16) / 255) * 1000) / 1000)

export const createFill = (colour: string, opacity = 100) => ({
  ty: 'fl',
  c: createStaticLottieValue(...rgb(colour), 1),
  o: createStaticLottieValue(opacity),
  r: 1,
})
/** A fill that shows one colour after another. Each colour is visible for `held` frames. */
export const createChangingFill = (colours: string[], held: number) => ({
  ty: 'fl',
  c: createAnimatedLottieValue(
    colours.map((colour, i) => ({ at: i * held, value: [...rgb(colour), 1], ease: 'hold' })),
  ),
  o: createStaticLottieValue(100),
  r: 1,
})
export const createStroke = (colour: string, width: number, opacity = 100) => ({
  ty: 'st',
  c: createStaticLottieValue(...rgb(colour), 1),
  o: createStaticLottieValue(opacity),
  w: createStaticLottieValue(width),
  lc: 2,
  lj: 2,
})
export const createEllipse = (centre: Point, size: Point) => ({
  ty: 'el',
  d: 1,
  p: createStaticLottieValue(...centre),
  s: createStaticLottieValue(...size),
})
export const createRoundedBox = (size: Point, radius: number) => ({
  ty: 'rc',
  d: 1,
  p: createStaticLottieValue(0, 0),
  s: createStaticLottieValue(...size),
  r: createStaticLottieValue(radius),
})
export const createTrimmedPath = (start: Value, end: Value) => ({
  ty: 'tm',
  s: start,
  e: end,
  o: createStaticLottieValue(0),
  m: 1,
})
export const createPolygon = (corners: Point[], closed = true) => ({
  ty: 'sh',
  ks: { a: 0, k: { v: corners, i: corners.map(() => [0, 0]), o: corners.map(() => [0, 0]), c: closed } },
})

export interface EmbeddedPicture {
  width: number
  height: number
  png: Buffer
}

export const createPictureAsset = (id: string, { width, height, png }: EmbeddedPicture) => ({
  id,
  w: width,
  h: height,
  u: '',
  p: `data:image/png;base64,${png.toString('base64')}`,
  e: 1,
})

export const toLottieLayers = (layers: LottieLayer[], length: number) =>
  layers.map(({ name, from = 0, until = length, follows, is3d, more, content, ...placing }, i) => ({
    ddd: is3d ? 1 : 0,
    ind: i + 1,
    nm: name,
    sr: 1,
    ks: transform(placing),
    ao: 0,
    ip: from,
    op: until,
    st: 0,
    bm: 0,
    ...(follows && { parent: layers.findIndex((layer) => layer.name === follows) + 1 }),
    ...content,
    ...more,
  }))

interface Sheet {
  name: string
  version: string
  rate: number
  length: number
  size: Point
}

/** Returns a Lottie animation. The first layer covers the others. */
export const createLottieAnimation = (
  { name, version, rate, length, size: [w, h] }: Sheet,
  assets: object[],
  layers: LottieLayer[],
) => ({
  v: version,
  fr: rate,
  ip: 0,
  op: length,
  w,
  h,
  nm: name,
  ddd: layers.some(({ is3d }) => is3d) ? 1 : 0,
  assets,
  layers: toLottieLayers(layers, length),
})
