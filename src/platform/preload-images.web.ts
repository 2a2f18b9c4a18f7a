import type * as native from './preload-images'

export const preloadImages: typeof native.preloadImages = (addresses) => {
  if (!globalThis.Image) return
  for (const address of addresses) new Image().src = address
}
