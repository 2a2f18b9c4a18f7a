import type * as native from './preload-built-in-pictures'

/** Keeps the loaded pictures in memory. Browsers may remove a picture that no variable refers to. */
const held: HTMLImageElement[] = []

export const preloadBuiltInPictures: typeof native.preloadBuiltInPictures = (pictures) => {
  for (const picture of pictures) {
    if (typeof picture !== 'object' || !('uri' in picture) || !picture.uri) continue
    const image = new Image()
    image.src = picture.uri
    held.push(image)
  }
}
