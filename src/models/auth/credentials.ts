import { getStoredText, load, loadSecret, persisted, removeSecret, StorageKeys, storeSecret } from '@/core/storage'
import { isRecord } from '@/core/utilities/is-record'
import { parseIfJson } from '@/core/utilities/parse-if-json'
import { ExternalCredentialsStorage } from './external-credentials-storage'

export interface StoredCredentials {
  token?: string
  userId?: string
}

const ENTRY = 'com.quentra.credentials'
/** Older versions stored the session token in this entry of the secure storage, without the user's id. */
const DEFAULT_ENTRY = 'credentials'
/**
 * A sign-out creates this entry in the secure storage. The entry is removed when the server has deleted or replaced its
 * copy of the session token.
 */
const UNCONFIRMED_SIGN_OUT = 'unconfirmed-sign-out'

const plainToken = persisted(StorageKeys.UserToken)

const parseEntry = (text?: string | null): StoredCredentials => {
  const entry: unknown = parseIfJson(text ?? '')
  if (!isRecord(entry) || typeof entry.token !== 'string') return {}
  return { token: entry.token, userId: typeof entry.userId === 'string' ? entry.userId : undefined }
}

const confirm = async (isWritten: Promise<boolean>) => {
  if (await isWritten) await removeSecret(UNCONFIRMED_SIGN_OUT)
}

/**
 * Stores the session on the phone, and its token on the server. Resolves with true if the phone has stored the session.
 */
export const setCredentials = async (userId: string, token: string) => {
  void confirm(ExternalCredentialsStorage.shared().setToken(token))
  const isStored = await storeSecret(ENTRY, JSON.stringify({ userId, token }))
  if (isStored) plainToken.removeFromPersistence()
  return isStored
}

/**
 * Loads the stored session from the phone. If there is none, fetches the session token from the server, except after an
 * unconfirmed sign-out. Never rejects.
 */
export const getCredentials = async (): Promise<StoredCredentials> => {
  const [entry, defaultToken, isUnconfirmed] = await Promise.all([
    loadSecret(ENTRY),
    loadSecret(DEFAULT_ENTRY),
    loadSecret(UNCONFIRMED_SIGN_OUT),
  ])
  const stored = parseEntry(entry)
  if (stored.token) return stored
  if (defaultToken) return { token: defaultToken }
  const plain = getStoredText(StorageKeys.UserToken)
  if (plain) return { token: plain }

  const external = ExternalCredentialsStorage.shared()
  if (isUnconfirmed) {
    void confirm(external.clearToken())
    return {}
  }
  return { token: (await external.getToken()) ?? undefined }
}

/** Resolves with true if a session is stored on this phone. Can be called before the application has started. */
export const isSessionStored = async () =>
  Boolean((await loadSecret(ENTRY)) || (await loadSecret(DEFAULT_ENTRY)) || (await load(StorageKeys.UserToken)))

/** Removes the session from the phone and the server. Resolves with true if the phone has removed the session. */
export const clearCredentials = () => {
  storeSecret(UNCONFIRMED_SIGN_OUT, 'true')
  void confirm(ExternalCredentialsStorage.shared().clearToken())
  plainToken.removeFromPersistence()
  removeSecret(DEFAULT_ENTRY)
  removeSecret(StorageKeys.Auth)
  return removeSecret(ENTRY)
}
