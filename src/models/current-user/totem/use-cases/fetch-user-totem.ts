import { type ActionOptions, createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../../current-user-deps'

export const { useCase: fetchUserTotemUseCase, action: fetchUserTotemAction } = createUseCase(
  'current-user.fetch-user-totem',
  latest(async (_: ActionOptions, { deps, label, request }: Work<CurrentUserDeps>) => {
    const { id, skinId = null } = await request(deps.apiGetUserTotem)
    deps.update(label, { totem: id ? { ...deps.getState().user.totem, totemId: id, skinId } : null })
    deps.persist()
  }),
)
