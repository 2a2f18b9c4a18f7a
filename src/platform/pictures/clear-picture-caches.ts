import { Image } from 'expo-image'

/** Those that were loaded. Browsers keep theirs by themselves. */
export const clearPictureCaches = () => Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()])
