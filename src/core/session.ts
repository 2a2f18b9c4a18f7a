import { BehaviorSubject, concatMap, distinctUntilChanged, map, Observable, Subscription, skip, tap } from 'rxjs'
import { type ApplicationState, getApplicationState, onApplicationStateChange } from '@/platform/device/app-state'
import { randomUUID } from '@/platform/device/random-uuid'
import { load, StorageKeys, store } from './storage'

const LONGEST_BREAK = 30 * 60_000

const uuid$ = new BehaviorSubject('')
const session$ = new BehaviorSubject(1)
const active$ = new BehaviorSubject(false)

const applicationState$ = new Observable<ApplicationState>((subscriber) => {
  subscriber.next(getApplicationState())
  return onApplicationStateChange((state) => subscriber.next(state))
}).pipe(distinctUntilChanged())

const beginSession = () => {
  session$.next(session$.value + 1)
  store(StorageKeys.Session, session$.value)
  store(StorageKeys.SwipesCount, 0)
}

/** This installation, how often it was come back to, and whether it is on the screen now. */
export const Session = {
  disposeBag: new Subscription(),

  get uuid() {
    return uuid$.value
  },
  set uuid(uuid: string) {
    uuid$.next(uuid)
  },
  get session() {
    return session$.value
  },
  get active() {
    return active$.value
  },
  uuid$: uuid$.asObservable(),
  session$: session$.asObservable(),
  /** Somebody has come back after a long break. */
  begun$: session$.pipe(distinctUntilChanged(), skip(1)),
  active$: active$.asObservable(),

  /** Takes over what earlier starts have stored. To be called before anybody is told of this installation. */
  restore({ [StorageKeys.Uuid]: uuid, [StorageKeys.Session]: session }: Record<string, unknown>) {
    if (typeof session === 'number') session$.next(session)
    uuid$.next(typeof uuid === 'string' && uuid ? uuid : randomUUID())
    if (uuid$.value !== uuid) store(StorageKeys.Uuid, uuid$.value)
  },

  /** `trackAppOpen` is called each time the application comes to the foreground, before a new session is counted. */
  start({ trackAppOpen }: { trackAppOpen: () => void }) {
    const follow = async ({ state, now }: { state: ApplicationState; now: number }) => {
      if (state === 'active') {
        const lastTime = await load(StorageKeys.LastSessionTime)
        trackAppOpen()
        if (typeof lastTime === 'number' && now - lastTime > LONGEST_BREAK) beginSession()
      }
      store(StorageKeys.LastSessionTime, now)
    }

    const disposeBag = new Subscription()
    disposeBag.add(
      applicationState$
        .pipe(
          tap((state) => active$.next(state === 'active')),
          map((state) => ({ state, now: Date.now() })), // a phone may sleep before the change has its turn
          concatMap(follow),
        )
        .subscribe(),
    )
    Session.disposeBag = disposeBag
    return disposeBag
  },

  stop() {
    Session.disposeBag.unsubscribe()
  },
}
