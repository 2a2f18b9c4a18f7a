import type { Observable } from 'rxjs'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { config } from '@/core/configuration'
import { statusOf } from '@/core/errors'
import { type Action, createUseCase } from '@/core/framework'
import type { LogMessageId } from '@/core/logger'
import { latest, type Work } from '@/core/work'
import { createAccount, ignoreSimultaneousSignUps, runSignUpStep } from '../account-creation'
import { AuthFailure, errorToText, responseToText } from '../auth-failure'
import type { AuthDeps } from '../auth-reducers'
import { AuthErrors, oauthSystemToSignInAuthMethod, oauthSystemToSignUpAuthMethod } from '../auth-state'
import { completeSignUpAnGoToApp } from '../complete-sign-up'
import { loginState } from '../login-state'
import { openAccountAfterSignUp, openExistingAccount, openSession, parseSession, storeSession } from '../session'
import {
  appleProvider,
  googleProvider,
  type ProviderCredential,
  type SignInLogMessages,
  type SignInProvider,
  snapchatProvider,
} from '../sign-in-providers'

const refusal =
  (provider: SignInProvider, { service }: SignInLogMessages, message: LogMessageId) =>
  (error: unknown) => {
    const kind = statusOf(error) === 401 ? provider.unauthorized : AuthErrors.ProviderSessionFailed
    return new AuthFailure(kind, { service, message, payload: { error: errorToText(error) } })
  }

const noSession = ({ service }: SignInLogMessages, message: LogMessageId, response: unknown) =>
  new AuthFailure(AuthErrors.ProviderSessionFailed, {
    service,
    message,
    payload: { response: responseToText(response) },
  })

const track = (event: AnnalsEvents.SignIn | AnnalsEvents.SignUp, { system }: SignInProvider) =>
  Annals.trackEvent(event, { appVersion: config.config.appVersion, authMethod: system })

const signInBy = (provider: SignInProvider) =>
  latest(async (_: void, work: Work<AuthDeps>) => {
    const { deps, label, request } = work
    const { system, messages, signIn } = provider
    const { token, identifier } = await provider.getCredential(work, signIn)
    const find = () => deps.signInViaOauth2(system, token, identifier).pipe(withNetworkTimeout())
    const answer = await request(find).catch((error) => {
      throw refusal(provider, signIn, messages.refused)(error)
    })

    const session = parseSession(answer, oauthSystemToSignInAuthMethod[system])
    if (!session) throw noSession(signIn, messages.noSession, answer.response)
    await request(() => storeSession(session))
    openExistingAccount(deps, label, session)
    loginState.setLoggedIn(true)
    track(AnnalsEvents.SignIn, provider)
  })

/** Signs in with the token from Apple, Google or Snapchat. If there is no account, creates one. */
const findOrCreate = async (
  work: Work<AuthDeps>,
  provider: SignInProvider,
  { token, identifier }: ProviderCredential,
) => {
  const { deps, request } = work
  const { system, messages, signUp } = provider
  const find = () => deps.signInViaOauth2(system, token, identifier).pipe(withNetworkTimeout())
  const found = await request(() => runSignUpStep(find)).catch((error) => {
    if (statusOf(error) !== 401) throw refusal(provider, signUp, messages.refused)(error)
  })
  if (found) return { answer: found, isNew: false }

  const create = () => deps.signUpByEmailV2(`${system}://${token}`)
  const answer = await createAccount(work, { create, find }).catch((error) => {
    throw refusal(provider, signUp, messages.notCreated)(error)
  })
  return { answer, isNew: true }
}

const signUpBy = (provider: SignInProvider) => {
  const signUp = latest(async (_: void, work: Work<AuthDeps>) => {
    const { deps, label, request } = work
    const { system, messages } = provider
    const credential = await provider.getCredential(work, provider.signUp)
    const { answer, isNew } = await findOrCreate(work, provider, credential)

    const methods = isNew ? oauthSystemToSignUpAuthMethod : oauthSystemToSignInAuthMethod
    const session = parseSession(answer, methods[system])
    if (!session) throw noSession(provider.signUp, isNew ? messages.noNewSession : messages.noSession, answer.response)
    await request(() => runSignUpStep(() => storeSession(session)))
    if (isNew) {
      openSession(deps, label, session)
      void completeSignUpAnGoToApp({ ...deps, userId: session.id })
    } else {
      openAccountAfterSignUp(deps, label, session)
    }
    track(isNew ? AnnalsEvents.SignUp : AnnalsEvents.SignIn, provider)
  })
  return (action$: Observable<Action<void>>, deps: AuthDeps) => signUp(action$.pipe(ignoreSimultaneousSignUps()), deps)
}

export const { action: signInByAppleAction } = createUseCase('auth.sign-in-by-apple', signInBy(appleProvider))
export const { action: signUpByAppleAction } = createUseCase('auth.sign-up-by-apple', signUpBy(appleProvider))
export const { action: signInByGoogleAction } = createUseCase('auth.sign-in-by-google', signInBy(googleProvider))
export const { action: signUpByGoogleAction } = createUseCase('auth.sign-up-by-google', signUpBy(googleProvider))
export const { action: signInBySnapchatAction } = createUseCase('auth.sign-in-by-snapchat', signInBy(snapchatProvider))
export const { action: signUpBySnapchatAction } = createUseCase('auth.sign-up-by-snapchat', signUpBy(snapchatProvider))
