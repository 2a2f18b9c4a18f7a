import { recordNativeCall } from '../sdks/browser/recorded-calls'
import type * as native from './share-picture'

/** Returns an empty URI, because pages can't take screenshots of themselves. */
export const captureView: typeof native.captureView = async () => {
  recordNativeCall('share', 'capture')
  return { uri: '', discard: () => recordNativeCall('share', 'discard') }
}

export const sharePicture: typeof native.sharePicture = async () => false
