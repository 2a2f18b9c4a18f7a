import { createUseCase } from '@/core/framework'
import { inOrder, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../../current-user-deps'

interface Payload {
  userId: string
  totemId: string
}

export const { action: updateKnownTotemsAction } = createUseCase(
  'current-user.update-known-totems',
  inOrder(async ({ userId, totemId }: Payload, { deps, label, request }: Work<CurrentUserDeps>) => {
    await request(() => deps.apiPostKnownTotem(userId, { totemId }))
    const held = deps.getState().knownTotems.totemIds ?? []
    deps.setKnownTotems(label, { totemIds: [totemId, ...held.filter((id) => id !== totemId)] })
    deps.persist()
  }),
)
