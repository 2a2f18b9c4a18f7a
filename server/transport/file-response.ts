import type { StoredFile } from '../world/world'

/** Returns a response with a file, or with a `range` of it. Browsers may cache the file, because it never changes. */
export const createFileResponse = ({ mediaType, bytes }: StoredFile, range?: string | null): Response => {
  const headers = {
    'content-type': mediaType,
    'cache-control': 'max-age=86400',
    'accept-ranges': 'bytes',
    'x-content-type-options': 'nosniff',
  }
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(range ?? '') ?? []
  if (from === undefined) return new Response(bytes, { headers })
  const start = Number(from)
  const end = Math.min(to ? Number(to) : Number.POSITIVE_INFINITY, bytes.length - 1)
  if (start > end) return new Response(null, { status: 416, headers: { 'content-range': `bytes */${bytes.length}` } })
  return new Response(bytes.slice(start, end + 1), {
    status: 206,
    headers: { ...headers, 'content-range': `bytes ${start}-${end}/${bytes.length}` },
  })
}
