import { race, timer } from 'rxjs'
import { Annals } from '@/core/analytics'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { makeSure } from '@/core/make-sure'
import { inOrder, type Work } from '@/core/work'
import { isAccountBeingDeleted$ } from '@/models/auth/auth-news'
import type { CurrentUserDeps } from '../current-user-deps'
import { resetAction } from './reset'

/** In ms. How long the deletion waits until the remaining analytics events are sent. */
const LONGEST_WAIT = 2000

/**
 * Deletes the account, and signs out when the server has confirmed the deletion. After an error, the user stays signed
 * in.
 */
export const { action: deleteUserAction } = createUseCase(
  'current-user.delete-user',
  inOrder(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) => {
    const { deps, request } = work
    // Waits until the analytics events are sent, because this isn't possible after the account was deleted.
    await request(() => race(Annals.sent(), timer(LONGEST_WAIT)))
    isAccountBeingDeleted$.next(true)
    await makeSure(work, {
      write: (me) => deps.apiDeleteUser(me, deps.getToken()),
      check: deps.apiIsUserGone,
    }).finally(() => isAccountBeingDeleted$.next(false))
    resetAction()
    deps.logout()
  }),
)
