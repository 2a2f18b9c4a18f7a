import { statusOf } from '@/core/errors'
import {
  type ActionOptions,
  createReducer,
  createSelectors,
  createState,
  createUseCase,
  type Reducer,
  startActions,
} from '@/core/framework'
import { type ActionWorkDeps, sideBySide, type Work } from '@/core/work'
import { signedOut$ } from '@/models/auth/auth-news'
import { fetchUser, type UserProfile } from './users-api'

export enum UsersErrors {
  Unknown = 'Unknown',
}

/** The state of the newest fetch of a person. People who were never fetched have no status. */
export enum UserFetchStatus {
  Pending = 'Pending',
  Found = 'Found',
  /** The account was deleted, or has never existed. */
  Gone = 'Gone',
  Failed = 'Failed',
}

interface UsersState {
  users: Record<string, UserProfile>
  statuses: Record<string, UserFetchStatus>
  /** The newest error. Stays until the state is reset. */
  error?: UsersErrors
}

const initialState: UsersState = { users: {}, statuses: {} }

const setUser = (state: UsersState, user: UserProfile): UsersState => ({
  ...state,
  users: { ...state.users, [user.id]: user },
  statuses: { ...state.statuses, [user.id]: UserFetchStatus.Found },
})

const setStatus = (state: UsersState, { userId, status }: { userId: string; status: UserFetchStatus }): UsersState => ({
  ...state,
  statuses: { ...state.statuses, [userId]: status },
})

const setError = (state: UsersState, { error }: { error: UsersErrors }): UsersState => ({ ...state, error })
const reset = () => initialState

interface UsersDeps extends ActionWorkDeps {
  getState: () => UsersState
  setUser: Reducer<UserProfile>
  setStatus: Reducer<{ userId: string; status: UserFetchStatus }>
}

/** Fetches a profile. The loaded profile stays until the new one has arrived. */
const { action: fetchUserAction } = createUseCase(
  'users.fetch-user',
  sideBySide(async ({ userId }: { userId: string } & ActionOptions, { deps, label, request }: Work<UsersDeps>) => {
    deps.setStatus(label, { userId, status: UserFetchStatus.Pending })
    try {
      deps.setUser(label, await request(() => fetchUser(userId, deps.getState().users[userId])))
    } catch (error) {
      deps.setStatus(label, { userId, status: statusOf(error) === 404 ? UserFetchStatus.Gone : UserFetchStatus.Failed })
      throw error
    }
  }),
)

/** The profiles of other people that were fetched since the launch. */
export const createUsersModel = ({ getCurrentUserId }: { getCurrentUserId: () => string }) => {
  const { subject, stream, current } = createState(initialState)
  const reducers = {
    setUser: createReducer('users.set-user', setUser, subject),
    setStatus: createReducer('users.set-status', setStatus, subject),
    setError: createReducer('users.set-error', setError, subject),
    reset: createReducer('users.reset', reset, subject),
  }
  const deps: UsersDeps = {
    ...reducers,
    getCurrentUserId,
    getState: () => subject.value,
    onFailure: (label) => reducers.setError(label, { error: UsersErrors.Unknown }),
  }
  const actions = { fetchUser: fetchUserAction }
  const running = startActions(deps, actions)
  running.add(signedOut$.subscribe(() => reducers.reset('auth.logout')))

  return {
    store: { users: current, users$: stream },
    selectors: createSelectors(subject, {
      userById: ({ users }, userId) => users[userId],
      statusById: ({ statuses }, userId) => statuses[userId],
    }),
    actions,
    dispose: () => running.unsubscribe(),
  }
}
