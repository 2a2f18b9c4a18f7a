import { getSendableHeaders } from '@/platform/network/sendable-headers'
import { cachePicture } from './browser/picture-worker'
import type * as native from './load-image'

export const loadImage: typeof native.loadImage = (uri, headers) => {
  if (headers) return cachePicture({ uri, headers: getSendableHeaders(headers) })
  return new Promise((end) => Object.assign(new Image(), { fetchPriority: 'low', onerror: end, onload: end, src: uri }))
}
