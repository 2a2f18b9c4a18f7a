import type * as native from './keep-at-hand'

/** Browsers fetch a picture when it is first shown, and may forget one that nothing holds. */
const held: HTMLImageElement[] = []

export const keepAtHand: typeof native.keepAtHand = (pictures) => {
  for (const picture of pictures) {
    if (typeof picture !== 'object' || !('uri' in picture) || !picture.uri) continue
    const image = new Image()
    image.src = picture.uri
    held.push(image)
  }
}
