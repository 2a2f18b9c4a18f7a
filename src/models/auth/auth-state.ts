export enum OAuthSystems {
  Apple = 'apple',
  Google = 'google',
  Snapchat = 'snapchat',
}

export enum AuthMethods {
  SignInToken = 'SignInToken',
  SignInPassword = 'SignInPassword',
  SignUpPassword = 'SignUpPassword',
  SignInApple = 'SignInApple',
  SignInGoogle = 'SignInGoogle',
  SignInSnapchat = 'SignInSnapchat',
  SignUpApple = 'SignUpApple',
  SignUpGoogle = 'SignUpGoogle',
  SignUpSnapchat = 'SignUpSnapchat',
}

export const oauthSystemToSignInAuthMethod: Record<OAuthSystems, AuthMethods> = {
  [OAuthSystems.Apple]: AuthMethods.SignInApple,
  [OAuthSystems.Google]: AuthMethods.SignInGoogle,
  [OAuthSystems.Snapchat]: AuthMethods.SignInSnapchat,
}

export const oauthSystemToSignUpAuthMethod: Record<OAuthSystems, AuthMethods> = {
  [OAuthSystems.Apple]: AuthMethods.SignUpApple,
  [OAuthSystems.Google]: AuthMethods.SignUpGoogle,
  [OAuthSystems.Snapchat]: AuthMethods.SignUpSnapchat,
}

export enum AuthErrors {
  Unknown = 'Unknown',
  WrongToken = 'WrongToken',
  EmailSignInWrongCredentials = 'EmailSignInWrongCredentials',
  EmailSignUpAlreadyTaken = 'EmailSignUpAlreadyTaken',
  EmailIsAlreadyTaken = 'EmailIsAlreadyTaken',
  ChangeEmailError = 'ChangeEmailError',
  ChangePasswordError = 'ChangePasswordError',
  AppleUnauthorized = 'AppleUnauthorized',
  GoogleNotAvailable = 'GoogleNotAvailable',
  GoogleUnauthorized = 'GoogleUnauthorized',
  SnapchatUnauthorized = 'SnapchatUnauthorized',
  /** The user has signed in with Apple, Google or Snapchat, but the phone hasn't received a session. */
  ProviderSessionFailed = 'ProviderSessionFailed',
}

export interface AuthState {
  /** The user's id. Empty while no user is signed in. */
  id: string
  email: string
  roles: string[]
  token: string
  authMethod?: AuthMethods
  /** The newest error of an action of this model, such as a sign-in. */
  error?: AuthErrors
  /** Whether the password was changed. The change-password screen resets this. */
  passwordChanged?: boolean
}

export const signedOutState: AuthState = { id: '', email: '', roles: [], token: '' }

export const initialize = (state: AuthState, session: Partial<AuthState>): AuthState => ({ ...state, ...session })
export const reset = () => signedOutState
export const setError = (state: AuthState, { error }: { error: AuthErrors }): AuthState => ({ ...state, error })
export const resetError = ({ error: _, ...state }: AuthState): AuthState => state

export const setEmail = (state: AuthState, { email }: { email: string }): AuthState => ({
  ...resetError(state),
  email,
})

export const setPasswordChanged = (state: AuthState, passwordChanged: boolean): AuthState => ({
  ...resetError(state),
  passwordChanged,
})
