import { api } from '@/api/rest'
import { WinkType } from '@/core/enums'
import { errorMessageOf } from '@/core/errors'
import {
  createReducer,
  createSelectors,
  createState,
  createUseCase,
  type Reducer,
  startActions,
} from '@/core/framework'
import { type ActionWorkDeps, inOrder, perKey, type Work } from '@/core/work'
import { signedOut$ } from '@/models/auth/auth-news'

interface WinksState {
  /** The ids of people to whom the user has sent a wink since the launch. */
  winkedUsers: string[]
  /** The error of the newest failed wink. */
  error?: string
}

const initialState: WinksState = { winkedUsers: [] }

const addWinkedUser = ({ winkedUsers, ...state }: WinksState, userId: string): WinksState => ({
  ...state,
  winkedUsers: [...winkedUsers, userId],
})
const setError = (state: WinksState, { error }: { error: string }): WinksState => ({ ...state, error })
const reset = () => initialState

interface WinksDeps extends ActionWorkDeps {
  getState: () => WinksState
  addWinkedUser: Reducer<string>
}

interface Wink {
  attendeeId: string
  winkType: WinkType
}

const apiPostWink = (me: string, { attendeeId, winkType }: Wink) =>
  winkType === WinkType.ExamineUser
    ? api.user(me).actions.examined.post$({ user: attendeeId })
    : api.dialogs.winks(me, attendeeId, winkType).post$({ user: attendeeId })

const inOrderForEach = perKey(({ attendeeId }: Wink) => attendeeId, inOrder)

/** Sends a wink, unless `winkedUsers` already contains the person. */
const { action: winkUserAction } = createUseCase(
  'winks.wink-user',
  inOrderForEach(async (wink: Wink, { deps, label, request }: Work<WinksDeps>) => {
    if (deps.getState().winkedUsers.includes(wink.attendeeId)) return
    await request((me) => apiPostWink(me, wink))
    deps.addWinkedUser(label, wink.attendeeId)
  }),
)

/** The model of winks. A wink informs another person about an action of the user, such as a visit to the profile. */
export const createWinksModel = ({ getCurrentUserId }: { getCurrentUserId: () => string }) => {
  const { subject, stream, current } = createState(initialState)
  const reducers = {
    addWinkedUser: createReducer('winks.set-winked-users', addWinkedUser, subject),
    setError: createReducer('winks.set-error', setError, subject),
    reset: createReducer('winks.reset', reset, subject),
  }
  const deps: WinksDeps = {
    ...reducers,
    getCurrentUserId,
    getState: () => subject.value,
    onFailure: (label, error) => reducers.setError(label, { error: errorMessageOf(error) }),
  }
  const actions = { winkUser: winkUserAction }
  const running = startActions(deps, actions)
  running.add(signedOut$.subscribe(() => reducers.reset('auth.logout')))

  return {
    store: { winks: current, winks$: stream },
    selectors: createSelectors(subject, { winkedUsers: ({ winkedUsers }) => winkedUsers }),
    actions,
    dispose: () => running.unsubscribe(),
  }
}
