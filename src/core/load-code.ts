import { BehaviorSubject, defer, firstValueFrom, type Observable, retryWhen } from 'rxjs'
import { whenStarted } from './first-screen'
import { atNextGoodMoment } from './tries'

/** Browsers fetch a part of the application over the network. Without one it waits, in place of failing for good. */
export const loadCode = <Code>(load: () => Promise<Code>) =>
  firstValueFrom(defer(load).pipe(retryWhen(atNextGoodMoment)))

export interface LaterCode<Code> {
  /** Nothing until it has loaded. */
  code$: Observable<Code | undefined>
  /** Loads it once, however many ask. */
  load: () => Promise<void>
}

/** A part of the application that its users draw as soon as it is there. */
export const laterCode = <Code>(load: () => Promise<Code>): LaterCode<Code> => {
  const code$ = new BehaviorSubject<Code | undefined>(undefined)
  let loading: Promise<void> | undefined
  return { code$, load: () => (loading ??= loadCode(load).then((code) => code$.next(code))) }
}

/** Loads parts before somebody asks for them: one after the other, and only while nothing else has to be done. */
export const loadAhead = async (loads: Iterable<() => Promise<void>>) => {
  for (const load of loads) {
    await new Promise<void>((idle) => whenStarted(idle))
    await load()
  }
}
