import { race, timer } from 'rxjs'
import { Annals } from '@/core/analytics'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { makeSure } from '@/core/make-sure'
import { inOrder, type Work } from '@/core/work'
import { isAccountBeingDeleted$ } from '@/models/auth/auth-news'
import type { CurrentUserDeps } from '../current-user-deps'
import { resetAction } from './reset'

const LONGEST_WAIT = 2000

/** Deletes the account, and only when it is gone signs out. Until then, and after a failure, the user stays. */
export const { action: deleteUserAction } = createUseCase(
  'current-user.delete-user',
  inOrder(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) => {
    const { deps, request } = work
    await request(() => race(Annals.sent(), timer(LONGEST_WAIT))) // why the user leaves is told with their session
    isAccountBeingDeleted$.next(true)
    await makeSure(work, {
      write: (me) => deps.apiDeleteUser(me, deps.getToken()),
      look: deps.apiIsUserGone,
    }).finally(() => isAccountBeingDeleted$.next(false))
    resetAction()
    deps.logout()
  }),
)
