import { race, timer } from 'rxjs'
import { Annals } from '@/core/analytics'
import { statusOf } from '@/core/errors'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { inOrder, type Work } from '@/core/work'
import { isAccountEnding$ } from '@/models/auth/auth-news'
import type { CurrentUserDeps } from '../current-user-deps'
import { forgetUser } from './reset'

const LONGEST_WAIT = 2000

/** An earlier try may have reached the back end though its answer got lost. Then there is no session left, either. */
const isGoneAlready = async (error: unknown, { deps, request }: Work<CurrentUserDeps>) =>
  statusOf(error) === 401 && (await request(deps.apiIsUserGone).catch(() => false))

/** Deletes the account, and only when it is gone signs out. Until then, and after a failure, the user stays. */
export const { action: deleteUserAction } = createUseCase(
  'current-user.delete-user',
  inOrder(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) => {
    const { deps, label, request } = work
    await request(() => race(Annals.sent(), timer(LONGEST_WAIT))) // why the user leaves is told with their session
    isAccountEnding$.next(true)
    try {
      await request((me) => deps.apiDeleteUser(me, deps.getToken()))
    } catch (error) {
      if (!(await isGoneAlready(error, work))) throw error
    } finally {
      isAccountEnding$.next(false)
    }
    forgetUser(deps, label)
    deps.logout()
  }),
)
