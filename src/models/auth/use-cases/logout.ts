import { createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import type { AuthDeps } from '../auth-reducers'
import { signOut } from '../session'

export const { action: logoutAction } = createUseCase(
  'auth.logout',
  latest((_: void, { deps, label }: Work<AuthDeps>) => signOut(deps, label)),
)

export const { action: resetAction } = createUseCase(
  'auth.reset',
  latest((_: void, { deps, label }: Work<AuthDeps>) => deps.reset(label)),
)
