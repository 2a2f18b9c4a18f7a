import { Image } from 'expo-image'

/** Clears the phone's caches of loaded pictures. Browsers manage their own cache. */
export const clearPictureCaches = () => Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()])
