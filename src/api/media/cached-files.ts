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
  /** Where it comes from. Credentials go to our own hosts only. */
  url: string
  /** Everybody gets it, so nobody has to say who asks. */
  isPublic?: boolean
}

/** How a download ends: with the file, or with the seconds to wait until the server has prepared it. */
type End = { address: string } | { wait: number }

const USUAL_WAIT = 10

/** Names come from records: each becomes one plain segment, whatever it holds. */
const plain = ({ folder, name }: CachedFile) => ({ folder, name: path`${name}`.replaceAll('%', '=') })

/** The local address of a file; nothing where it would have to be fetched first. */
export const getCachedUrl = (file: CachedFile) => getCachedUri(plain(file))

/** For a file that turned out to be damaged: the next one to ask fetches it anew. */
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

/** All who ask for a file share one download. Once begun it runs to its end, even if nobody waits any more. */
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

/** Gives the local address of a file. It's fetched where the cache doesn't hold it, as soon as the server has it. */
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

/** The same before anybody needs it: gives nothing where the server has yet to prepare the file. */
export const preloadFile = (file: RemoteFile) =>
  fetchOnce(file).pipe(switchMap((end) => ('address' in end ? of(end.address) : EMPTY)))
