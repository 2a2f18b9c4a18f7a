import type * as native from './reduced-motion'

const isReduced = globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches ?? false

export const useReducedMotion: typeof native.useReducedMotion = () => isReduced
