import { type BehaviorSubject, Observable, type Subscriber } from 'rxjs'

type Reads<State> = Record<string, (state: State, id: string) => unknown>
type Options = { defaults: Record<string, unknown>; isEqual: (before: unknown, after: unknown) => boolean }

/** The type of a selector's current value. If the selector has a default, the value is never null or undefined. */
type Current<Value, Key, Defaults> = Key extends keyof Defaults ? NonNullable<Value> | Defaults[Key] : Value

/** The type of a selector. If the selector needs an id, it is a function that takes the id. */
type ById<Read, Result> = Read extends (...args: infer Args) => unknown
  ? Args extends [unknown, unknown]
    ? (id: string) => Result
    : Result
  : never

type Selectors<R extends Reads<never>, Defaults> = {
  readonly [Key in keyof R]: ById<R[Key], Current<ReturnType<R[Key]>, Key, Defaults>>
} & {
  readonly [Key in keyof R & string as `${Key}$`]: ById<R[Key], Observable<ReturnType<R[Key]>>>
}

/**
 * Runs each selector at most once for each state. If the result equals the previous one, the selector's stream doesn't
 * emit.
 */
const createReader = <State>(subject: BehaviorSubject<State>, { isEqual }: Options) => {
  let version = 0
  const changed = new Set<() => void>()
  subject.subscribe(() => {
    version += 1
    for (const tell of changed) tell()
  })

  return (read: (state: State) => unknown) => {
    let readAt = -1
    let last: unknown
    let listeners: readonly Subscriber<unknown>[] = []
    let told: unknown

    const current = () => {
      if (readAt === version) return last
      const value = read(subject.value)
      readAt = version
      if (!isEqual(last, value)) last = value
      return last
    }
    const tell = () => {
      const value = current()
      if (value === told) return
      told = value
      for (const listener of listeners) {
        if (value !== told) return // a subscriber has changed the state, so all have the newer value
        listener.next(value)
      }
    }
    const value$ = new Observable<unknown>((listener) => {
      if (listeners.length > 0) tell()
      else told = current()
      listeners = [...listeners, listener]
      changed.add(tell)
      listener.next(told)
      return () => {
        listeners = listeners.filter((other) => other !== listener)
        if (listeners.length === 0) changed.delete(tell)
      }
    })
    return { current, value$ }
  }
}

/** Creates one selector for each id, so that a component gets the same stream at each render. */
const keptById = <Kept>(make: (id: string) => Kept) => {
  const kept = new Map<string, Kept>()
  return (id: string) => {
    const known = kept.get(id) ?? make(id)
    kept.set(id, known)
    return known
  }
}

/**
 * Creates a getter and a stream for each function in `reads`, such as `selectors.tags` and `selectors.tags$`. If the
 * function needs an id, the selector takes this id: `selectors.isContact$(userId)`.
 */
export const createSelectors = <
  State,
  R extends Reads<State>,
  Defaults extends { [Key in keyof R]?: unknown } = object,
>(
  subject: BehaviorSubject<State>,
  reads: R,
  /** `defaults`: the getters return these values instead of null or undefined. Streams don't use them. */
  { defaults, isEqual = Object.is }: { defaults?: Defaults; isEqual?: Options['isEqual'] } = {},
) => {
  const known: Partial<Record<string, unknown>> = defaults ?? {}
  const reader = createReader(subject, { defaults: known, isEqual })
  const selectors = {}
  for (const [name, read] of Object.entries(reads)) {
    const orDefault = (value: unknown) => ((value ?? undefined) === undefined && name in known ? known[name] : value)
    if (read.length > 1) {
      const byId = keptById((id) => reader((state) => read(state, id)))
      Object.assign(selectors, {
        [name]: (id: string) => orDefault(byId(id).current()),
        [`${name}$`]: (id: string) => byId(id).value$,
      })
      continue
    }
    const { current, value$ } = reader((state) => read(state, ''))
    Object.defineProperties(selectors, {
      [name]: { enumerable: true, get: () => orDefault(current()) },
      [`${name}$`]: { enumerable: true, value: value$ },
    })
  }
  return selectors as Selectors<R, Defaults>
}
