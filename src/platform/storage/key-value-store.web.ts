import type * as native from './key-value-store'

export const keyValueStore: typeof native.keyValueStore = {
  keys: async () => Object.keys(localStorage),
  getMany: async (keys) => keys.map((key) => [key, localStorage.getItem(key)] as const),
  get: async (key) => localStorage.getItem(key),
  set: async (key, text) => localStorage.setItem(key, text),
  removeMany: async (keys) => {
    for (const key of keys) localStorage.removeItem(key)
  },
}
