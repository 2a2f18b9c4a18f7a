import { BehaviorSubject, map, Subscription } from 'rxjs'
import { type ConnectionState, fetchConnectionState, onConnectionChange } from '@/platform/network/network'

const unknownConnection: ConnectionState = {
  type: 'unknown',
  isConnected: null,
  isInternetReachable: null,
  details: null,
}

const typeOf = ({ type }: ConnectionState) => type

const effectiveTypeOf = ({ details }: ConnectionState) => {
  const generation = details && 'cellularGeneration' in details ? details.cellularGeneration : undefined
  return typeof generation === 'string' ? generation : 'unknown'
}

const state$ = new BehaviorSubject(unknownConnection)

/** The state of the phone's network connection. After `stop`, this state stays the same until the next `start`. */
export const NetInfo = {
  disposeBag: new Subscription(),

  get connectionState() {
    return state$.value
  },
  get connectionType() {
    return typeOf(state$.value)
  },
  get effectiveConnectionType() {
    return effectiveTypeOf(state$.value)
  },
  connectionState$: state$.asObservable(),
  connectionType$: state$.pipe(map(typeOf)),
  effectiveConnectionType$: state$.pipe(map(effectiveTypeOf)),

  start() {
    const disposeBag = new Subscription()
    const publish = (state: ConnectionState) => {
      if (!disposeBag.closed) state$.next(state)
    }
    fetchConnectionState().then(publish, () => {}) // after a failure, the previous state stays
    disposeBag.add(onConnectionChange(publish))
    NetInfo.disposeBag = disposeBag
    return disposeBag
  },

  stop() {
    NetInfo.disposeBag.unsubscribe()
  },
}
