import { createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../current-user-deps'

export const forgetUser = (deps: CurrentUserDeps, label: string) => {
  deps.reset(label)
  deps.removeFromPersistence()
}

export const { action: resetAction } = createUseCase(
  'current-user.reset',
  latest((_: void, { deps, label }: Work<CurrentUserDeps>) => forgetUser(deps, label)),
)
