import { defaultIfEmpty, defer, from, Observable, type ObservableInput, retryWhen, Subject, Subscription } from 'rxjs'
import { type Action, type ActionOutcome, callFinalizeCallback, type RetryStrategy } from './framework'
import { runInBackground } from './run-in-background'

export interface ActionWorkDeps {
  /** Left out by catalogues, which have no owner. */
  getCurrentUserId?: () => string
  onFailure: (label: string, error: unknown) => void
}

export interface Work<Deps> {
  deps: Deps
  /** The action's type; labels the reducer calls. */
  label: string
  /**
   * Waits for an answer. Never resolves for work that was abandoned or whose user has left. After any other `await` the
   * work goes on, into the state of whoever signs in next.
   */
  request: <T>(call: (me: string) => ObservableInput<T>, retry?: RetryStrategy) => Promise<T>
  /** For work that deals with its failure itself: whoever waits for it still learns of it. */
  hasFailed: () => void
}

/** Whoever changes the signed-in user says so here, and the work of the last one ends at once. */
export const signedInUserChanged$ = new Subject<void>()

const userOf = (deps: ActionWorkDeps) => deps.getCurrentUserId?.() ?? ''

type Body<Payload, Deps> = (payload: Payload, work: Work<Deps>) => ObservableInput<unknown> | void

interface Queued {
  isInBackground: boolean
  begin: () => void
  abandon: () => void
  abandonIfOwnerLeft: () => void
}

/**
 * One action's work. It belongs to the user who asked for it, also when it has to queue. A class, because there is one
 * for each action: what its body doesn't ask for isn't made.
 */
class Job<Payload, Deps extends ActionWorkDeps> implements Work<Deps>, Queued {
  readonly label: string
  readonly isInBackground: boolean
  private readonly me: string
  private outcome: ActionOutcome = 'done'
  private isOver = false
  private isStream = false
  private openRequests = 0
  private waiting?: Subscription

  constructor(
    private readonly body: Body<Payload, Deps>,
    private readonly action: Action<Payload>,
    readonly deps: Deps,
    private readonly lane: Lane,
  ) {
    this.label = action.type
    this.isInBackground = action.isInBackground ?? false
    this.me = userOf(deps)
  }

  get request() {
    return <T>(call: (me: string) => ObservableInput<T>, retry?: RetryStrategy) =>
      new Promise<T>((resolve, reject) => {
        if (!this.goesOn()) return
        let isOpen = true
        this.openRequests += 1
        const answered =
          <V>(tell: (value: V) => void) =>
          (value: V) => {
            if (isOpen) this.openRequests -= 1
            isOpen = false
            if (this.goesOn()) tell(value)
          }
        const called$ = defer(() => call(this.me))
        const answer$ = (this.isInBackground ? runInBackground(called$) : called$).pipe(defaultIfEmpty(undefined as T))
        const tried$ = retry ? answer$.pipe(retryWhen(retry)) : answer$
        this.waitFor(tried$.subscribe({ next: answered(resolve), error: answered(reject) }))
      })
  }

  get hasFailed() {
    return () => {
      this.outcome = 'failed'
    }
  }

  begin() {
    if (!this.goesOn()) return
    try {
      const result = this.body(this.action.payload, this)
      if (!result) return this.end(this.outcome)
      this.isStream = !(result instanceof Promise)
      const error = (reason: unknown) => this.fail(reason)
      this.waitFor(from(result).subscribe({ error, complete: () => this.end(this.outcome) }))
    } catch (error) {
      this.fail(error)
    }
  }

  abandon() {
    this.end('abandoned')
  }

  /** Work that waits for nothing is the one that signs in or out: it goes on to its end. */
  abandonIfOwnerLeft() {
    if (this.openRequests > 0 || this.isStream) this.goesOn()
  }

  /** Whether it still counts; ends it when its user has left. */
  private goesOn() {
    if (!this.isOver && userOf(this.deps) !== this.me) this.abandon()
    return !this.isOver
  }

  private waitFor(subscription: Subscription) {
    if (this.isOver) return subscription.unsubscribe()
    this.waiting ??= new Subscription()
    this.waiting.add(subscription)
  }

  private fail(error: unknown) {
    if (!this.goesOn()) return
    try {
      this.deps.onFailure(this.label, error)
    } finally {
      this.end('failed')
    }
  }

  private end(outcome: ActionOutcome) {
    if (this.isOver) return
    this.isOver = true
    this.waiting?.unsubscribe()
    this.lane.leave(this)
    callFinalizeCallback(this.action.payload)
    this.action.onEnd?.(outcome)
  }
}

type Order = 'latest' | 'inOrder' | 'sideBySide' | 'oneAtATime'

/** Work that has to mind each other, the oldest first. */
class Lane {
  readonly jobs = new Set<Queued>()
  private begun?: Queued
  private isBeginning = false

  constructor(
    private readonly order: Order,
    private readonly onEmpty?: () => void,
  ) {}

  take(job: Queued) {
    const givesWay = this.order === 'oneAtATime' || (this.order === 'latest' && job.isInBackground)
    if (givesWay && this.jobs.size > 0) return job.abandon()
    this.jobs.add(job)
    if (this.order === 'latest') for (const older of this.jobs) if (older !== job) older.abandon()
    if (this.order === 'inOrder') this.beginNext()
    else job.begin()
  }

  leave(job: Queued) {
    this.jobs.delete(job)
    if (this.order === 'inOrder') this.beginNext()
    if (this.jobs.size === 0) this.onEmpty?.()
  }

  /** A loop, because a long queue may end at once. */
  private beginNext() {
    if (this.isBeginning) return
    this.isBeginning = true
    for (let [next] = this.jobs; next && next !== this.begun; [next] = this.jobs) {
      this.begun = next
      next.begin()
    }
    this.isBeginning = false
  }
}

type Key = string | number
type KeyOf<Payload, Deps> = (payload: Payload, deps: Deps) => Key

/** A lane for each key; one for all where there are no keys. */
const createLanes = <Payload, Deps>(order: Order, deps: Deps, keyOf?: KeyOf<Payload, Deps>) => {
  const shared = new Lane(order)
  const byKey = new Map<Key, Lane>()
  const laneOf = (payload: Payload) => {
    if (!keyOf) return shared
    const key = keyOf(payload, deps)
    const lane = byKey.get(key) ?? new Lane(order, () => byKey.delete(key))
    byKey.set(key, lane)
    return lane
  }
  const allJobs = () => [shared, ...byKey.values()].flatMap(({ jobs }) => [...jobs])
  return { laneOf, allJobs }
}

const ordered = (order: Order) => {
  const withKey =
    <Shared, Known>(keyOf?: KeyOf<Shared, Known>) =>
    <Payload extends Shared, Deps extends ActionWorkDeps & Known>(body: Body<Payload, Deps>) =>
    (action$: Observable<Action<Payload>>, deps: Deps) =>
      new Observable<never>(() => {
        const { laneOf, allJobs } = createLanes(order, deps, keyOf)
        const running = signedInUserChanged$.subscribe(() => {
          for (const job of allJobs()) job.abandonIfOwnerLeft()
        })
        running.add(
          action$.subscribe((action) => {
            const lane = laneOf(action.payload)
            lane.take(new Job(body, action, deps, lane))
          }),
        )
        running.add(() => {
          for (const job of allJobs().reverse()) job.abandon() // the last first, so that none of a queue begins
        })
        return running
      })
  return Object.assign(withKey(), { withKey })
}

/** A newer action abandons the older one's work, unless nobody waits for the newer one: reads. */
export const latest = ordered('latest')
/** One after another: pages, deletions. */
export const inOrder = ordered('inOrder')
/** Independent of each other: uploads. */
export const sideBySide = ordered('sideBySide')
/** What comes while one is at work is abandoned, such as a second press: payments. */
export const oneAtATime = ordered('oneAtATime')

/** The order holds among those with the same key, such as one person or one chat: `perKey(({ userId }) => userId, latest)`. */
export const perKey = <Payload, Deps>(keyOf: KeyOf<Payload, Deps>, { withKey }: typeof latest) => withKey(keyOf)
