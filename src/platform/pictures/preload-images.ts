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

/** One that never comes holds up nobody. */
const load = (source: PreloadSource) => {
  const { uri, headers } = typeof source === 'string' ? { uri: source } : source
  return defer(() => loadImage(uri, headers)).pipe(timeout(PATIENCE), onErrorResumeNextWith(EMPTY))
}

const loadSoon = (source: PreloadSource) => markUrgentRequest(load(source))
const loadLater = (source: PreloadSource) => networkIdle$.pipe(switchMap(() => load(source)))

/** In their order and few at a time, so that what is on the screen comes first. */
const createQueue = (loadOne: (source: PreloadSource) => Observable<unknown>) => {
  const waiting$ = new Subject<PreloadSource>()
  waiting$.pipe(mergeMap(loadOne, AT_ONCE)).subscribe()
  return (sources: PreloadSource[]) => {
    for (const source of sources) waiting$.next(source)
  }
}

/** Loads the pictures of catalogues while nothing else is loading. Whoever shows one that failed tries again. */
export const preloadImages = createQueue(loadLater)

/** The same at once, for what comes next on the screen. */
export const preloadNextImages = createQueue(loadSoon)

/** Loads those that are waited for at once, and completes when each has come or failed. */
export const loadImages = (sources: PreloadSource[]) => merge(...sources.map(loadSoon))
