import { defer, EMPTY, merge, mergeMap, onErrorResumeNextWith, Subject, timeout } from 'rxjs'
import { loadImage } from './load-image'

export type PreloadSource = string | { uri: string; headers?: Record<string, string> }

const AT_ONCE = 2
const PATIENCE = 10_000

/** One that never comes holds up nobody. */
const load = (source: PreloadSource) => {
  const { uri, headers } = typeof source === 'string' ? { uri: source } : source
  return defer(() => loadImage(uri, headers)).pipe(timeout(PATIENCE), onErrorResumeNextWith(EMPTY))
}

/** In their order and few at a time, so that what is on the screen comes first. */
const createQueue = () => {
  const waiting$ = new Subject<PreloadSource>()
  waiting$.pipe(mergeMap(load, AT_ONCE)).subscribe()
  return (sources: PreloadSource[]) => {
    for (const source of sources) waiting$.next(source)
  }
}

/** Loads pictures, so that they are there when they are shown. Whoever shows one that failed tries again. */
export const preloadImages = createQueue()

/** The same for what comes next on the screen: it doesn't wait for whole catalogues. */
export const preloadNextImages = createQueue()

/** Loads those that are waited for at once, and completes when each has come or failed. */
export const imagesLoaded = (sources: PreloadSource[]) => merge(...sources.map(load))
