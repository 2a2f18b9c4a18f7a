import { forgetPictures } from '@/platform/pictures/forget-pictures'
import { type CacheFolder, createCacheFolder, emptyCacheFolder } from '@/platform/storage/cache-folders'

const folders: CacheFolder[] = ['swipes', 'videos', 'stickers']
const foldersOfPerson: CacheFolder[] = ['swipes', 'videos']

/** Makes the folders for downloaded media and forgets the videos of earlier runs. Tells whether it worked. */
export const initializeFilesystem = async () => {
  try {
    folders.forEach(createCacheFolder)
    for (const folder of foldersOfPerson) emptyCacheFolder(folder)
    return true
  } catch {
    return false
  }
}

/**
 * What somebody has seen here is no business of the next one's. Stickers are the same for all. What can't be deleted now
 * holds up nobody's sign-out: the next start empties the folders again.
 */
export const forgetSeenMedia = () =>
  Promise.allSettled([
    forgetPictures(),
    ...foldersOfPerson.map(async (folder) => emptyCacheFolder(folder, Number.POSITIVE_INFINITY)),
  ])
