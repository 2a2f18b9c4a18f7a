import type { Observable } from 'rxjs'
import { errorMessageOf } from '@/core/errors'
import { type ActionOptions, createReducer, createState, LoadState, type Reducer, startActions } from '@/core/framework'
import { Session } from '@/core/session'
import { persisted, type StorageKeys } from '@/core/storage'
import { type ActionWorkDeps, latest, type Work } from '@/core/work'

interface Progress {
  loadState: LoadState
  /** The newest error. Undefined after a successful fetch. */
  error?: string
}

export interface CatalogueDeps<Content> extends ActionWorkDeps {
  getState: () => Progress
  setLoadState: Reducer<LoadState>
  /** Replaces the given parts of the catalogue. */
  setConfig: Reducer<Partial<Content>>
}

/** Creates a use case that fetches a catalogue once per usage session. After an error, the loaded catalogue stays. */
export const createCatalogueFetch = <Content>(read: () => Observable<Partial<Content>>) =>
  latest(async (_: ActionOptions | void, { deps, label, request }: Work<CatalogueDeps<Content>>) => {
    if (deps.getState().loadState === LoadState.Fulfilled) return
    deps.setLoadState(label, LoadState.Pending)
    deps.setConfig(label, await request(read))
    deps.setLoadState(label, LoadState.Fulfilled)
  })

/** Creates a use case that fetches a part of a catalogue at each call. */
export const createPartialCatalogueFetch = <Content>(read: () => Observable<Partial<Content>>) =>
  latest(async (_: ActionOptions | void, { deps, label, request }: Work<CatalogueDeps<Content>>) => {
    deps.setConfig(label, await request(read))
  })

interface Catalogue<Content> {
  /** The prefix of the reducers' names. */
  name: string
  storageKey: StorageKeys
  /** The content to use until the server's content is fetched. */
  builtIn: Content
  actions: Parameters<typeof startActions<CatalogueDeps<Content>>>[1]
}

/**
 * Creates the state of a catalogue, and runs its actions. A sign-out keeps this state, because it has no personal data.
 */
export const createCatalogue = <Content extends object>({ name, storageKey, builtIn, actions }: Catalogue<Content>) => {
  type State = Content & Progress
  const { seed, storeToPersistence } = persisted<State>(storageKey)
  const unread = { loadState: LoadState.Initial }
  const { subject, stream, current } = createState<State>({ ...seed({ ...builtIn, ...unread }), ...unread })

  const setConfig = (state: State, content: Partial<Content>): State => ({ ...state, ...content, error: undefined })
  const setLoadState = (state: State, loadState: LoadState): State => ({ ...state, loadState })
  const setError = (state: State, error: string): State => ({ ...state, error, loadState: LoadState.Rejected })
  const reducers = {
    setConfig: createReducer(`${name}.set-${name}-config`, setConfig, subject),
    setLoadState: createReducer(`${name}.set-load-state`, setLoadState, subject),
    setError: createReducer(`${name}.set-error`, setError, subject),
  }

  const running = startActions<CatalogueDeps<Content>>(
    {
      getState: () => subject.value,
      setLoadState: reducers.setLoadState,
      setConfig: (label, content) => {
        reducers.setConfig(label, content)
        storeToPersistence(subject.value)
      },
      onFailure: (label, error) => reducers.setError(label, errorMessageOf(error)),
    },
    actions,
  )
  running.add(Session.begun$.subscribe(() => reducers.setLoadState('session', LoadState.Initial)))

  return { subject, stream, current, dispose: () => running.unsubscribe() }
}
