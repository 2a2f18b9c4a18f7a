import type * as native from './picture-source'

/** A browser loads its pictures without headers, and only so keeps them for the next time. */
export const loadablePicture: typeof native.loadablePicture = (source) =>
  typeof source === 'object' && source && 'headers' in source ? { ...source, headers: undefined } : source
