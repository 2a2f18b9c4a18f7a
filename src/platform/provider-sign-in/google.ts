/** The kit fails when it is loaded where it isn't built in, as on iPhones, so it loads on first use. */
const loadKit = () => import('@react-native-google-signin/google-signin')

const scopes = ['https://www.googleapis.com/auth/userinfo.email', 'https://www.googleapis.com/auth/userinfo.profile']

export const googleSignIn = {
  configure: async (webClientId: string): Promise<void> => {
    const { GoogleSignin } = await loadKit()
    GoogleSignin.configure({ webClientId, scopes })
  },
  hasPlayServices: async (): Promise<boolean> => {
    const { GoogleSignin } = await loadKit()
    return GoogleSignin.hasPlayServices()
  },
  logIn: async (): Promise<void> => {
    const { GoogleSignin } = await loadKit()
    await GoogleSignin.signOut() // or it takes the last account without a question, whoever holds the phone now
    const { type } = await GoogleSignin.signIn()
    if (type === 'cancelled') throw new Error('Cancelled')
  },
  getIdToken: async (): Promise<string> => {
    const { GoogleSignin } = await loadKit()
    const { idToken } = await GoogleSignin.getTokens()
    if (!idToken) throw new Error('No token: EXPO_PUBLIC_GOOGLE_CLIENT_ID is missing or wrong')
    return idToken
  },
  /** Whether one of the calls above failed because the phone has no Google Play services. */
  isForWantOfPlayServices: (error: unknown): boolean =>
    error instanceof Error && 'code' in error && error.code === 'PLAY_SERVICES_NOT_AVAILABLE',
}
