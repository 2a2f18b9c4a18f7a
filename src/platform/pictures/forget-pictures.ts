import { Image } from 'expo-image'

/** Those that were loaded. Browsers keep theirs by themselves. */
export const forgetPictures = () => Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()])
