import { forkJoin } from 'rxjs'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { Logger, LoggerServices, UndefinedMessages } from '@/core/logger'
import { latest, type Work } from '@/core/work'
import { totemLookOf } from '@/models/people/totem-look'
import { preloadImages } from '@/platform/pictures/preload-images'
import type { CurrentUserDeps } from '../../current-user-deps'
import { readUnchanged } from '../../read-unchanged'
import { hearLook } from '../look'
import { fetchUserTotemFriendshipAction } from './fetch-user-totem-friendship'

/** Reads the totem with its needs. Null stands for a user who has none. */
export const { action: fetchUserTotemAction } = createUseCase(
  'current-user.fetch-user-totem',
  latest(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) => {
    const { deps, label } = work
    const read = (me: string) => forkJoin([deps.apiGetUserTotem(me), deps.apiGetUserTotemState(me)])
    const [answer, state] = await readUnchanged(work, ({ user }) => user.totem, read)
    if (!answer?.id) {
      deps.update(label, { totem: null })
      deps.persist()
      return
    }

    const { id: totemId, image, availableSkins } = answer
    const held = deps.getState().user.totem ?? { totemId, skinId: null }
    deps.update(label, { totem: { ...hearLook(held, totemLookOf(answer)), totemId, ...(state && { state }) } })
    deps.persist()
    if (!held.friendship) fetchUserTotemFriendshipAction()

    if (availableSkins)
      preloadImages([image, ...availableSkins.map((skin) => skin.image)].filter((uri) => uri !== undefined))
    else Logger.log({ service: LoggerServices.UndefinedValue, message: UndefinedMessages.TotemSkins })
  }),
)
