import type { Observable } from 'rxjs'
import { createReducer, createSelectors, createState } from '@/core/framework'
import { persisted, type StorageKeys } from '@/core/storage'
import { signedOut$ } from '@/models/auth/auth-news'
import { keepBalanceCurrent } from './balance'

export enum BalanceError {
  Unknown = 'Unknown',
}

export interface BalanceState {
  /**
   * The newest known balance, or 0 if the balance is unknown. The selectors return undefined for an unknown balance.
   */
  balance: number
  /** Whether the server has sent the balance since launch. A stored balance may be outdated. */
  isKnown?: boolean
  /** The change of the balance by the newest server event, such as -1. After a fetch, this is 0. */
  change: number
  error?: string
}

interface BalanceModelOptions<State> {
  /** The prefix of the reducers' names. */
  name: string
  storageKey: StorageKeys
  initial: State
  getCurrentUserId: () => string
  apiGetBalance: (userId: string) => Observable<Partial<State>>
  fetchBalance: Parameters<typeof keepBalanceCurrent<Partial<State>>>[0]['fetchBalance']
}

/** The common part of the models of invites, superlikes and boosts. */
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
      /**
       * The balance to show on screens. Before the server has sent a balance, this is the stored one. A stored 0
       * becomes undefined, because 0 is also the default value.
       */
      balance: ({ balance, isKnown }) => (isKnown || balance > 0 ? balance : undefined),
      /** The balance for calculations. Undefined until the server has sent the balance after launch. */
      currentBalance: ({ balance, isKnown }) => (isKnown ? balance : undefined),
    }),
    update: updateAndStore,
    setError: reducers.setError,
    /** Sets the balance from a server event. A running fetch then can't replace this balance. */
    tell,
    running,
  }
}
