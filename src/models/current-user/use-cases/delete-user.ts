import { type ActionOptions, createUseCase } from '@/core/framework'
import { inOrder, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../current-user-deps'
import { forgetUser } from './reset'

/** Deletes the account, and only when it is gone signs out. Until then, and after a failure, the user stays. */
export const { action: deleteUserAction } = createUseCase(
  'current-user.delete-user',
  inOrder(async (_: ActionOptions | void, { deps, label, request }: Work<CurrentUserDeps>) => {
    await request((me) => deps.apiDeleteUser(me, deps.getToken()))
    forgetUser(deps, label)
    deps.logout()
  }),
)
