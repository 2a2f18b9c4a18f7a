import type { Observable } from 'rxjs'
import { errorMessageOf } from '@/core/errors'
import { type ActionOptions, createReducer, createState, LoadState, type Reducer, startActions } from '@/core/framework'
import { Session } from '@/core/session'
import { persisted, type StorageKeys } from '@/core/storage'
import { type ActionWorkDeps, latest, type Work } from '@/core/work'

interface Progress {
  loadState: LoadState
  /** The last failure. Stays until the catalogue has been read. */
  error?: string
}

export interface CatalogueDeps<Content> extends ActionWorkDeps {
  getState: () => Progress
  setLoadState: Reducer<LoadState>
  /** Parts that it leaves out stay as they are. */
  setConfig: Reducer<Partial<Content>>
}

/** Reads a catalogue once in a session. What is held stays until the answer has come, however that goes. */
export const createCatalogueFetch = <Content>(read: () => Observable<Partial<Content>>) =>
  latest(async (_: ActionOptions | void, { deps, label, request }: Work<CatalogueDeps<Content>>) => {
    if (deps.getState().loadState === LoadState.Fulfilled) return
    deps.setLoadState(label, LoadState.Pending)
    deps.setConfig(label, await request(read))
    deps.setLoadState(label, LoadState.Fulfilled)
  })

/** Reads a part of a catalogue, whenever it is asked. */
export const createPartialCatalogueFetch = <Content>(read: () => Observable<Partial<Content>>) =>
  latest(async (_: ActionOptions | void, { deps, label, request }: Work<CatalogueDeps<Content>>) => {
    deps.setConfig(label, await request(read))
  })

interface Catalogue<Content> {
  /** As in the names of its reducers. */
  name: string
  storageKey: StorageKeys
  /** What the application shows until it has read something better. */
  builtIn: Content
  actions: Parameters<typeof startActions<CatalogueDeps<Content>>>[1]
}

/** What a catalogue's model is made of. It belongs to nobody, so it stays when somebody signs out. */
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
