import { map } from 'rxjs'
import { createServerEventListener, WsEventType } from '@/api/events'
import { api } from '@/api/rest'
import { UserPersonalTagType } from '@/core/enums'
import { createUseCase } from '@/core/framework'
import { StorageKeys } from '@/core/storage'
import { createBalanceFetch } from './balance'
import { type BalanceState, createPower } from './create-power'

const { Superlike } = UserPersonalTagType

const { action: fetchSuperlikesBalanceAction } = createUseCase(
  'superlikes.fetch-superlikes-balance',
  createBalanceFetch<Partial<BalanceState>>(),
)

const apiGetSuperlikesBalance = (userId: string) =>
  api
    .user(userId)
    .owned.tags.personal.get$()
    .pipe(map(({ ownedTags }) => ({ balance: ownedTags?.find(({ Tag }) => Tag === Superlike)?.Count ?? 0, change: 0 })))

const onEvent = createServerEventListener('superlikes')

export const createSuperlikesModel = ({ getCurrentUserId }: { getCurrentUserId: () => string }) => {
  const { current, stream, selectors, running, tell } = createPower<BalanceState>({
    name: 'superlikes',
    storageKey: StorageKeys.Superlikes,
    initial: { balance: 0, change: 0 },
    getCurrentUserId,
    apiGetBalance: apiGetSuperlikesBalance,
    fetchBalance: fetchSuperlikesBalanceAction,
  })
  running.add(
    onEvent(WsEventType.PersonalOwnedTagsChanged, ({ balance, change, tag = Superlike }, label) => {
      if (tag === Superlike) tell(label, { balance, change })
    }),
  )

  return {
    store: { superlikes: current, superlikes$: stream },
    selectors,
    actions: { fetchSuperlikesBalance: fetchSuperlikesBalanceAction },
    dispose: () => running.unsubscribe(),
  }
}
