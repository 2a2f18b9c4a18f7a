import { createHash } from 'node:crypto'
import { beforeEach, expect, it, vi } from 'vitest'

type Answer = { type: string; url?: string }

/** Simulates Snapchat's sign-in page and servers. */
const snapchat = vi.hoisted(() => ({
  page: async (_address: URL): Promise<Answer> => ({ type: 'cancel' }),
  challenge: '',
}))
vi.mock('expo-crypto', () => ({
  CryptoDigestAlgorithm: {},
  CryptoEncoding: {},
  digestStringAsync: async (_: string, text: string) => createHash('sha256').update(text).digest('base64'),
  randomUUID: () => crypto.randomUUID(),
}))
vi.mock('expo-web-browser', () => ({ openAuthSessionAsync: (address: string) => snapchat.page(new URL(address)) }))

const serve = async (address: string, { body, headers }: { body: string; headers: Record<string, string> }) => {
  if (address.endsWith('/me')) {
    return headers.authorization === 'Bearer mias-token'
      ? Response.json({ data: { me: { externalId: 'mia' } } })
      : new Response(null, { status: 401 })
  }
  const sent = new URLSearchParams(body)
  const proof = createHash('sha256')
    .update(sent.get('code_verifier') ?? '')
    .digest('base64url')
  const isGenuine = sent.get('code') === 'mias-code' && proof === snapchat.challenge
  return isGenuine ? Response.json({ access_token: 'mias-token' }) : new Response(null, { status: 400 })
}

const signIn = async (agree: (address: URL) => Answer) => {
  snapchat.page = async (address) => {
    snapchat.challenge = address.searchParams.get('code_challenge') ?? ''
    return agree(address)
  }
  const { snapchatSignIn } = await import('./snapchat.ts') // loads the phone version of this module
  return snapchatSignIn.logIn()
}

beforeEach(() => {
  vi.stubEnv('EXPO_PUBLIC_SNAPCHAT_CLIENT_ID', 'tovra')
  vi.stubGlobal('fetch', serve)
})

it('resolves with the Snapchat account after a successful sign-in', async () => {
  const agree = ({ searchParams: asked }: URL) => ({
    type: 'success',
    url: `${asked.get('redirect_uri')}?code=mias-code&state=${asked.get('state')}`,
  })
  expect(await signIn(agree)).toEqual({ accessToken: 'mias-token', externalId: 'mia' })
})

it.each<[string, Answer]>([
  ['has closed the sign-in page', { type: 'dismiss' }],
  ['has refused the sign-in', { type: 'success', url: 'quentra://snapchat?error=access_denied' }],
  [
    'returns with the code of another sign-in',
    { type: 'success', url: 'quentra://snapchat?code=mias-code&state=another' },
  ],
])('resolves with undefined if the user %s', async (_, answer) => {
  expect(await signIn(() => answer)).toBeUndefined()
})
