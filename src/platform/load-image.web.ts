import type * as native from './load-image'
import { sendableHeaders } from './sendable-headers'

export const loadImage: typeof native.loadImage = async (uri, headers) => {
  if (!headers)
    return new Promise((end) =>
      Object.assign(new Image(), { fetchPriority: 'low', onerror: end, onload: end, src: uri }),
    )
  const answer = await fetch(uri, { headers: sendableHeaders(headers), priority: 'low' })
  return answer.blob() // the browser keeps only what was read to its end
}
