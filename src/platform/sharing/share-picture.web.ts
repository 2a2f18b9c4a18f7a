import { record } from '../kits/browser/recorded-calls'
import type * as native from './share-picture'

/** A browser can't take pictures of its page. */
export const capturePicture: typeof native.capturePicture = async () => {
  record('share', 'capture')
  return { uri: '', discard: () => record('share', 'discard') }
}

export const sharePicture: typeof native.sharePicture = async () => false
