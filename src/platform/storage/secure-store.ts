import * as SecureStore from 'expo-secure-store'

/** Secrets only: sessions and tokens. Everything else lives in the key-value store. */
export const secureStore = {
  get: (key: string): Promise<string | null> => SecureStore.getItemAsync(key),
  set: (key: string, secret: string): Promise<void> => SecureStore.setItemAsync(key, secret),
  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
}
