import { type ActionOptions, createUseCase } from '@/core/framework'
import { latest, sideBySide, type Work } from '@/core/work'
import { announceTotemGifts } from '../../announcements'
import type { CurrentUserDeps } from '../../current-user-deps'

/** Asks what the totem has brought while nobody was looking. */
export const { action: fetchUserTotemGiftsAction } = createUseCase(
  'current-user.fetch-user-totem-gifts',
  latest(async (_: ActionOptions | void, { deps, request }: Work<CurrentUserDeps>) => {
    const { rewards } = await request(deps.apiGetUserTotemGifts)
    announceTotemGifts(rewards)
  }),
)

/** Tells the back end that the user has seen them. If that fails, they are shown once more at the next start. */
export const { action: markTotemGiftsShownAction } = createUseCase(
  'current-user.mark-totem-gifts-shown',
  sideBySide(async (_: void, { deps, request }: Work<CurrentUserDeps>) => {
    await request(deps.apiPutTotemGiftsShown).catch(() => {})
  }),
)
