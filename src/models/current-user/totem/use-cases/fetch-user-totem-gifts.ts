import { createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import { announceTotemGifts } from '../../announcements'
import type { CurrentUserDeps } from '../../current-user-deps'

/** Asks what the totem has brought while nobody was looking. */
export const { useCase: fetchUserTotemGiftsUseCase, action: fetchUserTotemGiftsAction } = createUseCase(
  'current-user.fetch-user-totem-gifts',
  latest(async (_: void, { deps, request }: Work<CurrentUserDeps>) => {
    const { rewards } = await request(deps.apiGetUserTotemGifts)
    announceTotemGifts(rewards)
  }),
)
