import type * as native from './cached-file'
import { isFileResponse } from './is-file-response'

export type { CachedFile, DownloadProgress, DownloadRequest } from './cached-file'

/** The local URLs of downloaded files. Video players need local URLs, because they can't send request headers. */
const addresses = new Map<string, string>()

const keyOf = ({ folder, name }: native.CachedFile) => `${folder}/${name}`

const counted = ({ body, headers }: Response, onProgress: native.DownloadRequest['onProgress']) => {
  const total = Number(headers.get('Content-Length'))
  let loaded = 0
  const counter = new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
    transform: (part, out) => {
      loaded += part.byteLength
      onProgress({ loaded, total })
      out.enqueue(part)
    },
  })
  return new Response(body?.pipeThrough(counter), { headers: { 'Content-Type': headers.get('Content-Type') ?? '' } })
}

export const getCachedUri: typeof native.getCachedUri = (file) => addresses.get(keyOf(file))

export const readCachedText: typeof native.readCachedText = async (address) => (await fetch(address)).text()

export const removeFromCache: typeof native.removeFromCache = (file) => void addresses.delete(keyOf(file))

export const downloadToCache: typeof native.downloadToCache = async (file, { url, headers, onProgress, signal }) => {
  const answer = await fetch(url, { headers, signal })
  if (isFileResponse(answer)) {
    const content = await counted(answer, onProgress).blob()
    addresses.set(keyOf(file), URL.createObjectURL(content))
  }
  return { status: answer.status, retryAfter: answer.headers.get('Retry-After') }
}
