import { Image } from 'expo-image'

/** Begins to load pictures, so that they are there when they are shown. */
export const preloadImages = (addresses: string[]) => {
  Image.prefetch(addresses).catch(() => {}) // whoever shows them tries again
}
