import { type CacheFolder, createCacheFolder, emptyCacheFolder } from '@/platform/storage/cache-folders'

const folders: CacheFolder[] = ['swipes', 'videos', 'stickers']

/** Makes the folders for downloaded media and forgets the videos of earlier runs. Tells whether it worked. */
export const initializeFilesystem = async () => {
  try {
    folders.forEach(createCacheFolder)
    emptyCacheFolder('swipes')
    emptyCacheFolder('videos')
    return true
  } catch {
    return false
  }
}
