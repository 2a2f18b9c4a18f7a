import { from, type Observable, takeUntil } from 'rxjs'
import { api } from '@/api/rest'
import { errorMessageOf } from '@/core/errors'
import {
  createReducer,
  createSelectors,
  createState,
  createUseCase,
  dispatcher,
  type Reducer,
  startActions,
} from '@/core/framework'
import { loadSecret, remove, removeSecret, StorageKeys, storeSecret } from '@/core/storage'
import { type ActionWorkDeps, latest, type Work } from '@/core/work'
import { signedOut$ } from '@/models/auth/auth-news'

export enum StreamingError {
  Unknown = 'Unknown',
}

interface StreamingState {
  jwt: string
  /** The newest error. Stays until the state is reset. */
  error?: string
}

const initialState: StreamingState = { jwt: '' }

const setJWT = (state: StreamingState, jwt: string): StreamingState => ({ ...state, jwt })
const setError = (state: StreamingState, { error }: { error: string }): StreamingState => ({ ...state, error })
const reset = () => initialState

interface StreamingApi {
  apiGetStreamingIdentity: (userId: string) => Observable<{ jwt: string }>
}

interface StreamingDeps extends StreamingApi, ActionWorkDeps {
  setJWT: Reducer<string>
  reset: Reducer<void>
}

const apiGetStreamingIdentity = (userId: string) => api.streaming(userId).identity.get$()

/** The token gives access to the device-token service, so it is kept in the secure storage. */
const storeToPersistence = (jwt: string) => storeSecret(StorageKeys.Streaming, jwt)
const removeFromPersistence = () => removeSecret(StorageKeys.Streaming)

const { action: getJWTAction } = createUseCase(
  'streaming.get-jwt',
  latest(async (_: void, { deps, label, request }: Work<StreamingDeps>) => {
    const { jwt } = await request(deps.apiGetStreamingIdentity)
    deps.setJWT(label, jwt)
    storeToPersistence(jwt)
  }),
)

const RESET = 'streaming.reset'

const { action: resetAction } = createUseCase(
  RESET,
  latest((_: void, { deps, label }: Work<StreamingDeps>) => {
    deps.reset(label)
    removeFromPersistence()
  }),
)

/** The streaming token, which authorizes the user's requests to the device-token service. */
export const createStreamingModel = (
  { getCurrentUserId }: { getCurrentUserId: () => string },
  streamingApi: StreamingApi = { apiGetStreamingIdentity },
) => {
  const { subject, stream, current } = createState(initialState)
  const reducers = {
    setJWT: createReducer('streaming.set-jwt', setJWT, subject),
    setError: createReducer('streaming.set-error', setError, subject),
    reset: createReducer('streaming.reset', reset, subject),
  }
  const onFailure = (label: string, error: unknown) =>
    reducers.setError(label, { error: errorMessageOf(error) || StreamingError.Unknown })
  const actions = { getJWT: getJWTAction, reset: resetAction }
  const running = startActions<StreamingDeps>({ ...streamingApi, ...reducers, getCurrentUserId, onFailure }, actions)

  running.add(signedOut$.subscribe(() => resetAction()))

  remove(StorageKeys.Streaming) // removes the token that older versions stored as plain text
  const restoring = from(loadSecret(StorageKeys.Streaming)).pipe(takeUntil(dispatcher.ofType(RESET)))
  running.add(
    restoring.subscribe((jwt) => {
      if (jwt && !subject.value.jwt) reducers.setJWT('streaming.restore', jwt)
    }),
  )

  return {
    store: { streaming: current, streaming$: stream },
    selectors: createSelectors(subject, { jwt: ({ jwt }) => jwt }),
    actions,
    dispose: () => running.unsubscribe(),
  }
}
