import { isObservable, type Observable } from 'rxjs'
import { _reducersStream, _useCasesStream, dispatch, dispatcher } from '../framework'
import { createStateDebugLogger, type DebugOptions } from './create-state-debug-logger'
import { createDebuggerPlugin } from './debugger-plugin'

/** Metro adds `hot` to each module during development, for hot reloading. */
declare const module: { hot?: { dispose: (callback: () => void) => void } } | undefined

const observedModels = [
  'auth',
  'badges',
  'benefits',
  'blockedUsers',
  'boostProfile',
  'constants',
  'contacts',
  'currentUser',
  'groupChats',
  'interestTags',
  'invites',
  'likes',
  'matches',
  'messages',
  'myLikes',
  'pronouns',
  'quiz',
  'registrationStep',
  'shop',
  'superlikes',
  'swipes',
  'streaming',
  'tasks',
  'totems',
  'users',
  'unity',
  'winks',
] as const

type Models = Partial<Record<(typeof observedModels)[number], { store: object }>>

export const stateDebugLogger = (streams: Record<string, Observable<unknown>>, options: DebugOptions) => {
  const logger = createStateDebugLogger(
    { action$: dispatcher, dispatch, reducer$: _reducersStream, useCase$: _useCasesStream, streams },
    options,
  )
  if (typeof module !== 'undefined') module.hot?.dispose(logger.terminate)
  return logger
}

/**
 * Shows all actions and the state changes of `observedModels` in the Redux DevTools. Call this once with the root
 * context, at the start of `AppServices`: earlier calls would create the models before the stored data is loaded.
 */
export const initializeStateDebugLogger = (context: Models) => {
  const streams: Record<string, Observable<unknown>> = {}
  for (const name of observedModels) {
    const state$ = Object.entries(context[name]?.store ?? {}).find(([key]) => key === `${name}$`)?.[1]
    if (isObservable(state$)) streams[name] = state$
  }
  return stateDebugLogger(streams, { createDebuggerPlugin })
}
