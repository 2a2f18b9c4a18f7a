import { expect, it, vi } from 'vitest'

/** Simulates Google's SDK on Android. It remembers the previous account. Without a client id, it has no token. */
const phone = vi.hoisted(() => ({ account: '', choice: '', clientId: '' }))
vi.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: {
    configure: ({ webClientId }: { webClientId: string }) => Object.assign(phone, { clientId: webClientId }),
    signOut: async () => Object.assign(phone, { account: '' }) && null,
    signIn: async () => {
      phone.account ||= phone.choice
      return phone.account ? { type: 'success', data: {} } : { type: 'cancelled', data: null }
    },
    getTokens: async () => ({ idToken: phone.clientId && `token of ${phone.account}` }),
  },
}))

it('lets the user choose a Google account at each sign-in', async () => {
  const { googleSignIn } = await import('./google.ts') // loads the phone version of this module
  const signIn = async (choice: string, clientId = 'tovra') => {
    phone.choice = choice
    await googleSignIn.configure(clientId)
    await googleSignIn.logIn()
    return googleSignIn.getIdToken()
  }

  expect(await signIn('ann')).toBe('token of ann')
  expect(await signIn('ben')).toBe('token of ben')
  await expect(signIn('')).rejects.toThrow('Cancelled')
  await expect(signIn('ben', '')).rejects.toThrow('No token')
})
