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

/** Tells every five seconds how long the person has been looking at the loading screen. */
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
  deps.onFailure(label, error) // work ends with its user, and then its failures are nobody's
}

/** Goes on with a session that the back end takes, and ends one that it refuses. Fails when it says neither. */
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

/** Finds out whether a session still holds that was opened without an answer. */
export const { action: checkRestoredSessionAction } = createUseCase(
  'auth.confirm-session',
  latest((stored: StoredSession, work: Work<AuthDeps>) =>
    settle(work, fetchSession(work.deps, stored), stopRetriesWhenRefused(retryUntilSuccess, isTokenRefused)),
  ),
)

/** Ends a session that no longer holds, as when the password was changed on another phone. */
export const { action: checkSessionAction } = createUseCase(
  'auth.check-session',
  latest(async (_: void, work: Work<AuthDeps>) => {
    const { id: userId, token } = work.deps.getState()
    if (!userId) return
    try {
      await work.request(() => fetchSession(work.deps, { token, userId }))
    } catch (error) {
      if (isTokenRefused(error)) refuse(work, error) // no other failure says anything about the session
    }
  }),
)

/** Goes on with the session of the last start, also where there is no network: only a refusal ends it. */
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
