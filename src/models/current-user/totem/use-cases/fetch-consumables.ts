import { errorText } from '@/core/errors'
import { type ActionOptions, createUseCase, plainRetryStrategy } from '@/core/framework'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { latest, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../../current-user-deps'
import { refetchIfStateChanged } from '../../refetch-if-state-changed'

const log = (message: LoggerMessages, error: unknown, attempt?: number) =>
  Logger.log({
    service: LoggerServices.GetConsumables,
    message,
    payload: { attempt, error: errorText(error) },
  })

const retry = plainRetryStrategy({
  retryLogger: (error, attempt) => log(LoggerMessages.GetConsumablesRetryAttempt, error, attempt),
})

export const { action: fetchConsumablesAction } = createUseCase(
  'current-user.fetch-consumables',
  latest(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) => {
    const { deps, label } = work
    try {
      const answer = await refetchIfStateChanged(work, ({ user }) => user.consumables, deps.apiGetConsumables, retry)
      const consumables = Object.fromEntries(answer.consumables.map((treat) => [treat.id, treat]))
      deps.update(label, { consumables, areTreatsRead: true, activities: answer.activities ?? [] })
      deps.persist()
    } catch (error) {
      log(LoggerMessages.GetConsumablesError, error)
      throw error
    }
  }),
)
