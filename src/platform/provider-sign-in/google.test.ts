import { expect, it, vi } from 'vitest'

/** As Google's kit on Android: it keeps the last account, and has a token only for a client that it knows. */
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

it('lets whoever holds the phone choose an account, and takes nothing for a token', async () => {
  const { googleSignIn } = await import('./google.ts') // the phone's own: without the ending Node would take the browser's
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
