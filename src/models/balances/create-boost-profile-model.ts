import { map } from 'rxjs'
import { createServerEventListener, serverEvents$, WsEventType } from '@/api/events'
import { api } from '@/api/rest'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { UserTagType } from '@/core/enums'
import { isServerRefusal, statusOf } from '@/core/errors'
import { createUseCase, type Reducer, startActions } from '@/core/framework'
import { makeSure } from '@/core/make-sure'
import { getServerDate } from '@/core/server-time'
import { StorageKeys } from '@/core/storage'
import { parseDuration } from '@/core/utilities/duration'
import { type ActionWorkDeps, oneAtATime, type Work } from '@/core/work'
import { createBalanceFetch } from './balance'
import { type BalanceState, createPower } from './create-power'

const { Boost } = UserTagType

export enum BoostProfileError {
  Unknown = 'Unknown',
  AlreadyBoosted = 'AlreadyBoosted',
  PaymentRequired = 'PaymentRequired',
}

interface BoostProfileState extends BalanceState {
  /** How long a spotlight lasts, such as "1.00:00:00" for a day. A spotlight shows the user to more people. */
  ttl: string
  /** In ms. The time when the newest spotlight ends. 0 if the user hasn't activated a spotlight on this phone. */
  endTime: number
}

const { action: fetchBoostProfileBalanceAction } = createUseCase(
  'boost-profile.fetch-boost-profile-balance',
  createBalanceFetch<Partial<BoostProfileState>>(),
)

const apiGetBoostProfileBalance = (userId: string) =>
  api
    .user(userId)
    .owned.tags.get$()
    .pipe(
      map(({ ownedTags }) => ownedTags.find(({ Tag }) => Tag === Boost)),
      map((owned) => ({ balance: owned?.Count ?? 0, change: 0, ttl: owned?.Ttl ?? '' })),
    )

const activate = (work: Work<BoostProfileDeps>, ttl: string) =>
  makeSure(work, {
    write: (me) => api.user(me).owned.tags.put$({ tag: Boost, ttl }).pipe(withNetworkTimeout()),
    confirmed$: serverEvents$(WsEventType.UserTagSet).pipe(
      map((set) => set.tag === Boost && set['user-id'] === work.deps.getCurrentUserId?.() && !set['holder-id']),
    ),
    check: (me) =>
      api
        .user(me)
        .tags.get$()
        .pipe(map((tags) => tags?.includes(Boost))),
    isClear: isServerRefusal,
  })

interface BoostProfileDeps extends ActionWorkDeps {
  getState: () => BoostProfileState
  update: Reducer<Partial<BoostProfileState>>
}

const { action: activateBoostProfileAction } = createUseCase(
  'boost-profile.activate-boost-profile',
  oneAtATime(async (_: unknown, work: Work<BoostProfileDeps>) => {
    const { deps, label, hasFailed } = work
    const { ttl } = deps.getState()
    if (!ttl) {
      hasFailed()
      return fetchBoostProfileBalanceAction()
    }
    await activate(work, ttl)
    deps.update(label, { endTime: getServerDate() + parseDuration(ttl) })
  }),
)

const errorOf = (error: unknown) => {
  const status = statusOf(error)
  if (status === 409) return BoostProfileError.AlreadyBoosted
  return status === 400 ? BoostProfileError.PaymentRequired : BoostProfileError.Unknown
}

const onEvent = createServerEventListener('boost-profile')

/**
 * The user's spotlights: how many are left, and when the active one ends. A spotlight shows the user to more people.
 */
export const createBoostProfileModel = ({ getCurrentUserId }: { getCurrentUserId: () => string }) => {
  const { subject, current, stream, selectors, running, tell, update, setError } = createPower<BoostProfileState>({
    name: 'boost-profile',
    storageKey: StorageKeys.BoostProfile,
    initial: { balance: 0, change: 0, ttl: '', endTime: 0 },
    getCurrentUserId,
    apiGetBalance: apiGetBoostProfileBalance,
    fetchBalance: fetchBoostProfileBalanceAction,
  })
  const deps: BoostProfileDeps = {
    getCurrentUserId,
    getState: () => subject.value,
    update,
    onFailure: (label, error) => {
      setError(label, errorOf(error))
      // Fetches the balance, because the server may have activated the spotlight despite the error.
      fetchBoostProfileBalanceAction()
    },
  }
  running.add(startActions(deps, { activateBoostProfile: activateBoostProfileAction }))
  running.add(
    onEvent(WsEventType.OwnedTagsChanged, ({ balance, change, ttl, tag = Boost }, label) => {
      if (tag === Boost) tell(label, { balance, change, ...(ttl && { ttl }) })
    }),
  )

  return {
    store: { boostProfile: current, boostProfile$: stream },
    selectors,
    actions: {
      fetchBoostProfileBalance: fetchBoostProfileBalanceAction,
      activateBoostProfile: activateBoostProfileAction,
    },
    dispose: () => running.unsubscribe(),
  }
}
