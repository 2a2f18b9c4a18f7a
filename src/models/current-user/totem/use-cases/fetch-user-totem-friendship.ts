import { type ActionOptions, createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../../current-user-deps'

export const { useCase: fetchUserTotemFriendshipUseCase, action: fetchUserTotemFriendshipAction } = createUseCase(
  'current-user.fetch-user-totem-friendship',
  latest(async (_: ActionOptions, { deps, label, request }: Work<CurrentUserDeps>) => {
    const friendship = await request(deps.apiGetUserTotemFriendship)
    const { totem } = deps.getState().user
    if (totem) deps.update(label, { totem: { ...totem, friendship: { ...totem.friendship, ...friendship } } })
    deps.persist()
  }),
)
