import { BehaviorSubject, concatMap, distinctUntilChanged, map, Observable, Subscription, skip, tap } from 'rxjs'
import { type ApplicationState, getApplicationState, onApplicationStateChange } from '@/platform/device/app-state'
import { randomUUID } from '@/platform/device/random-uuid'
import { load, StorageKeys, store } from './storage'

/** In ms. After a longer break, a new usage session begins. */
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

/**
 * The installation's id, the number of its usage sessions, and whether the application is in the foreground. A sign-out
 * removes the id and the number from storage, so the next launch creates a new id.
 */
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
  /** Emits when a new usage session begins. This happens when the user comes back after a long break. */
  begun$: session$.pipe(distinctUntilChanged(), skip(1)),
  active$: active$.asObservable(),

  /** Restores the installation's id and the number of usage sessions. Call this before the id is used. */
  restore({ [StorageKeys.Uuid]: uuid, [StorageKeys.Session]: session }: Record<string, unknown>) {
    if (typeof session === 'number') session$.next(session)
    uuid$.next(typeof uuid === 'string' && uuid ? uuid : randomUUID())
    if (uuid$.value !== uuid) store(StorageKeys.Uuid, uuid$.value)
  },

  /**
   * Calls `trackAppOpen` each time the application comes to the foreground. If a new usage session is due, it begins
   * after this call.
   */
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
          // Adds the current time here, because the phone may sleep before `follow` runs.
          map((state) => ({ state, now: Date.now() })),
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
