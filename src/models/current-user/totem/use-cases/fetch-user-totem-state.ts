import type { TotemState } from '@/api/rest/records'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../../current-user-deps'
import { refetchIfStateChanged } from '../../refetch-if-state-changed'

export const fetchTotemNeeds = (work: Work<CurrentUserDeps>) =>
  refetchIfStateChanged(work, ({ user }) => user.totem?.state, work.deps.apiGetUserTotemState)

export const storeTotemNeeds = ({ deps, label }: Work<CurrentUserDeps>, state?: Partial<TotemState>) => {
  const { totem } = deps.getState().user
  if (!totem || !state) return
  deps.update(label, { totem: { ...totem, state } })
  deps.persist()
}

/** Fetches the current values of the totem's needs, such as its appetite. */
export const { action: fetchUserTotemStateAction } = createUseCase(
  'current-user.fetch-user-totem-state',
  latest(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) =>
    storeTotemNeeds(work, await fetchTotemNeeds(work)),
  ),
)
