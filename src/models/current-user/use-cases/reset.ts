import { createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../current-user-deps'

/** Removes the user's data from the state and from storage. */
export const { action: resetAction } = createUseCase(
  'current-user.reset',
  latest((_: void, { deps, label }: Work<CurrentUserDeps>) => {
    deps.reset(label)
    deps.removeFromPersistence()
  }),
)
