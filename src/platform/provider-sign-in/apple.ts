import * as AppleAuthentication from 'expo-apple-authentication'

const { AppleAuthenticationCredentialState: State, AppleAuthenticationScope: Scope } = AppleAuthentication

const stateNames = {
  [State.AUTHORIZED]: 'authorized',
  [State.REVOKED]: 'revoked',
  [State.NOT_FOUND]: 'not-found',
  [State.TRANSFERRED]: 'transferred',
} as const

export interface AppleCredential {
  user: string
  identityToken: string | null
}

/** Signs the user in with Apple. `logIn` rejects if the user cancels. */
export const appleSignIn = {
  logIn: async (): Promise<AppleCredential> => {
    const { user, identityToken } = await AppleAuthentication.signInAsync({
      requestedScopes: [Scope.EMAIL, Scope.FULL_NAME],
    })
    return { user, identityToken }
  },
  getCredentialState: async (user: string): Promise<(typeof stateNames)[keyof typeof stateNames]> =>
    stateNames[await AppleAuthentication.getCredentialStateAsync(user)],
}
