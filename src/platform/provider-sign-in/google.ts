/** Loads the SDK on first use. Builds for iPhones don't contain the SDK, so the import would fail there. */
const loadSdk = () => import('@react-native-google-signin/google-signin')

const scopes = ['https://www.googleapis.com/auth/userinfo.email', 'https://www.googleapis.com/auth/userinfo.profile']

export const googleSignIn = {
  configure: async (webClientId: string): Promise<void> => {
    const { GoogleSignin } = await loadSdk()
    GoogleSignin.configure({ webClientId, scopes })
  },
  hasPlayServices: async (): Promise<boolean> => {
    const { GoogleSignin } = await loadSdk()
    return GoogleSignin.hasPlayServices()
  },
  logIn: async (): Promise<void> => {
    const { GoogleSignin } = await loadSdk()
    await GoogleSignin.signOut() // makes the SDK forget the previous account, so that the user can choose another one
    const { type } = await GoogleSignin.signIn()
    if (type === 'cancelled') throw new Error('Cancelled')
  },
  getIdToken: async (): Promise<string> => {
    const { GoogleSignin } = await loadSdk()
    const { idToken } = await GoogleSignin.getTokens()
    if (!idToken) throw new Error('No token: EXPO_PUBLIC_GOOGLE_CLIENT_ID is missing or wrong')
    return idToken
  },
  /** Whether this error means that the phone has no working Google Play services. */
  isPlayServicesMissing: (error: unknown): boolean =>
    error instanceof Error && 'code' in error && error.code === 'PLAY_SERVICES_NOT_AVAILABLE',
}
