import AsyncStorage from '@react-native-async-storage/async-storage'

export const keyValueStore = {
  keys: async (): Promise<readonly string[]> => AsyncStorage.getAllKeys(),
  getMany: async (keys: readonly string[]): Promise<readonly (readonly [string, string | null])[]> =>
    AsyncStorage.multiGet(keys),
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: string, text: string): Promise<void> => AsyncStorage.setItem(key, text),
  removeMany: (keys: readonly string[]): Promise<void> => AsyncStorage.multiRemove(keys),
}
