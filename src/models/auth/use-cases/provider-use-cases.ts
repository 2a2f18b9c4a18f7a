import type { Observable } from 'rxjs'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { config } from '@/core/configuration'
import { statusOf } from '@/core/errors'
import { type Action, createUseCase } from '@/core/framework'
import type { LogMessageId } from '@/core/logger'
import { latest, type Work } from '@/core/work'
import { createAccount, unlessCreating, whileCreating } from '../account-creation'
import { AuthFailure, answerText, failureText } from '../auth-failure'
import type { AuthDeps } from '../auth-reducers'
import { AuthErrors, oauthSystemToSignInAuthMethod, oauthSystemToSignUpAuthMethod } from '../auth-state'
import { completeSignUpAnGoToApp } from '../complete-sign-up'
import { login } from '../login'
import { apple, type Credential, google, type Provider, type Reporter, snapchat } from '../providers'
import { openExistingAccount, openFoundAccount, openSession, sessionIn, storeSession } from '../session'

const refusal =
  (provider: Provider, { service }: Reporter, message: LogMessageId) =>
  (error: unknown) => {
    const kind = statusOf(error) === 401 ? provider.unauthorized : AuthErrors.ProviderSessionFailed
    return new AuthFailure(kind, { service, message, payload: { error: failureText(error) } })
  }

const noSession = ({ service }: Reporter, message: LogMessageId, response: unknown) =>
  new AuthFailure(AuthErrors.ProviderSessionFailed, { service, message, payload: { response: answerText(response) } })

const track = (event: AnnalsEvents.SignIn | AnnalsEvents.SignUp, { system }: Provider) =>
  Annals.trackEvent(event, { appVersion: config.config.appVersion, authMethod: system })

const signInBy = (provider: Provider) =>
  latest(async (_: void, work: Work<AuthDeps>) => {
    const { deps, label, request } = work
    const { system, messages, signIn } = provider
    const { token, identifier } = await provider.getCredential(work, signIn)
    const find = () => deps.signInViaOauth2(system, token, identifier).pipe(withNetworkTimeout())
    const answer = await request(find).catch((error) => {
      throw refusal(provider, signIn, messages.refused)(error)
    })

    const session = sessionIn(answer, oauthSystemToSignInAuthMethod[system])
    if (!session) throw noSession(signIn, messages.noSession, answer.response)
    await request(() => storeSession(session))
    openExistingAccount(deps, label, session)
    login.setLoggedIn(true)
    track(AnnalsEvents.SignIn, provider)
  })

/** Opens the account of this provider identity, or makes it when the back end doesn't know the identity. */
const findOrCreate = async (work: Work<AuthDeps>, provider: Provider, { token, identifier }: Credential) => {
  const { deps, request } = work
  const { system, messages, signUp } = provider
  const find = () => deps.signInViaOauth2(system, token, identifier).pipe(withNetworkTimeout())
  const found = await request(() => whileCreating(find)).catch((error) => {
    if (statusOf(error) !== 401) throw refusal(provider, signUp, messages.refused)(error)
  })
  if (found) return { answer: found, isNew: false }

  const create = () => deps.signUpByEmailV2(`${system}://${token}`)
  const answer = await createAccount(work, { create, find }).catch((error) => {
    throw refusal(provider, signUp, messages.notCreated)(error)
  })
  return { answer, isNew: true }
}

const signUpBy = (provider: Provider) => {
  const signUp = latest(async (_: void, work: Work<AuthDeps>) => {
    const { deps, label, request } = work
    const { system, messages } = provider
    const credential = await provider.getCredential(work, provider.signUp)
    const { answer, isNew } = await findOrCreate(work, provider, credential)

    const methods = isNew ? oauthSystemToSignUpAuthMethod : oauthSystemToSignInAuthMethod
    const session = sessionIn(answer, methods[system])
    if (!session) throw noSession(provider.signUp, isNew ? messages.noNewSession : messages.noSession, answer.response)
    await request(() => whileCreating(() => storeSession(session)))
    if (isNew) {
      openSession(deps, label, session)
      void completeSignUpAnGoToApp({ ...deps, userId: session.id })
    } else {
      openFoundAccount(deps, label, session)
    }
    track(isNew ? AnnalsEvents.SignUp : AnnalsEvents.SignIn, provider)
  })
  return (action$: Observable<Action<void>>, deps: AuthDeps) => signUp(action$.pipe(unlessCreating()), deps)
}

export const { action: signInByAppleAction } = createUseCase('auth.sign-in-by-apple', signInBy(apple))
export const { action: signUpByAppleAction } = createUseCase('auth.sign-up-by-apple', signUpBy(apple))
export const { action: signInByGoogleAction } = createUseCase('auth.sign-in-by-google', signInBy(google))
export const { action: signUpByGoogleAction } = createUseCase('auth.sign-up-by-google', signUpBy(google))
export const { action: signInBySnapchatAction } = createUseCase('auth.sign-in-by-snapchat', signInBy(snapchat))
export const { action: signUpBySnapchatAction } = createUseCase('auth.sign-up-by-snapchat', signUpBy(snapchat))
