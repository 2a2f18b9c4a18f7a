import { filter, skip, throttleTime } from 'rxjs'
import { unauthorizedResponse$ } from '@/api/rest/send-request'
import { createSelectors, createState, startActions, useCaseFailures$ } from '@/core/framework'
import { Logger } from '@/core/logger'
import { signedInUserChanged$ } from '@/core/work'
import { type ProviderSignIn, providerSignIn } from '@/platform/provider-sign-in'
import { type AuthApi, authApi } from './auth-api'
import { AuthFailure } from './auth-failure'
import { type AuthDeps, type AuthModelOptions, createAuthReducers } from './auth-reducers'
import { AuthErrors, type AuthState, signedOutState } from './auth-state'
import { loginState } from './login-state'
import { authByTokenAction, checkRestoredSessionAction, checkSessionAction } from './use-cases/auth-by-token'
import { changeEmailAction, changePasswordAction } from './use-cases/change-identity'
import { logoutAction, resetAction } from './use-cases/logout'
import * as providers from './use-cases/provider-use-cases'
import { resetPasswordAction } from './use-cases/reset-password'
import { signInByEmailAction } from './use-cases/sign-in-by-email'
import { signUpByEmailAction } from './use-cases/sign-up-by-email'

interface Outside {
  api: AuthApi
  providerSignIn: ProviderSignIn
}

/** In ms. After a response with status 401, the session is checked, but at most once within this time. */
const CHECK_PAUSE = 10_000

/** The model of the session, with the actions to sign up, sign in and sign out. */
export const createAuthModel = (partners: AuthModelOptions, outside: Outside = { api: authApi, providerSignIn }) => {
  const { subject, stream } = createState<AuthState>(signedOutState)
  const selectors = createSelectors(subject, {
    userId: ({ id }) => id,
    token: ({ token }) => token,
    authMethod: ({ authMethod }) => authMethod,
    error: ({ error }) => error,
  })
  // This has to be the first subscriber, so that the previous user's requests end before other models receive the new
  // user id.
  const following = selectors.userId$.pipe(skip(1)).subscribe(() => signedInUserChanged$.next())

  const reducers = createAuthReducers(subject)
  const getCurrentUserId = () => subject.value.id
  const onFailure = (label: string, error: unknown) => {
    const { kind, log } = error instanceof AuthFailure ? error : new AuthFailure(AuthErrors.Unknown)
    if (log) Logger.log(log)
    if (!(error instanceof AuthFailure)) useCaseFailures$.next({ type: label, error })
    if (!getCurrentUserId()) loginState.setLoggedIn(false)
    reducers.setError(label, { error: kind })
  }
  const deps: AuthDeps = {
    ...outside.api,
    ...partners,
    ...reducers,
    providerSignIn: outside.providerSignIn,
    getCurrentUserId,
    getState: () => subject.value,
    onFailure,
  }
  const actions = {
    signInByToken: authByTokenAction,
    signInByEmail: signInByEmailAction,
    signUpByEmail: signUpByEmailAction,
    signInByApple: providers.signInByAppleAction,
    signUpByApple: providers.signUpByAppleAction,
    signInByGoogle: providers.signInByGoogleAction,
    signUpByGoogle: providers.signUpByGoogleAction,
    signInBySnapchat: providers.signInBySnapchatAction,
    signUpBySnapchat: providers.signUpBySnapchatAction,
    changeEmail: changeEmailAction,
    changePassword: changePasswordAction,
    resetPassword: resetPasswordAction,
    checkSession: checkSessionAction,
    logout: logoutAction,
    reset: resetAction,
  }
  const running = startActions(deps, { ...actions, confirmSession: checkRestoredSessionAction })
  running.add(following)
  running.add(
    unauthorizedResponse$
      .pipe(
        filter(() => getCurrentUserId() !== ''),
        throttleTime(CHECK_PAUSE),
      )
      .subscribe(() => checkSessionAction()),
  )

  return {
    store: {
      auth: {
        get state() {
          return subject.value
        },
        get userId() {
          return subject.value.id
        },
      },
      auth$: stream,
    },
    selectors,
    actions: {
      ...actions,
      resetError: () => reducers.resetError('auth.reset-error'),
      setPasswordChanged: (value: boolean) => reducers.setPasswordChanged('auth.set-password-changed', value),
    },
    dispose: () => running.unsubscribe(),
  }
}
