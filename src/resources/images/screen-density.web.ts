import type * as native from './screen-density'

const density = Math.min(3, Math.ceil(globalThis.devicePixelRatio ?? 1))

/** The web bundle names only the coarsest file of a picture; the finer ones lie beside it. */
export const getImageForScreen: typeof native.getImageForScreen = (picture) => {
  if (density === 1 || typeof picture !== 'object' || !picture || !('uri' in picture)) return picture
  return { ...picture, uri: String(picture.uri).replace(/(\.\w+)$/, `@${density}x$1`) }
}
