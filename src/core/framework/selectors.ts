import { type BehaviorSubject, Observable, type Subscriber } from 'rxjs'

type Reads<State> = Record<string, (state: State, id: string) => unknown>
type Options = { defaults: Record<string, unknown>; isEqual: (before: unknown, after: unknown) => boolean }

/** The value of now. What isn't known yet has its default, if it was given one. */
type Current<Value, Key, Defaults> = Key extends keyof Defaults ? NonNullable<Value> | Defaults[Key] : Value

/** A read that takes an id becomes a function of it, with one stream for each id. */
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

/** Works a value out once for each state, and gives the record of before as long as an equal one comes out. */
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
        if (value !== told) return // a listener has changed the state, and all have been told of that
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

/** One for each id: a screen that asks for it at each drawing gets the same stream. */
const keptById = <Kept>(make: (id: string) => Kept) => {
  const kept = new Map<string, Kept>()
  return (id: string) => {
    const known = kept.get(id) ?? make(id)
    kept.set(id, known)
    return known
  }
}

/**
 * Each value as it is now, and under its name with "$" as a stream that only tells of changes. All who ask get the
 * same record. A read with a second parameter is one for each id: `selectors.chatById$(userId)`.
 */
export const createSelectors = <
  State,
  R extends Reads<State>,
  Defaults extends { [Key in keyof R]?: unknown } = object,
>(
  subject: BehaviorSubject<State>,
  reads: R,
  /** `defaults`: what a value is while nothing is known of it. Its stream tells nothing instead. */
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
