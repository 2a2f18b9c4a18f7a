import type { Observable } from 'rxjs'
import { type ActionOptions, type Reducer, startActions } from '@/core/framework'
import { type ActionWorkDeps, latest, type Work } from '@/core/work'

interface BalanceDeps<Balance> extends ActionWorkDeps {
  apiGetBalance: (userId: string) => Observable<Balance>
  setBalance: Reducer<Balance>
}

interface ReadingDeps<Balance> extends BalanceDeps<Balance> {
  timesTold: () => number
}

/** Asks for a balance. One that an event has told meanwhile is newer than the answer. */
export const createBalanceFetch = <Balance>() =>
  latest(async (_: ActionOptions | void, { deps, label, request }: Work<ReadingDeps<Balance>>) => {
    const told = deps.timesTold()
    const balance = await request(deps.apiGetBalance)
    if (deps.timesTold() === told) deps.setBalance(label, balance)
  })

interface BalanceOptions<Balance> extends BalanceDeps<Balance> {
  /** Its use case is `createBalanceFetch`. */
  fetchBalance: Parameters<typeof startActions<ReadingDeps<Balance>>>[1][string]
}

/** Keeps a balance of the signed-in user at its newest value, whether that was asked for or told by an event. */
export const keepBalanceCurrent = <Balance>({ fetchBalance, ...deps }: BalanceOptions<Balance>) => {
  let told = 0
  const running = startActions<ReadingDeps<Balance>>({ ...deps, timesTold: () => told }, { fetchBalance })
  /** For events. */
  const tell: Reducer<Balance> = (label, balance) => {
    told += 1
    deps.setBalance(label, balance)
  }
  return { running, tell }
}
