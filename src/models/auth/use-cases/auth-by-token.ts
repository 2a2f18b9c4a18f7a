import { interval, type Observable, using } from 'rxjs'
import { type ActionOptions, createUseCase, type RetryStrategy } from '@/core/framework'
import { Logger, LoggerServices, RegistrationMessages } from '@/core/logger'
import { retryUntilSuccess, serverReachable$, stopRetriesWhenRefused } from '@/core/retries'
import { latest, type Work } from '@/core/work'
import { AuthFailure } from '../auth-failure'
import { sessionRefused$ } from '../auth-news'
import type { AuthDeps } from '../auth-reducers'
import * as credentials from '../credentials'
import { fetchSession, isTokenRefused, logAuthByToken, type StoredSession } from '../fetch-session'
import { loginState } from '../login-state'
import { openSession, restoreSession, setSignedInUser, signOut } from '../session'

const SECONDS = 5

/** Logs every five seconds how long the sign-in has been running. */
const logAuthByTokenDelay = <T>(answer$: Observable<T>) =>
  using(
    () =>
      interval(SECONDS * 1000).subscribe((count) =>
        Logger.log({
          service: LoggerServices.RegistrationTracking,
          message: RegistrationMessages.AuthorizeByTokenDelay,
          payload: { delay: `${SECONDS * (count + 1)} seconds` },
        }),
      ),
    () => answer$,
  )

type Answer$ = ReturnType<typeof fetchSession>

const refuse = ({ deps, label, hasFailed }: Work<AuthDeps>, error: unknown) => {
  hasFailed()
  signOut(deps, label)
  sessionRefused$.next()
  deps.onFailure(label, error) // reports the error here, because errors that are thrown after the sign-out are ignored
}

/**
 * Opens the session if the server accepts the token. Signs out if the server refuses the token. Rejects after other
 * errors.
 */
const settle = async (work: Work<AuthDeps>, answer$: Answer$, retry?: RetryStrategy) => {
  const { deps, label, request } = work
  try {
    const { session, delay } = await request(() => answer$, retry)
    void credentials.setCredentials(session.id, session.token)
    openSession(deps, label, session)
    logAuthByToken({ success: true, delay })
    loginState.setLoggedIn(true)
    serverReachable$.next()
  } catch (error) {
    if (!isTokenRefused(error)) throw error
    refuse(work, error)
  }
}

/** Checks a session that was restored from the phone. Retries until the server accepts or refuses the token. */
export const { action: checkRestoredSessionAction } = createUseCase(
  'auth.confirm-session',
  latest((stored: StoredSession, work: Work<AuthDeps>) =>
    settle(work, fetchSession(work.deps, stored), stopRetriesWhenRefused(retryUntilSuccess, isTokenRefused)),
  ),
)

/** Signs out if the server refuses the session token, for example after the password was changed on another phone. */
export const { action: checkSessionAction } = createUseCase(
  'auth.check-session',
  latest(async (_: void, work: Work<AuthDeps>) => {
    const { id: userId, token } = work.deps.getState()
    if (!userId) return
    try {
      await work.request(() => fetchSession(work.deps, { token, userId }))
    } catch (error) {
      // After other errors, the user stays signed in, because the token may still be valid.
      if (isTokenRefused(error)) refuse(work, error)
    }
  }),
)

/** Continues the session of the previous launch. If `userId` is set, this works even without a network. */
export const { action: authByTokenAction } = createUseCase(
  'auth.authorize-by-token',
  latest(async ({ token, userId, patience }: StoredSession & ActionOptions, work: Work<AuthDeps>) => {
    const { deps, label, request } = work
    try {
      await settle(work, logAuthByTokenDelay(fetchSession(deps, { token, userId, patience })))
    } catch (error) {
      if (!userId || !(error instanceof AuthFailure)) throw error
      if (error.log) Logger.log(error.log)
      setSignedInUser(deps, label, await request(() => restoreSession(userId, token)))
      loginState.setLoggedIn(true)
      checkRestoredSessionAction({ token, userId })
    }
  }),
)
