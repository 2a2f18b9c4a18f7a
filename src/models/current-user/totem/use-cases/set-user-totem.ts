import type { TotemType } from '@/core/enums'
import { createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../../current-user-deps'

export const { action: setUserTotemAction } = createUseCase(
  'current-user.set-user-totem',
  latest(({ totemId }: { totemId: TotemType }, { deps, label }: Work<CurrentUserDeps>) => {
    deps.update(label, { totem: { totemId, skinId: null } })
    deps.persist()
  }),
)
