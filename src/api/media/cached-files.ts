import {
  defer,
  EMPTY,
  filter,
  finalize,
  Observable,
  of,
  type PartialObserver,
  shareReplay,
  switchMap,
  tap,
  timeout,
  timer,
} from 'rxjs'
import { errorForLog } from '@/core/errors'
import { getSendableHeaders } from '@/platform/network/sendable-headers'
import {
  type CachedFile,
  type DownloadProgress,
  downloadToCache,
  getCachedUri,
  removeFromCache,
} from '@/platform/storage/cached-file'
import { path } from '../rest/path'
import { REQUEST_TIMEOUT, RestError } from '../rest/send-request'
import { getMediaSource } from './media-source'

export interface RemoteFile extends CachedFile {
  /** The URL of the file on the server. Only our own hosts get credentials. */
  url: string
  /** Whether the file is public. If true, no credentials are sent. */
  isPublic?: boolean
}

/**
 * The result of a download. `address` is the local URL. `wait` is the time in seconds until the server has prepared the
 * file.
 */
type End = { address: string } | { wait: number }

/** In seconds. How long to wait while the server prepares a file, if the response doesn't contain a time. */
const USUAL_WAIT = 10

/** Escapes the file's name, because a name from another person's message may contain characters such as "/". */
const plain = ({ folder, name }: CachedFile) => ({ folder, name: path`${name}`.replaceAll('%', '=') })

/** The local URL of a file. Undefined if the file isn't cached. */
export const getCachedUrl = (file: CachedFile) => getCachedUri(plain(file))

/** Removes a damaged file from the cache. The file is downloaded again when it is needed. */
export const removeCachedFile = (file: CachedFile) => removeFromCache(plain(file))

const download = (file: RemoteFile) =>
  new Observable<DownloadProgress | End>((listener) => {
    const abortion = new AbortController()
    const fetchFile = async (): Promise<End> => {
      const { status, retryAfter } = await downloadToCache(plain(file), {
        url: file.url,
        headers: file.isPublic ? {} : getSendableHeaders({ ...getMediaSource(file.url).headers, Range: 'bytes=0-' }),
        onProgress: (progress) => listener.next(progress),
        signal: abortion.signal,
      })
      const address = getCachedUrl(file)
      if (address) return { address }
      if (status === 204) return { wait: Number(retryAfter) || USUAL_WAIT }
      throw new RestError(`The server answered with status ${status}`, status)
    }
    fetchFile().then(
      (end) => {
        listener.next(end)
        listener.complete()
      },
      (error) => listener.error(error),
    )
    return () => abortion.abort()
  }).pipe(
    timeout({ each: REQUEST_TIMEOUT }),
    tap({ error: (error) => console.warn('[Download] failed', errorForLog(error)) }),
  )

const running = new Map<string, Observable<DownloadProgress | End>>()

/**
 * Returns the download of a file. If several callers need the same file, they share one download. The download
 * continues even if all callers unsubscribe.
 */
const sharedDownload = (file: RemoteFile) => {
  const key = `${file.folder}/${file.name}`
  const current = running.get(key)
  if (current) return current
  const begun = download(file).pipe(
    finalize(() => running.delete(key)),
    shareReplay(1),
  )
  running.set(key, begun)
  return begun
}

const fetchOnce = (file: RemoteFile, progressSubscriber?: PartialObserver<DownloadProgress>): Observable<End> =>
  defer(() => {
    const address = getCachedUrl(file)
    if (address) return of({ address })
    return sharedDownload(file).pipe(
      tap((step) => 'loaded' in step && progressSubscriber?.next?.(step)),
      filter((step): step is End => !('loaded' in step)),
    )
  })

/** Emits the local URL of a file. If the file isn't cached, it is downloaded first. */
export const fetchToCache = (
  file: RemoteFile,
  progressSubscriber?: PartialObserver<DownloadProgress>,
): Observable<string> =>
  fetchOnce(file, progressSubscriber).pipe(
    switchMap((end) =>
      'address' in end
        ? of(end.address)
        : timer(end.wait * 1000).pipe(switchMap(() => fetchToCache(file, progressSubscriber))),
    ),
  )

/**
 * Downloads a file before it is needed, and emits its local URL. Doesn't emit if the server is still preparing the
 * file.
 */
export const preloadFile = (file: RemoteFile) =>
  fetchOnce(file).pipe(switchMap((end) => ('address' in end ? of(end.address) : EMPTY)))
