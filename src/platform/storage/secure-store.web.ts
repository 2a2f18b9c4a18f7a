import { createStore, del, get, update } from 'idb-keyval'
import type * as native from './secure-store'

/**
 * Secrets are encrypted and stored in the browser's database. Scripts can use the encryption key, but can't read it.
 */
const secrets = createStore('tovra-secrets', 'secrets')
const keys = createStore('tovra-keys', 'keys')

interface Sealed {
  iv: Uint8Array<ArrayBuffer>
  text: ArrayBuffer
}

const encryptionKey = async () => {
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt'])
  let held = made
  await update<CryptoKey>('key', (existing) => (held = existing ?? made), keys)
  return held
}

export const secureStore: typeof native.secureStore = {
  get: async (key) => {
    const sealed = await get<Sealed>(key, secrets)
    if (!sealed) return null
    const text = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: sealed.iv }, await encryptionKey(), sealed.text)
    return new TextDecoder().decode(text)
  },
  set: async (key, secret) => {
    const iv = crypto.getRandomValues(new Uint8Array(12))
    const text = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      await encryptionKey(),
      new TextEncoder().encode(secret),
    )
    await update<Sealed>(key, () => ({ iv, text }), secrets)
  },
  remove: (key) => del(key, secrets),
}
