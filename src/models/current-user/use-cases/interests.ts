import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../current-user-deps'
import { createOptimisticEditUseCase, refetchIfProfileEdited, retryStrategyForEdits } from './edits'

export const { action: fetchUserInterestsAction } = createUseCase(
  'current-user.fetch-user-interests',
  latest(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) => {
    const { deps, label } = work
    const read = (me: string) => deps.apiGetUserInterests(me).pipe(withNetworkTimeout<string[]>(Array.isArray))
    const interests = await refetchIfProfileEdited(work, read)
    deps.update(label, { interests: deps.getState().edits.interests ?? interests })
    deps.persist()
  }),
)

export const { action: updateInterestsAction } = createUseCase(
  'current-user.update-interests',
  createOptimisticEditUseCase(
    ({ interests }: { interests: string[] }) => ({ interests }),
    async ({ interests }, { deps, label, request }) => {
      if (!deps.getState().edits.interests) return
      await request((me) => deps.apiPutUserInterests(me, interests), retryStrategyForEdits)
      deps.settle(label, { interests })
      deps.persist()
    },
  ),
)
