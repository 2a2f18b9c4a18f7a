import { recordNativeCall } from '../kits/browser/recorded-calls'
import type * as native from './share-picture'

/** A browser can't take pictures of its page. */
export const captureView: typeof native.captureView = async () => {
  recordNativeCall('share', 'capture')
  return { uri: '', discard: () => recordNativeCall('share', 'discard') }
}

export const sharePicture: typeof native.sharePicture = async () => false
