import { Image } from 'expo-image'

/** Loads a picture into the platform's cache. */
export const loadImage = (uri: string, headers?: Record<string, string>): Promise<unknown> =>
  Image.prefetch(uri, { headers })
