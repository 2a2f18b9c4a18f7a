import confetti from './confetti.json'
import hearts from './hearts.json'
import loaders from './loaders.json'
import pigeonStickers from './pigeon-stickers.json'
import resultsLoader from './results-loader.json'
import textStickers from './text-stickers.json'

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

/** Drawn by artwork/animations/render.ts. */
export const animations = {
  resultsLoader,
  superMatchAnimation: hearts,
  confettiAnimation: confetti,
  textStickers,
  pigeonStickers,
  loaders,
} satisfies Record<string, AnimationDocument | Record<string, AnimationDocument>>
