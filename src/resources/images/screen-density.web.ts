import type * as native from './screen-density'

const density = Math.min(3, Math.ceil(globalThis.devicePixelRatio ?? 1))

/** Returns the picture with the URL of the file for this screen's pixel density. */
export const getImageForScreen: typeof native.getImageForScreen = (picture) => {
  if (density === 1 || typeof picture !== 'object' || !picture || !('uri' in picture)) return picture
  return { ...picture, uri: String(picture.uri).replace(/(\.\w+)$/, `@${density}x$1`) }
}
