import { combineLatest, filter, map, type Observable, switchMap } from 'rxjs'
import { type Action, type ActionOptions, createUseCase } from '@/core/framework'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { latest, type Work } from '@/core/work'
import { loginState } from '@/models/auth/login-state'
import type { CurrentUserDeps } from '../current-user-deps'
import type { CurrentUserRecord } from '../current-user-state'
import { checkUserFields, currentUserAdapter } from '../fetched-user'
import { refetchIfProfileEdited } from './edits'

const readUser = latest(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) => {
  const { deps, label, request } = work
  if (!deps.getCurrentUserId()) return
  const fetched = currentUserAdapter(await refetchIfProfileEdited(work, deps.apiGetUser))
  const missing = await request(() => checkUserFields({ ...fetched, ...deps.getState().edits }))
  const fields = Object.keys(missing)
  if (fields.length > 0) {
    const payload = { user: { userId: fetched.id, fields } }
    Logger.log({
      service: LoggerServices.CompleteSignUp,
      message: LoggerMessages.CompleteSignUpUpdateUserRetry,
      payload,
    })
    deps.edit(label, { ...missing, ...deps.getState().edits })
  }

  deps.update(label, { ...fetched, ...deps.getState().edits })
  deps.persist()
})

const signedIn$ = ({ getCurrentUserId$ }: CurrentUserDeps) =>
  combineLatest([getCurrentUserId$(), loginState.isLoggedIn$]).pipe(
    // Emits immediately, so that callers don't wait for a sign-in. After that, emits only when a user is signed in.
    filter(([userId, isLoggedIn], index) => index === 0 || (userId !== '' && isLoggedIn === true)),
  )

/** Fetches the profile now, and again at each later sign-in. */
export const { action: fetchUserAction } = createUseCase(
  'current-user.fetch-user',
  (action$: Observable<Action<ActionOptions | void>>, deps: CurrentUserDeps) => {
    const reads$ = action$.pipe(
      switchMap((action) =>
        signedIn$(deps).pipe(
          // Callers wait only for the first fetch. Fetches at later sign-ins get no payload, and so no callback.
          map((_, index) => (index === 0 ? action : { type: action.type, payload: undefined })),
        ),
      ),
    )
    return readUser(reads$, deps)
  },
)

/** Changes the user's data on this phone, without a request. */
export const { action: actualizeUserAction } = createUseCase(
  'current-user.actualize-user',
  latest(({ user }: { user: Partial<CurrentUserRecord> }, { deps, label }: Work<CurrentUserDeps>) =>
    deps.update(label, user),
  ),
)
