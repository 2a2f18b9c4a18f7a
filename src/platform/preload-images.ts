import { defer, EMPTY, merge, mergeMap, onErrorResumeNextWith, Subject, timeout } from 'rxjs'
import { loadImage } from './load-image'

export type PreloadSource = string | { uri: string; headers?: Record<string, string> }

const AT_ONCE = 2
const PATIENCE = 10_000

const waiting$ = new Subject<PreloadSource>()

/** In their order and few at a time, so that what is on the screen comes first. One that never comes holds up nobody. */
const load = (source: PreloadSource) => {
  const { uri, headers } = typeof source === 'string' ? { uri: source } : source
  return defer(() => loadImage(uri, headers)).pipe(timeout(PATIENCE), onErrorResumeNextWith(EMPTY))
}
waiting$.pipe(mergeMap(load, AT_ONCE)).subscribe()

/** Loads pictures, so that they are there when they are shown. Whoever shows one that failed tries again. */
export const preloadImages = (sources: PreloadSource[]) => {
  for (const source of sources) waiting$.next(source)
}

/** Loads those that are waited for at once, and completes when each has come or failed. */
export const imagesLoaded = (sources: PreloadSource[]) => merge(...sources.map(load))
