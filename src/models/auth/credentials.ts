import { getStoredText, load, loadSecret, persisted, removeSecret, StorageKeys, storeSecret } from '@/core/storage'
import { isRecord } from '@/core/utilities/is-record'
import { parseIfJson } from '@/core/utilities/parse-if-json'
import { ExternalCredentialsStorage } from './external-credentials-storage'

export interface StoredCredentials {
  token?: string
  userId?: string
}

const ENTRY = 'com.quentra.credentials'
/** Holds a token alone. Only older versions wrote it. */
const DEFAULT_ENTRY = 'credentials'
/** Stands from a sign-out until the back end's copy of the session is gone, too. */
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

/** Tells whether the session is safely stored. */
export const setCredentials = async (userId: string, token: string) => {
  void confirm(ExternalCredentialsStorage.shared().setToken(token))
  const isStored = await storeSecret(ENTRY, JSON.stringify({ userId, token }))
  if (isStored) plainToken.removeFromPersistence()
  return isStored
}

/** The session of the last start, wherever it is still held. Never fails. */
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

/** Whether somebody is signed in on this phone, for when nothing has started yet. */
export const isSessionStored = async () =>
  Boolean((await loadSecret(ENTRY)) || (await loadSecret(DEFAULT_ENTRY)) || (await load(StorageKeys.UserToken)))

/** Tells whether the session is gone from this phone. */
export const clearCredentials = () => {
  storeSecret(UNCONFIRMED_SIGN_OUT, 'true')
  void confirm(ExternalCredentialsStorage.shared().clearToken())
  plainToken.removeFromPersistence()
  removeSecret(DEFAULT_ENTRY)
  removeSecret(StorageKeys.Auth)
  return removeSecret(ENTRY)
}
