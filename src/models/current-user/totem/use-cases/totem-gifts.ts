import { type ActionOptions, createUseCase } from '@/core/framework'
import { latest, sideBySide, type Work } from '@/core/work'
import { announceTotemGifts } from '../../announcements'
import type { CurrentUserDeps } from '../../current-user-deps'

/** Fetches the gifts that the totem has brought and the user hasn't seen yet. */
export const { action: fetchUserTotemGiftsAction } = createUseCase(
  'current-user.fetch-user-totem-gifts',
  latest(async (_: ActionOptions | void, { deps, request }: Work<CurrentUserDeps>) => {
    const { rewards } = await request(deps.apiGetUserTotemGifts)
    announceTotemGifts(rewards)
  }),
)

/** Marks the gifts as seen on the server. If this fails, the next launch shows them again. */
export const { action: markTotemGiftsShownAction } = createUseCase(
  'current-user.mark-totem-gifts-shown',
  sideBySide(async (_: void, { deps, request }: Work<CurrentUserDeps>) => {
    await request(deps.apiPutTotemGiftsShown).catch(() => {})
  }),
)
