import { catchError, of, throwError } from 'rxjs'
import { api } from '@/api/rest'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { UserTagType } from '@/core/enums'
import { errorMessageOf, statusOf } from '@/core/errors'
import {
  type ActionOptions,
  createReducer,
  createSelectors,
  createState,
  createUseCase,
  type Reducer,
  startActions,
} from '@/core/framework'
import { makeSure } from '@/core/make-sure'
import { persisted, StorageKeys } from '@/core/storage'
import { type ActionWorkDeps, latest, type Work } from '@/core/work'
import { signedOut$ } from '@/models/auth/auth-news'
import { runCallsInOrderPerPerson } from '../people/run-calls-per-person'

interface BlockedUsersState {
  /** The ids of the blocked people, newest first. */
  blockedUsers: string[]
  /** The error of the newest attempt to block a person. */
  error?: string
}

const initialState: BlockedUsersState = { blockedUsers: [] }

const addBlockedUser = ({ blockedUsers }: BlockedUsersState, userId: string): BlockedUsersState => ({
  blockedUsers: [userId, ...blockedUsers.filter((other) => other !== userId)],
})
const setError = (state: BlockedUsersState, { error }: { error: string }): BlockedUsersState => ({ ...state, error })
const reset = () => initialState

interface BlockedUsersDeps extends ActionWorkDeps {
  getState: () => BlockedUsersState
  addBlockedUser: Reducer<string>
  reset: Reducer<void>
}

const { seed, storeToPersistence, removeFromPersistence } = persisted<BlockedUsersState>(StorageKeys.BlockedUsers)

const isBlockedAlready = (error: unknown) => statusOf(error) === 409

const apiBlockUser = (me: string, userId: string) =>
  api
    .user(me)
    .targeted(userId)
    .tags.post$({ tag: UserTagType.Blocked })
    .pipe(
      withNetworkTimeout(),
      catchError((error) => (isBlockedAlready(error) ? of(true) : throwError(() => error))),
    )

const { action: blockUserAction } = createUseCase(
  'blocked-users.block-user',
  runCallsInOrderPerPerson(async ({ userId }: { userId: string } & ActionOptions, work: Work<BlockedUsersDeps>) => {
    const { deps, label } = work
    const block = (me: string) => apiBlockUser(me, userId)
    // If the response is late or lost, sends the request again. The request also succeeds if the person is already
    // blocked.
    await makeSure(work, { write: block, check: block })
    deps.addBlockedUser(label, userId)
    storeToPersistence(deps.getState())
  }),
)

const { action: resetAction } = createUseCase(
  'blocked-users.reset',
  latest((_: void, { deps, label }: Work<BlockedUsersDeps>) => {
    deps.reset(label)
    removeFromPersistence()
  }),
)

/** The people whom the user has blocked on this phone. The server doesn't list them. */
export const createBlockedUsersModel = ({ getCurrentUserId }: { getCurrentUserId: () => string }) => {
  const { subject, stream, current } = createState(seed(initialState))
  const reducers = {
    addBlockedUser: createReducer('blocked-users.add-blocked-user', addBlockedUser, subject),
    setError: createReducer('blocked-users.set-error', setError, subject),
    reset: createReducer('blocked-users.reset', reset, subject),
  }
  const deps: BlockedUsersDeps = {
    ...reducers,
    getCurrentUserId,
    getState: () => subject.value,
    onFailure: (label, error) => reducers.setError(label, { error: errorMessageOf(error) }),
  }
  const actions = { blockUser: blockUserAction, reset: resetAction }
  const running = startActions(deps, actions)
  running.add(signedOut$.subscribe(() => resetAction()))

  return {
    store: { blockedUsers: current, blockedUsers$: stream },
    selectors: createSelectors(subject, { blockedUsers: ({ blockedUsers }) => blockedUsers }),
    actions,
    dispose: () => running.unsubscribe(),
  }
}
