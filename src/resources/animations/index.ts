import type confetti from './confetti.json'
import type hearts from './hearts.json'
import type loaders from './loaders.json'
import type pigeonStickers from './pigeon-stickers.json'
import type resultsLoader from './results-loader.json'
import type textStickers from './text-stickers.json'

/** The parts of a Lottie document that the application itself reads. */
export interface AnimationDocument {
  v: string
  /** Frames a second, first frame, frame after the last. */
  fr: number
  ip: number
  op: number
  w: number
  h: number
  nm: string
  assets: object[]
  layers: object[]
}

/** Drawn by artwork/animations/render.ts. Each is read when it is first asked for, so that the start waits for one. */
export const animations = {
  get resultsLoader(): typeof resultsLoader {
    return require('./results-loader.json')
  },
  get superMatchAnimation(): typeof hearts {
    return require('./hearts.json')
  },
  get confettiAnimation(): typeof confetti {
    return require('./confetti.json')
  },
  get textStickers(): typeof textStickers {
    return require('./text-stickers.json')
  },
  get pigeonStickers(): typeof pigeonStickers {
    return require('./pigeon-stickers.json')
  },
  get loaders(): typeof loaders {
    return require('./loaders.json')
  },
} satisfies Record<string, AnimationDocument | Record<string, AnimationDocument>>
