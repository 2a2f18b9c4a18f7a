import { map } from 'rxjs'
import { createServerEventListener, WsEventType } from '@/api/events'
import { api } from '@/api/rest'
import { createUseCase } from '@/core/framework'
import { StorageKeys } from '@/core/storage'
import { createBalanceFetch } from './balance'
import { type BalanceState, createPower } from './create-power'

const { action: fetchInvitesBalanceAction } = createUseCase(
  'invites.fetch-invites-balance',
  createBalanceFetch<Partial<BalanceState>>(),
)

const apiGetInvitesBalance = (userId: string) =>
  api.dialogs.tariffication
    .invites(userId)
    .get$()
    .pipe(map(({ invites }) => ({ balance: invites, change: 0 })))

const onEvent = createServerEventListener('invites')

/** The number of invites that the user has left. With an invite, the user can write to a person without a match. */
export const createInvitesModel = ({ getCurrentUserId }: { getCurrentUserId: () => string }) => {
  const { current, stream, selectors, running, tell } = createPower<BalanceState>({
    name: 'invites',
    storageKey: StorageKeys.Invites,
    initial: { balance: 0, change: 0 },
    getCurrentUserId,
    apiGetBalance: apiGetInvitesBalance,
    fetchBalance: fetchInvitesBalanceAction,
  })
  running.add(onEvent(WsEventType.InvitesChanged, ({ balance, change }, label) => tell(label, { balance, change })))

  return {
    store: { invites: current, invites$: stream },
    selectors,
    actions: { fetchInvitesBalance: fetchInvitesBalanceAction },
    dispose: () => running.unsubscribe(),
  }
}
