import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { sideBySide, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../../current-user-deps'
import { refetchIfStateChanged } from '../../refetch-if-state-changed'

export const { action: fetchKnownTotemsAction } = createUseCase(
  'current-user.fetch-known-totems',
  sideBySide(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) => {
    const { deps, label } = work
    deps.setKnownTotems(label, { isLoading: true })
    const read = (me: string) => deps.apiGetKnownTotems(me).pipe(withNetworkTimeout())
    try {
      const totemIds = await refetchIfStateChanged(work, ({ knownTotems }) => knownTotems.totemIds, read)
      deps.setKnownTotems(label, { totemIds })
      deps.persist()
    } finally {
      deps.setKnownTotems(label, { isLoading: false })
    }
  }),
)
