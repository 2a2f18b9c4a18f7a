import { BehaviorSubject, defer, firstValueFrom, type Observable, retryWhen } from 'rxjs'
import { runAfterFirstScreen } from './first-screen'
import { retryUntilSuccess } from './retries'

/** Browsers fetch a part of the application over the network. Without one it waits, in place of failing for good. */
export const importWithRetries = <Code>(load: () => Promise<Code>) =>
  firstValueFrom(defer(load).pipe(retryWhen(retryUntilSuccess)))

export interface CodeLoader<Code> {
  /** Nothing until it has loaded. */
  code$: Observable<Code | undefined>
  /** Loads it once, however many ask. */
  load: () => Promise<void>
}

/** A part of the application that its users draw as soon as it is there. */
export const createCodeLoader = <Code>(load: () => Promise<Code>): CodeLoader<Code> => {
  const code$ = new BehaviorSubject<Code | undefined>(undefined)
  let loading: Promise<void> | undefined
  return { code$, load: () => (loading ??= importWithRetries(load).then((code) => code$.next(code))) }
}

/** Loads parts before somebody asks for them: one after the other, and only while nothing else has to be done. */
export const preloadCodeWhenIdle = async (loads: Iterable<() => Promise<void>>) => {
  for (const load of loads) {
    await new Promise<void>((idle) => runAfterFirstScreen(idle))
    await load()
  }
}
