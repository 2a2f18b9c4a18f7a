import { config } from '@/core/configuration'
import { AppleMessages, GoogleMessages, LoggerServices, type LogMessageId, SnapchatMessages } from '@/core/logger'
import type { Work } from '@/core/work'
import { toBase64 } from './auth-api'
import { AuthFailure, errorToText } from './auth-failure'
import type { AuthDeps } from './auth-reducers'
import { AuthErrors, OAuthSystems } from './auth-state'

export interface ProviderCredential {
  token: string
  identifier?: string
}

/**
 * What is written to the log: the name of the service, and the message for a failure of the last step of
 * `getCredential`.
 */
export interface SignInLogMessages {
  service: LoggerServices
  lastStep: LogMessageId
}

export interface SignInProvider {
  system: OAuthSystems
  unauthorized: AuthErrors
  signIn: SignInLogMessages
  signUp: SignInLogMessages
  messages: Record<'noSession' | 'refused' | 'noNewSession' | 'notCreated', LogMessageId>
  /** Shows the sign-in dialog of Apple, Google or Snapchat, and resolves with the user's token. */
  getCredential: (work: Work<AuthDeps>, reporter: SignInLogMessages) => Promise<ProviderCredential>
}

const failWith =
  (service: LoggerServices, message: LogMessageId, kindOf = (_error: unknown) => AuthErrors.Unknown) =>
  (error: unknown): never => {
    throw new AuthFailure(kindOf(error), { service, message, payload: { error: errorToText(error) } })
  }

export const appleProvider: SignInProvider = {
  system: OAuthSystems.Apple,
  unauthorized: AuthErrors.AppleUnauthorized,
  signIn: { service: LoggerServices.AppleSignIn, lastStep: AppleMessages.AppleSignInCaseError },
  signUp: { service: LoggerServices.AppleSignUp, lastStep: AppleMessages.AppleGetCredentialsError },
  messages: {
    noSession: AppleMessages.AppleNoTokenAndUserIdError,
    refused: AppleMessages.AppleOauthError,
    noNewSession: AppleMessages.AppleSignUpByEmailNoTokenError,
    notCreated: AppleMessages.AppleSignUpByEmailError,
  },
  getCredential: async ({ deps, request }, { service, lastStep }) => {
    const sdk = deps.providerSignIn.apple
    const { user, identityToken } = await request(() => sdk.logIn()).catch(
      failWith(service, AppleMessages.AppleLoginError),
    )
    const credentialState = await request(() => sdk.getCredentialState(user)).catch(failWith(service, lastStep))

    const appleAuthRequestResponse = JSON.stringify({ user })
    if (credentialState !== 'authorized') {
      const payload = { appleAuthRequestResponse, credentialState }
      throw new AuthFailure(AuthErrors.AppleUnauthorized, {
        service,
        message: AppleMessages.AppleUnauthorizedError,
        payload,
      })
    }
    if (!identityToken) {
      const payload = { appleAuthRequestResponse }
      throw new AuthFailure(AuthErrors.Unknown, { service, message: AppleMessages.AppleNoAuthCodeError, payload })
    }
    return { token: identityToken }
  },
}

export const googleProvider: SignInProvider = {
  system: OAuthSystems.Google,
  unauthorized: AuthErrors.GoogleUnauthorized,
  signIn: { service: LoggerServices.GoogleSignIn, lastStep: GoogleMessages.GoogleSignInCaseError },
  signUp: { service: LoggerServices.GoogleSignUp, lastStep: GoogleMessages.GoogleSignUpByEmailError },
  messages: {
    noSession: GoogleMessages.GoogleNoTokenAndUserIdError,
    refused: GoogleMessages.GoogleOauthError,
    noNewSession: GoogleMessages.GoogleSignUpByEmailNoTokenError,
    notCreated: GoogleMessages.GoogleSignUpByEmailError,
  },
  getCredential: async ({ deps, request }, { service, lastStep }) => {
    const sdk = deps.providerSignIn.google
    const failLogin = failWith(service, GoogleMessages.GoogleLoginError, (error) =>
      sdk.isPlayServicesMissing(error) ? AuthErrors.GoogleNotAvailable : AuthErrors.Unknown,
    )
    await request(() => sdk.configure(config.config.google.clientId)).catch(failLogin)
    if (!(await request(() => sdk.hasPlayServices()).catch(failLogin))) {
      throw new AuthFailure(AuthErrors.GoogleNotAvailable, { service, message: GoogleMessages.GoolgeNoPlayServices })
    }
    await request(() => sdk.logIn()).catch(failLogin)
    return { token: await request(() => sdk.getIdToken()).catch(failWith(service, lastStep)) }
  },
}

export const snapchatProvider: SignInProvider = {
  system: OAuthSystems.Snapchat,
  unauthorized: AuthErrors.SnapchatUnauthorized,
  signIn: { service: LoggerServices.SnapchatSignIn, lastStep: SnapchatMessages.SnapchatLoginError },
  signUp: { service: LoggerServices.SnapchatSignUp, lastStep: SnapchatMessages.SnapchatLoginError },
  messages: {
    noSession: SnapchatMessages.SnapchatNoTokenAndUserIdError,
    refused: SnapchatMessages.SnapchatOauthError,
    noNewSession: SnapchatMessages.SnapchatSignUpByEmailNoTokenError,
    notCreated: SnapchatMessages.SnapchatSignUpByEmailError,
  },
  getCredential: async ({ deps, request }, { service, lastStep }) => {
    const user = await request(() => deps.providerSignIn.snapchat.logIn()).catch(failWith(service, lastStep))
    if (!user) {
      throw new AuthFailure(AuthErrors.Unknown, { service, message: SnapchatMessages.SnapchatNoUserDataError })
    }
    return { token: user.accessToken, identifier: toBase64(user.externalId) }
  },
}
