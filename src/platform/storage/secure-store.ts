import * as SecureStore from 'expo-secure-store'

/** Stores secrets, such as session tokens. Use the key-value store for everything else. */
export const secureStore = {
  get: (key: string): Promise<string | null> => SecureStore.getItemAsync(key),
  set: (key: string, secret: string): Promise<void> => SecureStore.setItemAsync(key, secret),
  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
}
