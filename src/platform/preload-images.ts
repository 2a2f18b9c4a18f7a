import { Image } from 'expo-image'

export type PreloadSource = string | { uri: string; headers?: Record<string, string> }

/** Begins to load pictures, so that they are there when they are shown. */
export const preloadImages = (sources: PreloadSource[]) => {
  for (const source of sources) {
    const { uri, headers } = typeof source === 'string' ? { uri: source } : source
    Image.prefetch(uri, { headers }).catch(() => {}) // whoever shows them tries again
  }
}
