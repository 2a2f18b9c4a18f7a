import type { Observable } from 'rxjs'
import { type ActionOptions, type Reducer, startActions } from '@/core/framework'
import { type ActionWorkDeps, latest, type Work } from '@/core/work'

interface BalanceDeps<Balance> extends ActionWorkDeps {
  apiGetBalance: (userId: string) => Observable<Balance>
  setBalance: Reducer<Balance>
}

interface ReadingDeps<Balance> extends BalanceDeps<Balance> {
  /** Returns how many server events have changed this balance so far. */
  timesTold: () => number
}

/**
 * Creates a use case that fetches a balance. If a server event brings a newer balance meanwhile, the response is
 * ignored.
 */
export const createBalanceFetch = <Balance>() =>
  latest(async (_: ActionOptions | void, { deps, label, request }: Work<ReadingDeps<Balance>>) => {
    const told = deps.timesTold()
    const balance = await request(deps.apiGetBalance)
    if (deps.timesTold() === told) deps.setBalance(label, balance)
  })

interface BalanceOptions<Balance> extends BalanceDeps<Balance> {
  /** The action that fetches the balance. Create its use case with `createBalanceFetch`. */
  fetchBalance: Parameters<typeof startActions<ReadingDeps<Balance>>>[1][string]
}

/** Keeps a balance of the signed-in user up to date, from responses and from server events. */
export const keepBalanceCurrent = <Balance>({ fetchBalance, ...deps }: BalanceOptions<Balance>) => {
  let told = 0
  const running = startActions<ReadingDeps<Balance>>({ ...deps, timesTold: () => told }, { fetchBalance })
  /** Sets the balance from a server event. A running fetch then can't replace this balance. */
  const tell: Reducer<Balance> = (label, balance) => {
    told += 1
    deps.setBalance(label, balance)
  }
  return { running, tell }
}
