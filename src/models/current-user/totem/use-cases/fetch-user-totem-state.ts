import { type ActionOptions, createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../../current-user-deps'
import { readUnchanged } from '../../read-unchanged'

/** Reads how full the need bars are. */
export const { action: fetchUserTotemStateAction } = createUseCase(
  'current-user.fetch-user-totem-state',
  latest(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) => {
    const { deps, label } = work
    const state = await readUnchanged(work, ({ user }) => user.totem?.state, deps.apiGetUserTotemState)
    const { totem } = deps.getState().user
    if (!totem || !state) return
    deps.update(label, { totem: { ...totem, state } })
    deps.persist()
  }),
)
