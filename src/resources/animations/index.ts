import type confetti from './confetti.json'
import type hearts from './hearts.json'
import type loaders from './loaders.json'
import type pigeonStickers from './pigeon-stickers.json'
import type resultsLoader from './results-loader.json'
import type textStickers from './text-stickers.json'

/** The parts of a Lottie animation file that the application uses. */
export interface AnimationDocument {
  v: string
  /** `fr` is the number of frames per second. The animation begins with frame `ip`, and ends before frame `op`. */
  fr: number
  ip: number
  op: number
  w: number
  h: number
  nm: string
  assets: object[]
  layers: object[]
}

/** All animations. `artwork/animations/render.ts` generates their files. Each file is loaded only when it is needed. */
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
