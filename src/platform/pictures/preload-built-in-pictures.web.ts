import type * as native from './preload-built-in-pictures'

/** Browsers fetch a picture when it is first shown, and may forget one that nothing holds. */
const held: HTMLImageElement[] = []

export const preloadBuiltInPictures: typeof native.preloadBuiltInPictures = (pictures) => {
  for (const picture of pictures) {
    if (typeof picture !== 'object' || !('uri' in picture) || !picture.uri) continue
    const image = new Image()
    image.src = picture.uri
    held.push(image)
  }
}
