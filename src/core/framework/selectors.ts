import { type BehaviorSubject, distinctUntilChanged, map, type Observable } from 'rxjs'

type Reads<State> = Record<string, (state: State) => unknown>

type Current<R, Key extends keyof R, Defaults> = R[Key] extends (state: never) => infer Value
  ? Key extends keyof Defaults
    ? NonNullable<Value> | Defaults[Key]
    : Value
  : never

type Selectors<R, Defaults> = { readonly [Key in keyof R]: Current<R, Key, Defaults> } & {
  readonly [Key in keyof R & string as `${Key}$`]: Observable<Current<R, Key, object>>
}

interface Options<Defaults> {
  /** What a value is as long as nothing is known of it. Its stream says so by telling nothing instead. */
  defaults?: Defaults
  isEqual?: (before: unknown, after: unknown) => boolean
}

/** Each value as it is now, and under its name with "$" as a stream that only tells of changes. */
export const createSelectors = <
  State,
  R extends Reads<State>,
  Defaults extends { [Key in keyof R]?: unknown } = object,
>(
  subject: BehaviorSubject<State>,
  reads: R,
  { defaults, isEqual }: Options<Defaults> = {},
) => {
  const known: Partial<Record<string, unknown>> = defaults ?? {}
  const selectors = {}
  for (const [name, read] of Object.entries(reads)) {
    const value$ = subject.pipe(map(read), distinctUntilChanged(isEqual))
    Object.defineProperties(selectors, {
      [name]: {
        enumerable: true,
        get: () => {
          const value = read(subject.value)
          return (value === undefined || value === null) && name in known ? known[name] : value
        },
      },
      [`${name}$`]: { enumerable: true, value: value$ },
    })
  }
  return selectors as Selectors<R, Defaults>
}
