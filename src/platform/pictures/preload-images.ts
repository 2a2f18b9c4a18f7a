import {
  defer,
  EMPTY,
  merge,
  mergeMap,
  type Observable,
  onErrorResumeNextWith,
  Subject,
  switchMap,
  timeout,
} from 'rxjs'
import { markUrgentRequest, networkIdle$ } from '@/platform/network/network-use'
import { loadImage } from './load-image'

export type PreloadSource = string | { uri: string; headers?: Record<string, string> }

const AT_ONCE = 2
const PATIENCE = 10_000

/** Loads a picture. The stream also completes if loading fails or takes too long, so that the next picture can load. */
const load = (source: PreloadSource) => {
  const { uri, headers } = typeof source === 'string' ? { uri: source } : source
  return defer(() => loadImage(uri, headers)).pipe(timeout(PATIENCE), onErrorResumeNextWith(EMPTY))
}

const loadSoon = (source: PreloadSource) => markUrgentRequest(load(source))
const loadLater = (source: PreloadSource) => networkIdle$.pipe(switchMap(() => load(source)))

/** Creates a queue that loads two pictures at a time, in order. So the first pictures are ready early. */
const createQueue = (loadOne: (source: PreloadSource) => Observable<unknown>) => {
  const waiting$ = new Subject<PreloadSource>()
  waiting$.pipe(mergeMap(loadOne, AT_ONCE)).subscribe()
  return (sources: PreloadSource[]) => {
    for (const source of sources) waiting$.next(source)
  }
}

/** Preloads pictures that the user may see later. This waits until no urgent request is running. */
export const preloadImages = createQueue(loadLater)

/** Preloads pictures that the user sees next. Unlike `preloadImages`, this doesn't wait for urgent requests. */
export const preloadNextImages = createQueue(loadSoon)

/** Returns a stream that loads the pictures. It completes when each picture has loaded or failed. */
export const loadImages = (sources: PreloadSource[]) => merge(...sources.map(loadSoon))
