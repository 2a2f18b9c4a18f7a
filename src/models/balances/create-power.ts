import type { Observable } from 'rxjs'
import { createReducer, createSelectors, createState } from '@/core/framework'
import { persisted, type StorageKeys } from '@/core/storage'
import { signedOut$ } from '@/models/auth/auth-news'
import { keepBalanceCurrent } from './balance'

export enum BalanceError {
  Unknown = 'Unknown',
}

export interface BalanceState {
  /** 0 until it is known. Whoever reads it asks the selector. */
  balance: number
  /** Since the start: what was stored may have changed on another phone. */
  isKnown?: boolean
  /** By how much the last event has changed it; 0 after it was asked for. */
  change: number
  error?: string
}

interface BalanceModelOptions<State> {
  /** As in the names of its reducers. */
  name: string
  storageKey: StorageKeys
  initial: State
  getCurrentUserId: () => string
  apiGetBalance: (userId: string) => Observable<Partial<State>>
  fetchBalance: Parameters<typeof keepBalanceCurrent<Partial<State>>>[0]['fetchBalance']
}

/** What the models of invites, superlikes and spotlights are made of. */
export const createPower = <State extends BalanceState>({
  name,
  storageKey,
  initial,
  ...options
}: BalanceModelOptions<State>) => {
  const { seed, storeToPersistence, removeFromPersistence } = persisted<State>(storageKey)
  const { subject, stream, current } = createState<State>({ ...seed(initial), isKnown: false })

  const update = (state: State, told: Partial<State>): State => ({
    ...state,
    ...told,
    isKnown: state.isKnown || told.balance !== undefined,
    error: undefined,
  })
  const setError = (state: State, error: string): State => ({ ...state, error })
  const reducers = {
    update: createReducer(`${name}.update`, update, subject),
    setError: createReducer(`${name}.set-error`, setError, subject),
    reset: createReducer(`${name}.reset`, () => initial, subject),
  }
  const updateAndStore = (label: string, told: Partial<State>) => {
    reducers.update(label, told)
    storeToPersistence(subject.value)
  }

  const onFailure = (label: string) => reducers.setError(label, BalanceError.Unknown)
  const { running, tell } = keepBalanceCurrent<Partial<State>>({ ...options, setBalance: updateAndStore, onFailure })
  running.add(
    signedOut$.subscribe(() => {
      reducers.reset('auth.logout')
      removeFromPersistence()
    }),
  )

  return {
    subject,
    stream,
    current,
    selectors: createSelectors(subject, {
      /** To show. Nothing until it is known; of what was stored, none may be some by now. */
      balance: ({ balance, isKnown }) => (isKnown || balance > 0 ? balance : undefined),
      /** To count with. Nothing until it has been read or told since the start. */
      currentBalance: ({ balance, isKnown }) => (isKnown ? balance : undefined),
    }),
    update: updateAndStore,
    setError: reducers.setError,
    /** For events. */
    tell,
    running,
  }
}
