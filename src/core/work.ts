import { defaultIfEmpty, defer, from, Observable, type ObservableInput, retryWhen, Subject, Subscription } from 'rxjs'
import { type Action, type ActionOutcome, callFinalizeCallback, type RetryStrategy } from './framework'
import { runInBackground } from './run-in-background'

export interface ActionWorkDeps {
  /** Returns the signed-in user's id. Undefined if the data is the same for all users, such as a catalogue. */
  getCurrentUserId?: () => string
  onFailure: (label: string, error: unknown) => void
}

export interface Work<Deps> {
  deps: Deps
  /** The action's type. Pass it to the reducers, for the debug log. */
  label: string
  /**
   * Sends a request and resolves with the response. Never resolves if the work was abandoned or the user has signed
   * out. Don't await anything else, because such work would continue after a sign-out.
   */
  request: <T>(call: (me: string) => ObservableInput<T>, retry?: RetryStrategy) => Promise<T>
  /** Call this if the work has handled an error itself. The outcome of the work is then "failed", not "done". */
  hasFailed: () => void
}

/** Call `next` when the signed-in user changes. This ends the previous user's requests and streams at once. */
export const signedInUserChanged$ = new Subject<void>()

const userOf = (deps: ActionWorkDeps) => deps.getCurrentUserId?.() ?? ''

type Body<Payload, Deps> = (payload: Payload, work: Work<Deps>) => ObservableInput<unknown> | void

interface Queued {
  isInBackground: boolean
  begin: () => void
  abandon: () => void
  abandonIfOwnerLeft: () => void
}

/** The work of one dispatched action. The work belongs to the user who was signed in when the action was dispatched. */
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

  /**
   * Ends pending requests and streams if their user has signed out. Other work continues, because it may be the sign-in
   * or sign-out itself.
   */
  abandonIfOwnerLeft() {
    if (this.openRequests > 0 || this.isStream) this.goesOn()
  }

  /** Whether the work may continue. If its user has signed out, this ends the work. */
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

/** A group of jobs, with the oldest first. `order` decides what happens to a new job while another one is running. */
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

  /**
   * Begins the next queued job. This is a loop, because a recursion with thousands of jobs would overflow the stack.
   */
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

/** Creates a group of jobs (`Lane`) for each key. Without `keyOf`, all jobs are in the same group. */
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
          // Abandons the newest job first. Otherwise, each abandoned job would start the next one in the queue.
          for (const job of allJobs().reverse()) job.abandon()
        })
        return running
      })
  return Object.assign(withKey(), { withKey })
}

/**
 * Runs only the newest action, for example to fetch data. A new action abandons running work. A background action only
 * runs if no other work is running.
 */
export const latest = ordered('latest')
/** Handles actions one after another, for example deletions. */
export const inOrder = ordered('inOrder')
/** Handles all actions at the same time, for example uploads. */
export const sideBySide = ordered('sideBySide')
/** Ignores new actions while another one is running, so that a second press on a button doesn't pay twice. */
export const oneAtATime = ordered('oneAtATime')

/**
 * Applies `latest`, `inOrder` or `oneAtATime` to each key separately. For example, `perKey(({ userId }) => userId,
 * latest)` runs only the newest action for each person.
 */
export const perKey = <Payload, Deps>(keyOf: KeyOf<Payload, Deps>, { withKey }: typeof latest) => withKey(keyOf)
