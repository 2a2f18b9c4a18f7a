import { groupBy, map, mergeMap, type Observable } from 'rxjs'
import { serverEvents$, WsEventType } from '@/api/events'
import { RestError } from '@/api/rest'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { errorText, statusOf } from '@/core/errors'
import { type Action, createUseCase, outcomeOf } from '@/core/framework'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { makeSure } from '@/core/make-sure'
import { getServerDate } from '@/core/server-time'
import { parseDuration } from '@/core/utilities/duration'
import { inOrder, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../../current-user-deps'
import type { CurrentUserRecord } from '../../current-user-state'
import { fetchConsumablesAction } from './fetch-consumables'

interface Payload {
  id: string
  /** How long the treat stays active, such as "04:00:00". */
  activity: string
}

const log = (message: LoggerMessages, payload: object) =>
  Logger.log({ service: LoggerServices.ApplyConsumable, message, payload })

const withOneLess = (consumables: CurrentUserRecord['consumables'], id: string) => {
  const { [id]: treat, ...others } = consumables
  return treat && treat.count > 1 ? { ...consumables, [id]: { ...treat, count: treat.count - 1 } } : others
}

const endOf = (activity: string) => {
  const expiration = new Date(getServerDate() + parseDuration(activity)).toISOString()
  return expiration.replace(/\.\d+/, '')
}

const giveTreat = inOrder(async ({ id, activity }: Payload, work: Work<CurrentUserDeps>) => {
  const { deps, label, hasFailed } = work
  const count = () => deps.getState().user.consumables[id]?.count ?? 0
  const portions = () => deps.getState().user.activities.filter((active) => active.id === id).length
  const before = count()
  const portionsBefore = portions()
  try {
    const answer = await makeSure(work, {
      write: (me) => deps.apiPostConsumable(me, { id }).pipe(withNetworkTimeout()),
      confirmed$: serverEvents$(WsEventType.ConsumablesChanged).pipe(
        map(({ consumables = [] }) => consumables.some((treat) => treat.id === id && treat.count < before)),
      ),
      check: () => outcomeOf(fetchConsumablesAction, undefined).then(() => count() < before),
    })
    if (answer !== true && !answer?.response?.success) {
      log(LoggerMessages.ApplyConsumableUnsuccess, { response: JSON.stringify(answer?.response) })
      hasFailed()
      return fetchConsumablesAction()
    }
    const { consumables, activities } = deps.getState().user
    deps.update(label, {
      // If a server event or a fetch has already updated these values, they stay the same.
      consumables: count() === before ? withOneLess(consumables, id) : consumables,
      activities: portions() > portionsBefore ? activities : [...activities, { id, expiration: endOf(activity) }],
    })
  } catch (error) {
    const isRequest = error instanceof RestError
    log(isRequest ? LoggerMessages.ApplyConsumableError : LoggerMessages.ApplyConsumableUseCaseError, {
      errorStatus: statusOf(error),
      error: errorText(error),
    })
    throw error
  }
})

/**
 * Gives the totem a treat. Treats of the same kind are given one after another, so that each one is counted only once.
 */
export const { action: applyConsumableAction } = createUseCase(
  'current-user.use-case.apply-consumable',
  (action$: Observable<Action<Payload>>, deps: CurrentUserDeps) =>
    action$.pipe(
      groupBy(({ payload }) => payload.id),
      mergeMap((sameTreat$) => giveTreat(sameTreat$, deps)),
    ),
)
