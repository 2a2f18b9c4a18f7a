import { type ActionOptions, createUseCase } from '@/core/framework'
import { Logger, LoggerServices, UndefinedMessages } from '@/core/logger'
import { latest, type Work } from '@/core/work'
import { getTotemLook } from '@/models/people/totem-look'
import { preloadImages } from '@/platform/pictures/preload-images'
import type { CurrentUserDeps } from '../../current-user-deps'
import { refetchIfStateChanged } from '../../refetch-if-state-changed'
import { mergeServerLook } from '../look'
import { fetchUserTotemFriendshipAction } from './fetch-user-totem-friendship'
import { fetchTotemNeeds, storeTotemNeeds } from './fetch-user-totem-state'

/** Fetches the totem and its needs, such as its appetite. Sets the totem to null if the user has none. */
export const { action: fetchUserTotemAction } = createUseCase(
  'current-user.fetch-user-totem',
  latest(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) => {
    const { deps, label } = work
    const needs = fetchTotemNeeds(work)
    needs.catch(() => {}) // avoids an unhandled rejection before the `await` below
    const answer = await refetchIfStateChanged(work, ({ user }) => user.totem, deps.apiGetUserTotem)
    if (!answer?.id) {
      deps.update(label, { totem: null })
      deps.persist()
      return
    }

    const { id: totemId, image, availableSkins } = answer
    const held = deps.getState().user.totem ?? { totemId, skinId: null }
    deps.update(label, { totem: { ...mergeServerLook(held, getTotemLook(answer)), totemId } })
    deps.persist()
    if (!held.friendship) fetchUserTotemFriendshipAction()

    if (availableSkins)
      preloadImages([image, ...availableSkins.map((skin) => skin.image)].filter((uri) => uri !== undefined))
    else Logger.log({ service: LoggerServices.UndefinedValue, message: UndefinedMessages.TotemSkins })
    storeTotemNeeds(work, await needs)
  }),
)
