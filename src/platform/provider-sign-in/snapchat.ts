import { CryptoDigestAlgorithm, CryptoEncoding, digestStringAsync, randomUUID } from 'expo-crypto'
import { openAuthSessionAsync } from 'expo-web-browser'

const CLIENT_ID = process.env.EXPO_PUBLIC_SNAPCHAT_CLIENT_ID
const REDIRECT = 'quentra://snapchat'
const ACCOUNTS = 'https://accounts.snapchat.com/accounts/oauth2'
const PROFILE = 'https://kit.snapchat.com/v1/me'

export interface SnapchatUser {
  accessToken: string
  externalId: string
}

const addressFor = (parameters: Record<string, string>) => `${ACCOUNTS}/auth?${new URLSearchParams(parameters)}`

/**
 * Returns the hash of the verifier, a secret text for PKCE. Other applications don't know the verifier, so they can't
 * use the code that Snapchat sends back.
 */
const challengeOf = async (verifier: string) => {
  const digest = await digestStringAsync(CryptoDigestAlgorithm.SHA256, verifier, { encoding: CryptoEncoding.BASE64 })
  return digest.replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '')
}

const readAnswer = async (answer: Response) => {
  if (!answer.ok) throw new Error(`Snapchat answered with status ${answer.status}`)
  return answer.json()
}

const fetchToken = async (code: string, verifier: string, clientId: string): Promise<string> => {
  const body = new URLSearchParams({
    grant_type: 'authorization_code',
    client_id: clientId,
    redirect_uri: REDIRECT,
    code,
    code_verifier: verifier,
  })
  const headers = { 'content-type': 'application/x-www-form-urlencoded' }
  return (await fetch(`${ACCOUNTS}/token`, { method: 'POST', headers, body: body.toString() }).then(readAnswer))
    .access_token
}

const fetchExternalId = async (accessToken: string): Promise<string> => {
  const headers = { authorization: `Bearer ${accessToken}`, 'content-type': 'application/json' }
  const body = JSON.stringify({ query: '{me{externalId}}' })
  return (await fetch(PROFILE, { method: 'POST', headers, body }).then(readAnswer)).data.me.externalId
}

/** Opens Snapchat's sign-in page in the browser. Snapchat's SDK doesn't support current React Native versions. */
export const snapchatSignIn = {
  /** Resolves with undefined if the user doesn't sign in. Rejects if the user's account can't be fetched. */
  logIn: async (): Promise<SnapchatUser | undefined> => {
    if (!CLIENT_ID) throw new Error('This build has no EXPO_PUBLIC_SNAPCHAT_CLIENT_ID')
    const verifier = randomUUID() + randomUUID()
    const state = randomUUID()
    const address = addressFor({
      client_id: CLIENT_ID,
      redirect_uri: REDIRECT,
      response_type: 'code',
      scope: 'https://auth.snapchat.com/oauth2/api/user.external_id',
      state,
      code_challenge: await challengeOf(verifier),
      code_challenge_method: 'S256',
    })

    const result = await openAuthSessionAsync(address, REDIRECT)
    const answer = new URLSearchParams(result.type === 'success' ? result.url.split('?')[1] : '')
    const code = answer.get('code')
    if (!code || answer.get('state') !== state) return undefined

    const accessToken = await fetchToken(code, verifier, CLIENT_ID)
    return { accessToken, externalId: await fetchExternalId(accessToken) }
  },
}
