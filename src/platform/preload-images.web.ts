import type * as native from './preload-images'
import { sendableHeaders } from './sendable-headers'

/** The browser's cache keeps only what was read to its end. */
const fillCache = (uri: string, headers: Record<string, string>) =>
  fetch(uri, { headers: sendableHeaders(headers) })
    .then((answer) => answer.blob())
    .catch(() => {})

export const preloadImages: typeof native.preloadImages = (sources) => {
  for (const source of sources) {
    const { uri, headers } = typeof source === 'string' ? { uri: source } : source
    if (headers) void fillCache(uri, headers)
    else if (globalThis.Image) new Image().src = uri
  }
}
