import { BehaviorSubject, defer, firstValueFrom, type Observable, retryWhen } from 'rxjs'
import { runAfterFirstScreen } from './first-screen'
import { retryUntilSuccess } from './retries'

/**
 * Loads a part of the code with a dynamic import. Repeats the import until it succeeds, because the network may fail.
 */
export const importWithRetries = <Code>(load: () => Promise<Code>) =>
  firstValueFrom(defer(load).pipe(retryWhen(retryUntilSuccess)))

export interface CodeLoader<Code> {
  /** Emits the loaded code, or undefined until it is loaded. */
  code$: Observable<Code | undefined>
  /** Loads the code. Further calls don't load it again. */
  load: () => Promise<void>
}

/**
 * Creates a loader for a part of the code, such as a screen. Call `load` to load the code, and subscribe to `code$` to
 * use it.
 */
export const createCodeLoader = <Code>(load: () => Promise<Code>): CodeLoader<Code> => {
  const code$ = new BehaviorSubject<Code | undefined>(undefined)
  let loading: Promise<void> | undefined
  return { code$, load: () => (loading ??= importWithRetries(load).then((code) => code$.next(code))) }
}

/**
 * Loads parts of the code before they are needed, one after another. Waits until the application is idle before each
 * part.
 */
export const preloadCodeWhenIdle = async (loads: Iterable<() => Promise<void>>) => {
  for (const load of loads) {
    await new Promise<void>((idle) => runAfterFirstScreen(idle))
    await load()
  }
}
