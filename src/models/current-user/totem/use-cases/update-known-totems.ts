import { map } from 'rxjs'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { createUseCase } from '@/core/framework'
import { makeSure } from '@/core/make-sure'
import { retryForHalfMinute, stopRetriesWhenRefused } from '@/core/retries'
import { inOrder, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../../current-user-deps'

interface Payload {
  userId: string
  totemId: string
}

export const { action: updateKnownTotemsAction } = createUseCase(
  'current-user.update-known-totems',
  inOrder(async ({ userId, totemId }: Payload, work: Work<CurrentUserDeps>) => {
    const { deps, label } = work
    await makeSure(work, {
      write: () => deps.apiPostKnownTotem(userId, { totemId }).pipe(withNetworkTimeout()),
      check: () => deps.apiGetKnownTotems(userId).pipe(map((known) => known.includes(totemId))),
      retry: stopRetriesWhenRefused(retryForHalfMinute),
    })
    const held = deps.getState().knownTotems.totemIds ?? []
    deps.setKnownTotems(label, { totemIds: [totemId, ...held.filter((id) => id !== totemId)] })
    deps.persist()
  }),
)
